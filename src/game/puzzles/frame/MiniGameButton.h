#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Image.h"

class MiniGameData;

// Opens a puzzle. One that has just been won first shows how its lock springs.
class MiniGameButton : public Component {
 public:
  enum class ButtonStates { LOCKED = 0, CLAIMED = 1, UNLOCK = 2, UNLOCKED = 3, USED = 4 };

  Ref<Button> button;
  Ref<Image> lockIcon, notificationIcon;
  ButtonStates buttonStates = ButtonStates::LOCKED;

  void Setup(const MiniGameData* game, int place);
  void UpdateState(ButtonStates state);
  void CancelRoutine();  // a lock that has not sprung yet does so the next time

 private:
  void OpenGame();
  void Unlock();
  void Unlocked();

  int _place = 0;  // in the menu
};
