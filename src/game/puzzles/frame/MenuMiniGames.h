#pragma once

#include "game/progress/rewards/RoomButtons.h"
#include "game/puzzles/frame/MiniGameButton.h"

class MiniGameButtonData;

// The puzzles of the player, on the screen of ordinary rooms. It unfolds by itself when there is a new one.
class MenuMiniGames : public RoomButtons {
 public:
  Ref<MiniGameButtonData> miniGameButtonData;
  Ref<MiniGameButton> model;  // template
  Ref<Button> openMenuButton, closeMenuButton;
  Ref<SceneObject> menu;  // what unfolds
  Ref<Transform> holder;  // of the buttons
  Ref<Image> notificationIcon;

  void OpenMenu();
  void CloseMenu();
  void ShowButtons(bool isInstant) override;
  void HideButtons() override;

 private:
  void OnCreate() override;
  void OnStart() override;
  void SpawnButtons();
  void ShowGameUnlockedWarning() const;

  std::vector<Ref<MiniGameButton>> _buttons;
};
