#include "tests/games/RandomGame.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/controls/RectTransform.h"
#include "engine/controls/Selectable.h"
#include "engine/drawing/Camera.h"
#include "engine/drawing/Screen.h"
#include "engine/physics/Collider2D.h"
#include "framework/input/IInput.h"
#include "framework/navigation/RoomNavigator.h"
#include "framework/rooms/RoomManager.h"
#include "framework/screens/ButtonBase.h"
#include "main/Rooms.h"

namespace {

constexpr int kMostFingers = 5;
constexpr double kSinceThen = 3600;  // seconds since the town was last played in

// What is seen of the world now, a little inside the edges.
Rect View() {
  const Camera* camera = Camera::Main();
  const Vector2 low = camera->ScreenToWorld({2, 2});
  const Vector2 high = camera->ScreenToWorld({float(Screen::Width()) - 2, float(Screen::Height()) - 2});
  return {low.x, low.y, high.x - low.x, high.y - low.y};
}

// Where a finger meets all that has a T.
template <class T>
std::vector<Vector2> PlacesOf() {
  std::vector<Vector2> places;
  std::vector<Component*> all;
  Scenes::GetAll(all);
  for (const Component* one : all) {
    if (!dynamic_cast<const T*>(one)) continue;
    if (const auto* control = As<RectTransform>(one->transform)) {
      const auto corners = control->Corners();
      places.push_back(Camera::Main()->ScreenToWorld(((corners[0] + corners[2]) / 2).XY()));
    } else if (const auto* collider = one->Get<Collider2D>()) {
      places.push_back(collider->WorldBounds().center.XY());
    }
  }
  return places;
}

}  // namespace

RandomGame::RandomGame(const std::filesystem::path& data, std::string room)
    : game({.content = "content", .data = data}) {
  game.clock.Advance(kSinceThen);
  Open(room);
}

void RandomGame::Open(const std::string& room) {
  _story += "#! --room " + room + "\n";
  _fingers.clear();
  OpenRoom(room);
  if (!game.WaitUntil(PlayedRoom)) throw std::logic_error(room + " does not open");
}

std::string RandomGame::Room() const {
  const auto* room = PlayedRoom();
  return room ? room->name : "";
}

// --- what it does ---

std::vector<Gesture> RandomGame::Play(unsigned seed, int gestures) {
  _random.seed(seed);
  std::vector<Gesture> done;
  for (; gestures > 0; --gestures) {
    done.push_back(Invent());
    Do(done.back());
  }
  return done;
}

void RandomGame::Play(const std::vector<Gesture>& gestures) {
  for (const Gesture& gesture : gestures) Do(gesture);
}

void RandomGame::LetGo() {
  for (const int finger : std::exchange(_fingers, {})) game.Release(finger);
}

void RandomGame::Do(const Gesture& gesture) {
  const auto& [kind, finger, place, seconds] = gesture;
  const bool isDown = std::ranges::count(_fingers, finger) > 0;
  try {
    switch (kind) {
      case Gesture::Kind::Press:
        if (isDown) return;
        game.Press(place, finger);
        _fingers.push_back(finger);
        _story += fmt::format("press {} {:.2f},{:.2f}\n", finger, place.x, place.y);
        break;
      case Gesture::Kind::Move:
        if (!isDown) return;
        game.Move(place, seconds, finger);
        _story += fmt::format("move {} {:.2f},{:.2f} {:.2f}\n", finger, place.x, place.y, seconds);
        break;
      case Gesture::Kind::Release:
        if (!isDown) return;
        game.Release(finger);
        std::erase(_fingers, finger);
        _story += fmt::format("release {}\n", finger);
        break;
      case Gesture::Kind::Wait:
        game.Wait(seconds);
        _story += fmt::format("wait {:.2f}\n", seconds);
        break;
      case Gesture::Kind::Pause:
        game.Pause();
        game.Resume();
        game.Step();
        _story += "pause\nresume\n";
        break;
      case Gesture::Kind::Quit:
        return Begin(TestGame::Ending::Quit);
      case Gesture::Kind::Kill:
        return Begin(TestGame::Ending::Killed);
    }
  } catch (const std::runtime_error&) {
    // It was off the screen.
  }
}

void RandomGame::Begin(TestGame::Ending ending) {
  game.WaitUntil(PlayedRoom);
  const std::string room = Room();
  _story += ending == TestGame::Ending::Quit ? "quit\n\n" : "kill\n\n";
  game.Restart(ending);
  Open(room);
}

// --- what comes into its mind ---

Gesture RandomGame::Invent() {
  const int finger = int(_random() % kMostFingers);
  const bool isDown = std::ranges::count(_fingers, finger) > 0;
  if (Chance(0.03f)) return {Gesture::Kind::Pause};
  if (Chance(0.01f)) return {Chance(0.5f) ? Gesture::Kind::Quit : Gesture::Kind::Kill};
  if (Chance(0.2f)) return {Gesture::Kind::Wait, 0, {}, Between(0.05f, 0.7f)};
  if (!isDown) return InventPress(finger);
  if (Chance(0.4f)) return {Gesture::Kind::Release, finger};
  const Rect view = View();
  const Vector2 place{Between(view.x, view.x + view.width), Between(view.y, view.y + view.height)};
  return {Gesture::Kind::Move, finger, place, Between(0.03f, 0.5f)};
}

Gesture RandomGame::InventPress(int finger) {
  const float fancy = Between(0, 1);
  std::vector<Vector2> places = fancy < 0.15f   ? PlacesOf<RoomNavigator>()
                                : fancy < 0.2f  ? PlacesOf<Selectable>()
                                : fancy < 0.25f ? PlacesOf<ButtonBase>()
                                                : PlacesOf<IInput>();
  const Rect view = View();
  std::erase_if(places, [&](Vector2 place) { return !view.Contains(place); });
  if (places.empty() || Chance(0.1f)) {
    return {Gesture::Kind::Press,
            finger,
            {Between(view.x, view.x + view.width), Between(view.y, view.y + view.height)}};
  }
  return {Gesture::Kind::Press, finger, places[_random() % places.size()]};
}
