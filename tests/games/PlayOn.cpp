#include "tests/games/PlayOn.h"

#include <algorithm>

#include "engine/controls/Canvas.h"
#include "engine/controls/Image.h"
#include "framework/interaction/Draggable.h"
#include "framework/rooms/MainCameraController.h"
#include "tests/Visits.h"
#include "town/menus/MenuCharacter.h"
#include "town/menus/MenuMain.h"
#include "town/menus/MenuManager.h"

namespace {

constexpr int kTries = 6;          // to open something, or to lift it
constexpr float kTremble = 0.01f;  // units

bool TapIfThere(TestGame& game, const TestGame::Spot& spot) {
  try {
    game.Tap(spot);
    return true;
  } catch (const std::runtime_error&) {
    return false;
  }
}

// Through one that is hidden a finger would reach what stands behind it.
bool IsInFront(const Image* picture) {
  const Graphic* met = Canvas::At(TestGame::MiddleOf(*picture->Rectangle()));
  return met && (met->transform->IsBelow(picture->transform) || picture->transform->IsBelow(met->transform));
}

// A book, a question for grown-ups, a present that has just come.
bool CloseWindow(TestGame& game) {
  const std::vector<Image*> pictures = Scenes::All<Image>();
  for (const Ref<Image> picture : std::vector<Ref<Image>>(pictures.begin(), pictures.end())) {
    if (!picture || !picture->sprite || picture->sprite->name != "cross") continue;
    if (!picture->object->IsActiveInHierarchy() || !IsInFront(picture)) continue;
    if (!TapIfThere(game, picture->object)) continue;
    game.Wait(1);
    return true;
  }
  return false;
}

// One may lie behind another.
void CloseWindows(TestGame& game) {
  for (int i = 0; i < kTries && CloseWindow(game); ++i) {
  }
}

void Open(TestGame& game, const std::string& button, const std::function<bool()>& isOpen) {
  for (int tries = 0; tries < kTries && !isOpen(); ++tries) {
    if (tries > 0) CloseWindows(game);
    if (!TapIfThere(game, button)) TapIfThere(game, "menuButton");  // it has gone with the menu
    game.WaitUntil(isOpen, 2);
  }
  if (!isOpen()) throw std::runtime_error(button + " does not open anything");
}

bool IsLifted(TestGame& game, const Ref<Draggable>& thing) {
  if (!thing || !thing->draggableCollider) return false;
  const Vector2 place = thing->draggableCollider->WorldBounds().center.XY();
  Find<RoomManager>()->GameCameraController().FreeMoveCamera(place);
  game.Press(place);
  const bool isLifted = thing && thing->IsInHand();
  game.Release();
  return isLifted;
}

// Nothing can be reached from up in the sky, where a ride may have ended. Who arrives by balloon comes down.
void ExpectGround(TestGame& game) {
  constexpr float kArrival = 8;  // seconds
  const MainCameraController& camera = Find<RoomManager>()->GameCameraController();
  const auto isDown = [&] { return camera.WorldPosition().y <= camera.OrtographicSize() + kTremble; };
  if (!game.WaitUntil(isDown, kArrival)) throw std::runtime_error("the view hangs above the room");
}

void LiftSomething(TestGame& game) {
  const auto all = CurrentRoom()->SaveScene()->All<Draggable>();
  const std::vector<Ref<Draggable>> things(all.begin(), all.end());
  for (int tries = 0; tries < kTries && !things.empty(); ++tries) {
    if (std::ranges::any_of(things, [&](const auto& thing) { return IsLifted(game, thing); })) return;
    CloseWindows(game);
  }
  if (!things.empty()) throw std::runtime_error("no finger lifts anything");
}

}  // namespace

void TryToPlayOn(TestGame& game, Faults& faults) {
  game.SetScreen(1920, 1080);
  game.Pause();
  game.Resume();
  game.WaitUntil(PlayedRoom);
  game.Wait(1);
  const auto* menus = Find<MenuManager>();
  const auto isInTown = [] { return PlayedRoom() && !IsIn("MainMenu"); };
  try {
    Open(game, "playButton", isInTown);
    ExpectGround(game);
    if (CurrentRoom()->menuPreset != MenuPreset::GamePlay) return;  // a prize or a game fills the screen
    Open(game, "menuButton", [&] { return menus->menuMain->IsOpen(); });
    Open(game, "femaleAdultButton", [&] { return menus->menuCharacter->isOpen; });
    game.Wait(1);  // it takes no tap while it rises
    TapIfThere(game, "femaleAdultButton");
    game.Wait(2);
    LiftSomething(game);
  } catch (const std::exception& fault) {
    faults.emplace_back(fault.what());
  }
}
