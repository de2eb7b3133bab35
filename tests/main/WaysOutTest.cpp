/*
 * Tries what leads out of a room and checks that the child ends up in a room again, or is told why
 * not. WaysOut runs once for each Place: its constructor taps every reachable spot and keeps in
 * ways those that leave the room, and its tests tap these in pairs and on a full device. Begin
 * puts the game back to the same room and menu between tries. The Start and Doors tests cover
 * starting and leaving when the device is full or the save cannot be written.
 */
#include <gmock/gmock.h>

#include <fstream>

#include "engine/controls/Canvas.h"
#include "engine/device/Device.h"
#include "engine/drawing/Camera.h"
#include "engine/drawing/Screen.h"
#include "framework/navigation/RoomNavigator.h"
#include "framework/rooms/CurrencyManager.h"
#include "framework/screens/UICoreAppPopups.h"
#include "game/puzzles/frame/MiniGameManager.h"
#include "tests/Visits.h"
#include "tests/engine/device/TestFolder.h"
#include "tests/support/Devices.h"
#include "tests/support/FaultyDisk.h"

namespace {

constexpr float kUntilPassBegins = 86401;                // seconds
constexpr float kBetweenTaps[] = {0, 0.1f, 0.3f, 0.5f};  // seconds

struct Place {
  const char* room;
  // Names the button that Begin taps. Empty means none; it must not be null, since Begin reads its
  // first character.
  const char* menu = "";  // that stands open
};

// All that leads out of a room, for a child who has everything.
class WaysOut : public testing::TestWithParam<Place> {
 protected:
  struct Spot {
    std::string name;
    Vector2 pixels;
    // Compares the pixels too, so a button that comes back in another place counts as a
    // difference.
    bool operator==(const Spot&) const = default;
  };

  WaysOut() {
    Enter(game, "Playroom");
    Find<CurrencyManager>()->AddFuel(100);
    for (int puzzle : {0, 1}) Find<MiniGameManager>()->SetState(puzzle, MiniGameManager::ButtonStates::USED);
    game.Wait(kUntilPassBegins);
    Begin();
    // The list is made once, before the taps. Its spots hold copies of names and positions, so
    // they outlive the objects that a restart removes.
    for (const Spot& spot : Spots()) {
      Tap(spot);
      game.Wait(1);
      // A spot counts as a way out only if the child has left the room within the second waited
      // above.
      if (IsHere()) {
        game.Restart();  // a window may stand open
        Enter(game, "Playroom");
      } else {
        ways.push_back(spot);
      }
      Begin();
    }
  }

  static bool IsHere() { return IsIn(GetParam().room); }
  void Begin() {
    // The detour makes sure that the room is entered afresh, even if the child is still standing
    // in it.
    if (!IsIn("Playroom")) GoTo(game, "Playroom");
    GoTo(game, GetParam().room);
    game.Wait(3);  // until the game in a cabinet is open
    if (!*GetParam().menu) return;
    game.Tap(GetParam().menu);
    game.Wait(1);
  }

  // That a finger can tap.
  static std::vector<Spot> Spots() {
    std::vector<Spot> spots;
    for (const Graphic* control : Scenes::All<Graphic>()) {
      const Vector2 middle = control->Rectangle()->AreaIn(nullptr).Center();
      // A graphic counts only if the canvas finds it at its own middle. Where a label covers the
      // middle of its button, the label is listed and the button is not.
      if (Canvas::At(middle) == control) spots.push_back({control->object->name, middle});
    }
    for (const RoomNavigator* door : Scenes::All<RoomNavigator>()) {
      const Vector2 middle = Camera::Main()->WorldToScreen(door->transform->Position().XY() + Vector2::kUp);
      // Doors stand in the world behind the canvas, so one counts only if no graphic lies over the
      // point to be tapped.
      if (!Canvas::At(middle)) spots.push_back({door->object->name, middle});
    }
    const Rect screen{0, 0, float(Screen::Width()), float(Screen::Height())};
    // Comes last, so it holds for graphics and doors alike: on a screen 1000 pixels wide, a door
    // at x = 1200 is dropped.
    std::erase_if(spots, [&](const Spot& spot) { return !screen.Contains(spot.pixels); });
    return spots;
  }
  void Tap(const Spot& spot) { game.Tap(TestGame::PointAt(spot.pixels)); }

  // Out of games and menus, to where people live.
  bool FindsBack() {
    // Each round may close only one layer, such as a puzzle and then its menu, hence up to five
    // rounds. The room is asked for again after the second's wait, as it may have gone meanwhile.
    for (int tries = 0; tries < 5; ++tries) {
      game.WaitUntil(PlayedRoom);
      game.Wait(1);
      if (PlayedRoom() && PlayedRoom()->IsInhabited()) return true;
      for (const char* button : {"backButton", "closePuzzle", "exitButton", "playButton"}) {
        if (game.FindIfAny(button)) game.Tap(button);
      }
    }
    return false;
  }

  TestGame game{{.content = "content"}};
  std::vector<Spot> ways;
};

TEST_P(WaysOut, LeadBackToARoomWhenTwoAreTapped) {
  // Without any ways the loops below would check nothing and the test would pass.
  EXPECT_FALSE(ways.empty());
  for (const Spot& one : ways) {
    for (const Spot& other : ways) {
      // Both orders of a pair are tried: three ways make 3 * 2 = 6 pairs, and with four pauses 24
      // tries.
      if (one == other) continue;
      for (const float seconds : kBetweenTaps) {
        Tap(one);
        game.Wait(seconds);
        Tap(other);
        EXPECT_TRUE(FindsBack()) << one.name << ", and " << seconds << " s later " << other.name;
        Begin();
      }
    }
  }
}

TEST_P(WaysOut, AreThereAgainAfterTheDeviceWasFull) {
  FullDevice* device = FullDevice::Use();
  for (const Spot& way : ways) {
    const std::vector<Spot> before = Spots();
    // With 99 the child has to stay and with 100 may go, so the tests stand on both sides of the
    // limit.
    device->space = 99;
    Tap(way);
    game.Wait(2);
    EXPECT_TRUE(IsHere()) << way.name;
    // Only the first message is closed by its button; the others have to vanish by themselves once
    // there is space.
    if (way == ways.front()) game.Tap("noSpace/exit");
    device->space = 100;  // which closes it, too
    game.Wait(2);
    EXPECT_EQ(Spots(), before) << way.name;
    Tap(way);
    EXPECT_TRUE(game.WaitUntil([] { return PlayedRoom() && !IsHere(); })) << way.name;
    Begin();
  }
}

TEST(Start, WaitsOnAFullDeviceUntilThereIsSpace) {
  TestGame game({.content = "content"});
  // Must be in use before the loading scene starts, so that the very first check finds the device
  // full.
  FullDevice* device = FullDevice::Use();
  game.Load("loading");
  game.Wait(5);
  EXPECT_FALSE(Find<RoomManager>());
  EXPECT_FALSE(game.FindIfAny("splash")) << "it covers the message";
  EXPECT_FALSE(Device::Get().isQuitting);
  device->space = 100;
  EXPECT_TRUE(game.WaitUntil(&PlayedRoom));
  EXPECT_TRUE(game.Get<UIPopupNoSpace>("noSpace")->IsHidden());

  device->space = 99;
  game.Load("loading");
  game.Wait(5);
  game.Tap("noSpace/exit");
  EXPECT_TRUE(Device::Get().isQuitting) << "there is no other way out";
}

TEST(Start, TellsAGrownUpWhereNothingCanBeSaved) {
  const TestFolder folder;
  // A plain file where the save folder should be, so nothing can be created inside it. The stream
  // closes at the end of this statement, before a game looks at it.
  std::ofstream(folder / "file") << "no folder";
  const FaultyDisk disk([&](std::string_view call, const std::string& path) {
    // Concerns the second home only: its folder can be made, but its lock cannot be opened.
    return call == "open" && path.starts_with(folder / "save") && path.ends_with(".lock");
  });
  for (const char* home : {"file", "save"}) {
    SCOPED_TRACE(home);
    TestGame game({.content = "content", .data = folder / home});
    game.Load("loading");
    EXPECT_TRUE(game.WaitUntil(&PlayedRoom));
    const auto* message = game.Get<UIPopupMessage>("message");
    EXPECT_FALSE(message->IsHidden());
    game.Tap("message/close");
    game.Wait(1);
    EXPECT_TRUE(message->IsHidden());
  }
}

// Behind a pause on a disk that can only be read, and where one folder of the save is somebody else's.
TEST(Doors, TellAGrownUpWhereNothingCanBeSaved) {
  for (const char* part : {"DiskAssets.lock", "/Rooms/"}) {
    SCOPED_TRACE(part);
    TestGame game({.content = "content"});
    Enter(game, "Kitchen");
    const auto* message = game.Get<UIPopupMessage>("message");
    game.Pause();
    // Begins after the kitchen has been loaded, and looks only at the path, so every kind of call
    // on it fails.
    const FaultyDisk disk(
        [&](std::string_view, const std::string& path) { return path.find(part) != path.npos; });
    game.Resume();
    game.Wait(2);
    // The second round shows that the door refuses again, with a new message, after the first one
    // was closed.
    for (int taps = 0; taps < 2; ++taps) {
      if (!message->IsHidden()) game.Tap("message/close");
      game.Wait(1);
      EXPECT_TRUE(message->IsHidden());
      game.Tap("doorToPlayroom");
      game.Wait(3);
      EXPECT_FALSE(message->IsHidden());
      EXPECT_EQ(PlayedRoom()->name, "Kitchen") << "what the child has done there would be lost";
    }
  }
}

// The kitchen is there twice, so the menu is part of the name: test names within a suite must
// differ.
INSTANTIATE_TEST_SUITE_P(Places, WaysOut,
                         testing::Values(Place{"Kitchen", "openPuzzles"}, Place{"Kitchen", "menuButton"},
                                         Place{"AlbumRoomAsset"}, Place{"GiftRoad"}, Place{"GiftStore"},
                                         Place{"FruitGame"}, Place{"TreeGame"}, Place{"FlightGame"}),
                         [](const auto& place) { return std::string(place.param.room) + place.param.menu; });

}  // namespace
