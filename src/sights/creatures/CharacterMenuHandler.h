#pragma once

#include "town/characters/CharacterController.h"

// Lets designers keep somebody out of the strip of people.
class CharacterMenuHandler : public Component {
 public:
  void ShowCharacterInMenu(CharacterController* characterController, bool show) {
    characterController->showInMenu = show;
  }
};
