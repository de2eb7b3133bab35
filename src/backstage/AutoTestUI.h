#pragma once

#include <memory>
#include <optional>

#include "backstage/ConsolesHandler.h"
#include "engine/controls/Text.h"
#include "town/characters/CharacterController.h"

class DailyGiftMenu;
class RoomManager;
class RoomNavigator;

// Lets the game walk through the whole town by itself: twice into each room, once through the strip of
// people, into a new beginning, and to a present. Whatever it does to the town stays.
class AutoTestUI : public Component {
 public:
  enum class NavigationType { RoomNavigators = 0, RoomManager = 1 };  // through doors, or along the list

  NOT_STORED bool stopOnFirstConsole = true;  // an error in the log ends the walk
  NOT_STORED bool infiniteLoop = false;
  NOT_STORED float dailyGiftDelay = 120;  // seconds until the present comes
  NOT_STORED NavigationType navigationType = NavigationType::RoomNavigators;
  NOT_STORED Ref<Text> result;  // says how far it is

  void StartTestSuite();
  void StopTestSuite();

 private:
  void OnStart() override;
  void OnDestroy() override { StopTestSuite(); }

  Routine Walk();
  Routine VisitRooms();
  Routine MeetPeople();
  Routine BeginAnew();
  Routine TakePresent();
  Routine Unpack(Ref<DailyGiftMenu> window);
  template <class Condition>
  Routine Await(Condition hasHappened, const char* what);

  static bool OpenDoor(RoomNavigator* door);
  void CountPeople(const std::vector<Ref<CharacterController>>& people);
  void HearError();
  void Print(const std::string& text);

  RoutineHandle _walk;
  std::unique_ptr<ConsolesHandler> _consoles;
  int _roomCount = 0, _peopleCount = 0;
  std::optional<int> _inStrip;  // people from other rooms, once they are loaded
  bool _hasPresent = false;
};
