#pragma once

#include "framework/services/AnalyticsEventPipe.h"
#include "game/puzzles/frame/MiniGameButton.h"
#include "game/puzzles/frame/MiniGameData.h"

class ManagerRunner;
class MenuMiniGames;

// Knows which puzzles the player has, and leads there and back. Puzzles are numbered as in the menu.
class MiniGameManager : public MiniGameManagerBase {
 public:
  using ButtonStates = MiniGameButton::ButtonStates;

  MAYBE Ref<MenuMiniGames> miniGamesMenu;  // enters itself

  ButtonStates State(int game) const;
  void SetState(int game, ButtonStates state);
  bool HasGame(ButtonStates state) const;
  void UnlockMiniGame(const MiniGameDataBase* game) override;

  const MiniGameData* CurrentGame() const;  // nullptr when none is played
  void OpenMiniGame(int game);
  void GoBackToLastRoom();

  // What the game that is played remembers; 0 when it has not told anything yet.
  int GetCurrentMiniGameProgress() const;
  void SaveCurrentMiniGameProgress(int progress);

  void HandleAwake(ManagerRunner* runner) override;

 private:
  const std::vector<MiniGameButtonData::Data>& Games() const;
  void SetStates(const MiniGameDataBase* game, ButtonStates state);
  void BeginInRoom(Room* room);

  AnalyticsEventPipe _analytics;
};
