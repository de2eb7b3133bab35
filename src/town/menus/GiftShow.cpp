#include "town/menus/GiftShow.h"

#include "engine/tween/Tweens.h"
#include "framework/shell/sound/SoundManager.h"

namespace {

constexpr float kDark = 0.5f;  // alpha of the screen behind it
constexpr float kFading = 1;   // seconds
constexpr float kBurst = 2;    // times its size
constexpr float kLarge = 2;    // times its size in the book

}  // namespace

void GiftShow::Play(SceneObject* item, const Vector3& position) {
  if (object->IsActive()) return Destroy(item);
  object->SetActive(true);
  if (!darkBG) darkBG = object->GetBelow<Image>();
  for (Image* image : object->AllBelow<Image>(Inactive::Include)) image->color.a = image != darkBG;
  _item = item;
  item->transform->SetParent(itemParent, false);
  item->transform->SetLocalPosition({});
  enterEffect->object->SetActive(false);
  item->transform->SetLocalScale({kLarge, kLarge, 1});
  itemParent->SetLocalScale({});
  Tweens::Fade(darkBG.Get(), kDark, kFading);
  const float half = showoffTime / 2;
  Tweens::Scale(itemParent, 1, half)->SetEase(Ease::OutBack);
  Tweens::Scale(item->transform, 1, half)->SetDelay(half);
  Tweens::Move(item->transform, position, half)->SetDelay(half)->SetEase(Ease::InOutQuad)->onComplete +=
      {this, &GiftShow::EndEffect};
  SoundManager::Play(audioClip, {.is3D = false});
}

void GiftShow::EndEffect() {
  enterEffect->object->SetActive(true);
  enterEffect->SetPosition(_item->transform->Position());
  enterEffect->SetLocalScale(Vector3::kOne);
  Tweens::Scale(enterEffect, kBurst, kFading);
  for (Image* image : object->AllBelow<Image>()) Tweens::Fade(image, 0, kFading);
  Invoke(&GiftShow::Stop, kFading);
}

void GiftShow::Stop() {
  DestroyNow(_item);
  object->SetActive(false);
  onHide();
}
