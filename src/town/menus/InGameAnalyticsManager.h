#pragma once

#include "framework/services/AnalyticsEventPipe.h"
#include "framework/shell/MiniGameBase.h"

class CharacterController;
class ContextMenuBase;
class MenuCharacterElement;
class Room;

// Reports what children do with the game's menus, rooms and games. It stands behind the managers in the main
// scene, and listens to the menus that are there when it starts.
class InGameAnalyticsManager : public Component {
 public:
  enum class EventTypes {
    FavoriteCharacter = 0,
    CharacterRemovedFromMenu = 1,
    Menu = 2,
    Reset = 3,
    Play = 4,  // no longer sent
    MiniGameStart = 5,
    MiniGameStop = 6,
    DailyGift = 7,
  };

 private:
  void OnStart() override;
  void ReportReset();
  void ReportCharacter(CharacterController* character);
  void ReportFavorite(MenuCharacterElement* element);
  void ReportMenu();
  void ReportMenuButton(ContextMenuBase* button);
  void ReportRoom(Room* room);
  void ReportGameStart(const std::string& gameName);
  void ReportGameStop(int score, int highScore);
  void ReportGift();

  AnalyticsEventPipe _analyticsEventPipe;
  Ref<MiniGameBase> _miniGame;  // of the present room
};
