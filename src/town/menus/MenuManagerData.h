#pragma once

#include <span>
#include <vector>

#include "engine/audio/AudioClip.h"
#include "engine/drawing/Sprite.h"
#include "engine/objects/DataAsset.h"

class ContextMenu;
class MenuCharacter;
class MenuMain;
class MenuManager;
class MenuReset;
class MenuResetButton;

// What the menus look and sound like.
class MenuManagerData : public DataAsset {
 public:
  Ref<Sprite> mainMenuSprite;  // of the round button that unfolds the others
  Ref<Sprite> charMaleAdult, charFemaleAdult, charMaleTeen, charFemaleTeen, charMaleChild, charFemaleChild;
  Ref<Sprite> charBaby, charFav;
  Ref<Sprite> backSprite, hubSprite, giftSprite;  // the ways to the entrance and to the main menu, presents
  Ref<Sprite> lightSprite, darkSprite;            // what a tap on the button will bring
  std::vector<Ref<Sprite>> weatherSprites;        // the present weather, by its number
  Ref<Sprite> phoneSystemSprite, phoneSystemNotificationSprite;
  Ref<AudioClip> mainMenuOpen, mainMenuClose, mainMenuClick;
  Ref<Sprite> charMenuBackgroundSprite;   // the strip of people
  Ref<Sprite> favOnSprite, favOffSprite;  // their stars
  Ref<Sprite> resetTimerSprite;           // the ring that fills

  void SetupMainMenu(MenuMain* menuMain, MenuManager* menuManager) const;
  void SetupResetMenu(MenuReset* menuReset, const MenuResetButton* menuResetButton) const;
  void SetupCharacterMenu(MenuCharacter* menuCharacter) const;

  // A button without a sprite is not there. The clips are for opening, closing and tapping.
  static void SetupMainMenuMedia(ContextMenu* menu, std::span<const Ref<Sprite>> sprites,
                                 std::span<const Ref<AudioClip>> clips);
};
