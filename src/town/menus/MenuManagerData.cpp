#include "town/menus/MenuManagerData.h"

#include "engine/controls/Image.h"
#include "engine/objects/NamedCopy.h"
#include "framework/utility/Debug.h"
#include "town/menus/MenuCharacter.h"
#include "town/menus/MenuMain.h"
#include "town/menus/MenuReset.h"

void MenuManagerData::SetupMainMenu(MenuMain* menuMain, MenuManager* menuManager) const {
  if (!menuMain) {
    return Debug::LogError("<color=red>No <b>MenuMain</b> found on the Scene for the MenuManager!</color>");
  }
  menuMain->Init(menuManager);
  if (auto* image = menuMain->transform->Children().back()->Get<Image>()) {
    image->sprite = mainMenuSprite;
    image->color = Color::kWhite;
  }
  const Ref<Sprite> sprites[] = {charMaleAdult,    charFemaleAdult,
                                 charMaleTeen,     charFemaleTeen,
                                 charMaleChild,    charFemaleChild,
                                 charBaby,         charFav,
                                 backSprite,       hubSprite,
                                 nullptr,          giftSprite,
                                 darkSprite,       weatherSprites.empty() ? nullptr : weatherSprites.front(),
                                 phoneSystemSprite};
  const Ref<AudioClip> clips[] = {mainMenuOpen, mainMenuClose, mainMenuClick};
  if (auto* menu = menuMain->object->GetBelow<ContextMenu>()) SetupMainMenuMedia(menu, sprites, clips);
}

void MenuManagerData::SetupMainMenuMedia(ContextMenu* menu, std::span<const Ref<Sprite>> sprites,
                                         std::span<const Ref<AudioClip>> clips) {
  Ref<AudioClip>* const sounds[] = {&menu->openClip, &menu->closeClip, &menu->clickClip};
  for (std::size_t i = 0; i < std::min(clips.size(), std::size(sounds)); ++i) *sounds[i] = clips[i];

  auto& modules = menu->modules;
  for (std::size_t i = 0; i < std::min(modules.size(), sprites.size()); ++i) {
    if (!sprites[i]) {
      modules[i].enabled = modules[i].active = false;
      continue;
    }
    const auto* button = modules[i].interactionBase.Get();
    auto* image = button ? button->object->GetBelow<Image>(Inactive::Include) : nullptr;
    if (!image) continue;
    image->sprite = sprites[i];
    image->color = Color::kWhite;
  }
  if (modules.size() == sprites.size()) return;
  Debug::LogWarningFormat(
      "Different number of buttons found in the MainMenu ({0}) and Sprites  in the MenuManagerData "
      "MainMenuSprites ({1}) for Options!",
      modules.size(), sprites.size());
}

void MenuManagerData::SetupResetMenu(MenuReset* menuReset, const MenuResetButton* menuResetButton) const {
  if (!menuReset) {
    return Debug::LogError("<color=red>No <b>MenuReset</b> found on the Scene for the MenuManager!</color>");
  }
  if (!resetTimerSprite) {
    Debug::LogError("Null sprite given for <b>ResetTimerSprite</b> in Menu Manager!");
  } else if (Image* ring = menuReset->ProgressImage()) {
    ring->sprite = resetTimerSprite;
  }
  if (!menuResetButton) {
    return Debug::LogError("Null template given for <b>resetClickableButton</b> in Menu Manager!");
  }
  menuReset->resetButton = NamedCopy(menuResetButton, menuReset->transform);
}

void MenuManagerData::SetupCharacterMenu(MenuCharacter* menuCharacter) const {
  if (!menuCharacter) {
    return Debug::LogError(
        "<color=red>No <b>MenuCharacter</b> found on the Scene for the MenuManager!</color>");
  }
  if (auto* background = menuCharacter->transform->Child(0)->Get<Image>()) {
    background->sprite = charMenuBackgroundSprite;
  }
  menuCharacter->favOnSprite = favOnSprite;
  menuCharacter->favOffSprite = favOffSprite;
}
