/*
 * Plays gestures in a game and writes those that take effect into a story that can be told again.
 * Both forms of Play lead to Do, which knows the fingers that are down, passes the gesture to the
 * game and adds its line. Quitting and killing go through Begin, which starts another game and
 * uses Open to enter a room, as the constructor does.
 */
#include "tests/games/RandomGame.h"

#include <fmt/format.h>

#include <algorithm>

#include "backstage/DeveloperKeys.h"
#include "backstage/Rooms.h"
#include "engine/device/Device.h"
#include "framework/rooms/RoomManager.h"

namespace {

constexpr double kSinceThen = 3600;  // seconds since the town was last played in
constexpr const char* kMainMenu = "MainMenu";
constexpr const char* kFamily[] = {"town", "harbour"};  // games with the same save

}  // namespace

RandomGame::RandomGame(const std::filesystem::path& data, const std::string& room, bool survives)
    : game({.content = "content", .data = data, .survives = survives}),
      _app(kFamily[0]),
      _beginsInMenu(room == kMainMenu) {
  // This is not counted in _hoursOff, so SetClockRight does not take it back.
  game.clock.Advance(kSinceThen);
  Open(room);
}

void RandomGame::Open(const std::string& room) {
  // Written before the room opens, so that the story also tells of one that fails to. The app is
  // named only when it is not the first of the family.
  _story += "#! --room " + room + (_app == kFamily[0] ? "" : " --app " + _app) + "\n";
  // The fingers are forgotten, not released: the game that has just started knows none of them.
  _fingers.clear();
  DeveloperKeys::Listen();
  OpenRoom(room);
  // A logic_error passes through the catch in Do, which takes only runtime errors for a gesture
  // off the screen.
  if (!game.WaitUntil(PlayedRoom)) throw std::logic_error(room + " does not open");
}

std::string RandomGame::Room() const {
  const auto* room = PlayedRoom();
  return room ? room->name : "";
}

void RandomGame::Play(Ideas& ideas, int gestures) {
  // The fingers are handed over anew each time, since every gesture may change them.
  for (; gestures > 0; --gestures) Do(ideas.Next(_fingers));
}

void RandomGame::Play(const std::vector<Gesture>& gestures) {
  for (const Gesture& gesture : gestures) Do(gesture);
}

void RandomGame::LetGo() {
  for (const int finger : std::exchange(_fingers, {})) game.Release(finger);
}

void RandomGame::SetClockRight() {
  // The shifts add up: after 5 and -2 hours, -3 is set and the sum is 0 again.
  if (_hoursOff != 0) SetClock(-_hoursOff);
}

void RandomGame::SetClock(double hours) {
  _hoursOff += hours;
  game.clock.Set(hours);
  _story += fmt::format("clock {:.0f}\n", hours);
}

void RandomGame::Do(const Gesture& gesture) {
  // Kept even if it has no effect, so there may be more gestures than lines in the story.
  _gestures.push_back(gesture);
  if (const std::string room = Room(); !room.empty() && _room != room) _story += "# " + (_room = room) + "\n";
  const auto& [kind, finger, place, seconds] = gesture;
  const bool isDown = std::ranges::count(_fingers, finger) > 0;
  // Called after the game has obeyed, so a gesture that throws leaves no line.
  const auto tell = [&]<class... Values>(fmt::format_string<Values...> line, Values&&... values) {
    _story += fmt::format(line, std::forward<Values>(values)...) + "\n";
  };
  try {
    switch (kind) {
      case Gesture::Kind::Press:
        if (isDown) return;
        game.Press(place, finger);
        // Noted only after the press worked; off the screen the finger does not count as down.
        _fingers.push_back(finger);
        return tell("press {} {:.2f},{:.2f}", finger, place.x, place.y);
      case Gesture::Kind::Move:
        if (!isDown) return;
        game.Move(place, seconds, finger);
        return tell("move {} {:.2f},{:.2f} {:.2f}", finger, place.x, place.y, seconds);
      case Gesture::Kind::Release:
        if (!isDown) return;
        game.Release(finger);
        std::erase(_fingers, finger);
        return tell("release {}", finger);
      case Gesture::Kind::Wait:
        game.Wait(seconds);
        return tell("wait {:.2f}", seconds);
      case Gesture::Kind::Look:
        SlideTo(place.x);
        game.Step();
        return tell("look {:.2f}", place.x);
      case Gesture::Kind::Pause:
        game.Pause();
        game.Resume();
        game.Step();
        return tell("pause\nresume");
      case Gesture::Kind::Back:
        game.Press(Key::Back);
        // Told first, so that the line stands before the "quit" that Begin may add.
        tell("back");
        if (Device::Get().isQuitting) Begin(TestGame::Ending::Quit, finger);  // from the main menu
        return;
      case Gesture::Kind::Reload:
        game.Press(Key::Reload);
        return tell("reload");
      case Gesture::Kind::Clock:
        return SetClock(double(seconds));
      case Gesture::Kind::Screen:
        game.SetScreen(int(place.x), int(place.y));
        return tell("screen {:.0f} {:.0f}", place.x, place.y);
      case Gesture::Kind::Quit:
        // Here the finger is no finger but the index of the app in kFamily.
        return Begin(TestGame::Ending::Quit, finger);
      case Gesture::Kind::Kill:
        return Begin(TestGame::Ending::Killed, finger);
    }
  } catch (const std::runtime_error&) {
    // It was off the screen.
  }
}

void RandomGame::Begin(TestGame::Ending ending, int app) {
  // On the way between rooms Room() is empty, and there would be no name to open again.
  game.WaitUntil(PlayedRoom);
  const std::string room = _beginsInMenu ? kMainMenu : Room();
  _story += ending == TestGame::Ending::Quit ? "quit\n\n" : "kill\n\n";
  _app = kFamily[app];
  game.StartAnother(_app, ending);
  Open(room);
}
