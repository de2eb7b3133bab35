#pragma once

#include "framework/events/FrameworkEvent.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/EnvironmentManagerBase.h"

// Lets designers react to what the whole game knows: fingers, rooms, menus, day and weather. While it is
// disabled it hears of day and weather only.
class ManagerEvents : public Component {
 public:
  struct InputModule {
    enum class Type { Anywhere = 0, OnMe = 1, NotOnMe = 2 };

    Type type = Type::Anywhere;
    Ref<Transform> me;              // none is where nothing stands
    FrameworkEventVector2 events1;  // a finger comes down, with its place
    FrameworkEventVector2 events2;  // it goes up
  };
  struct RoomModule {
    Ref<Room> room;          // any unless set
    FrameworkEvent events1;  // it has been loaded
    FrameworkEvent events2;  // it is about to be saved
  };
  struct MenuModule {
    enum class Type { Main = 0, Reset = 1, Character = 2 };

    Type type = Type::Main;
    int characterMenuIndex = 0;  // the category, or any below 0
    FrameworkEvent events1;      // the reset begins, the character menu opens
    FrameworkEvent events2;      // the reset is interrupted, the character menu closes
    FrameworkEvent events3;      // the reset has come to its end
  };
  struct EnvironmentModule {
    enum class Type { TurningToDay = 0, TurningToNight = 1 };

    Type type = Type::TurningToDay;  // a note for designers: each module tells all of them
    FrameworkEvent events1;          // it gets day
    FrameworkEvent events2;          // it gets night
    FrameworkEvent events3;          // the sky clears up, but not because a room has been loaded
    FrameworkEvent events4;          // rain
    FrameworkEvent events5;          // snow
  };

  std::vector<InputModule> inputModules;
  std::vector<RoomModule> roomModules;
  std::vector<MenuModule> menuModules;
  std::vector<EnvironmentModule> environmentModules;

 private:
  using WeatherState = EnvironmentManagerBase::WeatherState;

  void OnCreate() override;

  void OnPointerDown(Vector2 place) { TellFinger(&InputModule::events1, place); }
  void OnPointerUp(Vector2 place) { TellFinger(&InputModule::events2, place); }
  void TellFinger(FrameworkEventVector2 InputModule::*events, Vector2 place);

  void OnRoomLoaded(Room* room) { TellRoom(&RoomModule::events1, room); }
  void OnRoomBeforeSave(Room* room) { TellRoom(&RoomModule::events2, room); }
  void TellRoom(FrameworkEvent RoomModule::*events, const Room* room);

  void OnResetBegin() { TellMenu(&MenuModule::events1, MenuModule::Type::Reset); }
  void OnResetInterrupted() { TellMenu(&MenuModule::events2, MenuModule::Type::Reset); }
  void OnResetEnd() { TellMenu(&MenuModule::events3, MenuModule::Type::Reset); }
  void OnMenuOpened(int category) { TellMenu(&MenuModule::events1, MenuModule::Type::Character, category); }
  void OnMenuClosed(int category) { TellMenu(&MenuModule::events2, MenuModule::Type::Character, category); }
  void TellMenu(FrameworkEvent MenuModule::*events, MenuModule::Type type, int category = 0);

  void OnDaytimeChanging(bool isDay);
  void OnWeatherChanged(WeatherState weather, bool isRoomLoad);
  void TellEnvironment(FrameworkEvent EnvironmentModule::*events);
};
