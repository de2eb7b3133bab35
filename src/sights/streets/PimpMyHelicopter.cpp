#include "sights/streets/PimpMyHelicopter.h"

#include "engine/device/Settings.h"
#include "engine/tween/Tweens.h"
#include "framework/rooms/RoomManager.h"
#include "framework/utility/ListExtensions.h"
#include "framework/utility/space/SpriteTint.h"

namespace {

constexpr const char* kColorSetting = "HelicopterPimpColor";
constexpr const char* kStickerSetting = "HelicopterPimpSticker";

// A device may remember more than there is by now: then the last one.
int StoredLook(const char* key, int otherwise, std::size_t count) {
  return std::clamp(Settings::GetInt(key, otherwise), 0, std::max(int(count) - 1, 0));
}

}  // namespace

void PimpMyHelicopter::OnStart() {
  auto* rooms = Find<RoomManager>();
  rooms->OnRoomBeforeSave += {this, &PimpMyHelicopter::SaveCurrentCustomizations};
  rooms->OnRoomLoaded += {this, &PimpMyHelicopter::LoadCustomizations};
  applyButton->onPointerTap += {this, &PimpMyHelicopter::ShowOnBig};
  colorsButton->onPointerTap += {this, &PimpMyHelicopter::ChooseColors};
  stickersButton->onPointerTap += {this, &PimpMyHelicopter::ChooseStickers};
  nextArrowButton->onPointerTap += {this, &PimpMyHelicopter::ShowNext};
  previousArrowButton->onPointerTap += {this, &PimpMyHelicopter::ShowPrevious};
}

// --- what the device remembers ---

void PimpMyHelicopter::LoadCustomizations() {
  colorIndex = StoredLook(kColorSetting, colorIndex, helicopterColors.size());
  stickerIndex = StoredLook(kStickerSetting, stickerIndex, bigHelicopterStickers.size());
  ShowOnSmall();
  ShowOnBig();
}

void PimpMyHelicopter::SaveCurrentCustomizations() const {
  Settings::SetInt(kColorSetting, colorIndex);
  Settings::SetInt(kStickerSetting, stickerIndex);
}

void PimpMyHelicopter::DeleteCustomizations() {
  Settings::Delete(kColorSetting);
  Settings::Delete(kStickerSetting);
}

// --- choosing ---

void PimpMyHelicopter::ChangeMode(bool& wanted, bool& other) {
  wanted = !wanted;
  if (!wanted) {
    if (disableMiniHelicopter) miniHelicopter->SetActive(false);
    return;
  }
  other = false;
  miniHelicopter->SetActive(true);
  ShowOnSmall();
}

void PimpMyHelicopter::Step(int direction) {
  if (isChangingColor) colorIndex = Around(colorIndex + direction, helicopterColors.size());
  if (isChangingSticker) stickerIndex = Around(stickerIndex + direction, bigHelicopterStickers.size());
  if (isChangingColor || isChangingSticker) ShowOnSmall();
}

// --- how it looks ---

void PimpMyHelicopter::ShowOnSmall() const {
  Paint(smallPartsToColor);
  const Ref<Sprite>* sticker = At(smallHelicopterStickers, stickerIndex);
  if (!sticker) return;
  smallHelicopterSticker->sprite = *sticker;
  if (const Vector2* place = At(smallHelicopterStickerPositions, stickerIndex)) {
    smallHelicopterSticker->transform->SetLocalPosition(*place);
  }
}

void PimpMyHelicopter::ShowOnBig() const {
  Paint(bigPartsToColor);
  if (const HelicopterStickers* stickers = At(bigHelicopterStickers, stickerIndex)) stickers->SetSprites();
}

// An action tints one picture at a time, so each part gets a tween of its own.
void PimpMyHelicopter::Paint(const std::vector<Ref<SpriteRenderer>>& parts) const {
  const Color* color = At(helicopterColors, colorIndex);
  if (!color) return;
  const ActionBasicProperty how =
      helicopterColorTinter ? helicopterColorTinter->property : ActionBasicProperty();
  for (SpriteRenderer* part : parts) {
    Tweens::Kill(part);
    TintSprite(part, *color, how.duration)->SetEase(ActionBasicProperty::GetEase(how.inEase));
  }
}

void PimpMyHelicopter::ShowDoors(int state) const {
  for (const ActionSceneObjectAnimator* door : {doorFront.Get(), doorBack.Get()}) {
    for (int i = 0; door && i < door->AnimationStatesCount(); ++i) {
      door->sceneObjects[i]->SetActive(i == state);
    }
  }
}
