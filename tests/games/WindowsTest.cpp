/*
 * Taps its way through each room, finds the windows that open and checks that they can be left.
 * Windows plays one game at a time and judges by a grid of points: Begin remembers the controls
 * met there while nothing is open, and IsCovered counts those that are not among them. To get back
 * to a state, a new game is started and the same taps are repeated. Explore walks through menus
 * this way and hands each new window to ExpectWaysBack. Two further tests cover rooms left with
 * the back key and windows that open without a tap.
 */
#include <gmock/gmock.h>

#include <set>

#include "engine/controls/Canvas.h"
#include "engine/device/Device.h"
#include "engine/drawing/Screen.h"
#include "framework/interaction/Clickable.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/screens/UIScreenManager.h"
#include "game/progress/rewards/NotificationPopupWindow.h"
#include "game/progress/screens/UIScreenController.h"
#include "tests/Visits.h"
#include "tests/support/Devices.h"
#include "town/gifts/DailyGiftManager.h"

namespace {

constexpr int kColumns = 16, kRows = 9;            // where the screen is looked at
// 16 * 9 / 4 is 36 of the 144 points. IsCovered wants more than that, so 37 new points are the
// fewest that make a window.
constexpr int kMenu = kColumns * kRows / 4;        // points, more than a menu covers
constexpr float kOpening = 1.5f, kClosing = 1.5f;  // seconds
constexpr int kMostBacks = 3;                      // one window may lie behind another
constexpr int kTapsForOne = 3;                     // that a small child makes of one
constexpr float kRestingThumb = 1.5f;              // seconds
constexpr const char* kTitle = "MainMenu";

// A child in a room or before the title, and whatever lies over that.
class Windows {
 public:
  using Taps = std::vector<std::string>;

  explicit Windows(std::string room) : _room(std::move(room)) {}

  void Begin() {
    game.emplace(TestGame::Setup{.content = "content"});
    Enter(*game, _room);
    game->Wait(1);
    // Taken after a second of play, when the room has settled. A control that came later would be
    // taken for part of a window.
    const auto controls = FrontControls();
    _known = {controls.begin(), controls.end()};
    taps.clear();
  }

  void Follow(const Taps& names, int lastTimes = 1) {
    Begin();
    // Compared by address, not by text, so only the last entry is tapped lastTimes times even if
    // its name also comes earlier.
    for (const std::string& name : names) Tap(name, &name == &names.back() ? lastTimes : 1);
  }

  void Tap(const std::string& name, int times = 1) {
    // Noted before the tap, so that the list already holds the tap that opens a window or leaves
    // the room.
    taps.push_back(name);
    const SceneObject* thing = game->Find(name);
    // Only things in the room need the camera over them. A Graphic has its place on the screen,
    // and the title has no room to look around in.
    if (!thing->Get<Graphic>() && _room != kTitle) {
      Find<RoomManager>()->GameCameraController().FreeMoveCamera(thing->transform->Position().XY());
    }
    try {
      game->TapQuickly(thing, times);
    } catch (const std::runtime_error&) {  // it lies behind the edge of the room
    }
    game->Wait(kOpening);
  }

  // What a finger meets. The menus of all rooms are tried in one of them.
  Taps Spots() const {
    Taps spots;
    const Scene* menus = _room == "Kitchen" || _room == kTitle ? nullptr : game->Find("UICanvas")->scene;
    for (const Graphic* control : Scenes::All<Graphic>()) {
      // A control whose centre lies under another one could not be tapped there, so it is left
      // out.
      const bool isMet = Canvas::At(control->Rectangle()->AreaIn(nullptr).Center()) == control;
      if (isMet && control->object->scene != menus) spots.push_back(TestGame::PathOf(control->object));
    }
    for (const Clickable* thing : Scenes::All<Clickable>()) spots.push_back(TestGame::PathOf(thing->object));
    return spots;
  }

  // Menus leave the middle free.
  bool IsCovered() const {
    const auto isNew = [this](const Graphic* control) {
      return control && !_known.contains(control) && !control->object->GetAbove<Canvas>()->isBelowHeldThings;
    };
    // Both halves are needed: a menu along the edge leaves the middle as it was, and a small sign
    // in the middle covers too few points.
    return isNew(Canvas::At(OnScreen(0.5f, 0.5f))) && std::ranges::count_if(FrontControls(), isNew) > kMenu;
  }
  // Which window it is.
  static std::string InFront() {
    const Graphic* middle = Canvas::At(OnScreen(0.5f, 0.5f));
    return middle ? TestGame::PathOf(middle->object->GetAbove<Canvas>()->object) + "/" + middle->object->name
                  : "";
  }

  // Opens the window anew for each way of closing it, so open has to bring it up from whatever
  // state the way before has left.
  void ExpectWaysBack(const std::function<void()>& open) {
    const Vector2 corner = OnScreen(0.01f, 0.01f), middle = OnScreen(0.5f, 0.5f);
    for (const char* way : {"a tap beside it", "a tap on it", "the back key"}) {
      SCOPED_TRACE(way);
      open();
      game->Wait(kOpening);
      ASSERT_TRUE(IsCovered());
      const bool isBeside = way == std::string("a tap beside it");
      if (isBeside) {
        // A finger that rests for 1.5 seconds and is then lifted must not count as a tap. The wait
        // after it gives a window that closes wrongly the time to vanish before it is looked at.
        game->Press(TestGame::PointAt(corner));
        game->Wait(kRestingThumb);
        game->Release();
        game->Wait(kClosing);
        EXPECT_TRUE(IsCovered()) << "a thumb that holds the tablet closes nothing";
      }
      if (way != std::string("the back key")) game->Tap(TestGame::PointAt(isBeside ? corner : middle));
      game->Wait(kClosing);
      // A tap beside the window has to close it alone. After a tap on it, which may lead further
      // or do nothing, up to three presses of the back key must be enough.
      for (int i = 0; i < kMostBacks && IsCovered() && !isBeside; ++i) {
        game->Press(Key::Back);
        game->Wait(kClosing);
      }
      EXPECT_FALSE(IsCovered()) << InFront();
      // One back key too many would leave the game itself, so that is checked after each way.
      EXPECT_FALSE(Device::Get().isQuitting);
    }
  }

  bool IsElsewhere() const { return !IsIn(_room); }

  std::optional<TestGame> game;
  Taps taps;  // since it began: the same ones lead to the same place

 private:
  static Vector2 OnScreen(float x, float y) {
    return {x * float(Screen::Width()), y * float(Screen::Height())};
  }
  static std::vector<const Graphic*> FrontControls() {
    std::vector<const Graphic*> controls;
    for (int i = 0; i < kColumns * kRows; ++i) {
      // The middle of each cell: point 17 is column 1, row 1, and lies at 1.5 / 16 of the width
      // and 1.5 / 9 of the height.
      const Vector2 part{(float(i % kColumns) + 0.5f) / kColumns, (float(i / kColumns) + 0.5f) / kRows};
      if (const Graphic* control = Canvas::At(OnScreen(part.x, part.y))) controls.push_back(control);
    }
    return controls;
  }

  const std::string _room;
  std::set<const Graphic*> _known;  // that lie there when no window is open
};

// One fixture serves one room. Its sets are shared by all levels of Explore, so a spot is tapped
// once and a window tried once, however many ways lead there.
class WindowsOfARoom : public testing::TestWithParam<std::string> {
 protected:
  // Taps all that comes up after these taps, too.
  void Explore(const Windows::Taps& before) {
    windows.Follow(before);
    // The list is made once for this state. Later spots are compared with it to see whether a tap
    // has unfolded something.
    const Windows::Taps spots = windows.Spots();
    const auto isNew = [&](const std::string& spot) { return !Contains(spots, spot); };
    for (const std::string& spot : spots) {
      if (!_tapped.insert(spot).second) continue;
      // The tap before may have led through a door or removed this spot. Playing the taps again
      // brings the state back; a spot still missing after that is skipped.
      if (windows.IsElsewhere() || !windows.game->FindIfAny(spot)) windows.Follow(before);
      if (!windows.game->FindIfAny(spot)) continue;
      windows.Tap(spot);
      if (windows.IsElsewhere()) continue;
      if (windows.IsCovered()) {
        // A copy is needed, because Follow begins a new game and clears windows.taps while it
        // would still be reading from them.
        const Windows::Taps taps = windows.taps;
        SCOPED_TRACE(testing::PrintToString(taps));
        if (_found.insert(Windows::InFront()).second) {
          windows.ExpectWaysBack([&] { windows.Follow(taps, kTapsForOne); });
        }
        windows.Follow(before);
      } else if (std::ranges::count_if(windows.Spots(), isNew) > 1) {
        Windows::Taps after = before;
        after.push_back(spot);
        Explore(after);
        windows.Follow(before);
      }
    }
  }

  Windows windows{GetParam()};

 private:
  std::set<std::string> _tapped, _found;
};

TEST_P(WindowsOfARoom, CloseWithATapBesideThemAndWithTheBackKey) { Explore({}); }

INSTANTIATE_TEST_SUITE_P(Rooms, WindowsOfARoom, testing::ValuesIn(AllRooms()),
                         [](const auto& room) { return room.param; });

// Where no door leads out: albums, wheels, puzzles and what is played at the arcade.
TEST(Screens, AreLeftWithTheBackKey) {
  using Screen = UIScreenController;
  TestGame game({.content = "content"});
  Enter(game, "Town");
  for (const std::string& room : RoomsToVisit()) {
    if (Resources::Load<Room>(room)->RoomType != Room::RoomTypes::MiniGame) continue;
    // The null entry stands for the room as it opens, with no further screen to show. The album
    // room replaces it by its six screens.
    std::vector<void (Screen::*)()> screens{nullptr};
    if (room == "AlbumRoomAsset")
      screens = {&Screen::ShowStickerBook, &Screen::ShowCardOppening,   &Screen::ShowFortuneWheel,
                 &Screen::ShowOrvelPass,   &Screen::ShowOrvelPassWheel, &Screen::ShowRoboWheel};
    for (const auto& show : screens) {
      SCOPED_TRACE(room + " " + std::to_string(&show - screens.data()));
      // Each screen starts from a fresh visit, as the back key has just led out of the room.
      GoTo(game, room);
      game.Wait(kOpening);
      if (show) (Scenes::Get<Screen>()->*show)();
      for (int i = 0; i < kMostBacks && IsIn(room); ++i) {
        game.Wait(kOpening);
        game.Press(Key::Back);
        game.Wait(kClosing);
      }
      EXPECT_FALSE(IsIn(room));
      EXPECT_FALSE(Device::Get().isQuitting);
    }
  }
}

// These come by themselves.
TEST(WindowsOfTheGame, CloseWithATapBesideThemAndWithTheBackKey) {
  using Screens = ScreenManagerBase;
  // Each entry only shows its window. The loop below begins a new game before each call, so none
  // finds the window of another still open.
  const std::function<void()> all[] = {
      [] {
        FullDevice::Use();  // it goes by itself when there is space
        (*Screens::Instance)->ShowNoSpacePopup();
      },
      [] { (*Screens::Instance)->ShowSmallCoreAppPopup("hub_silent", {}); },
      [] { (*Screens::Instance)->ShowBigCoreAppPopup(true, "hub_missing", {}, {}); },
      [] { Scenes::Get<UIScreenManager>()->ShowNoInternetConnectionPopup(); },
      [] { Scenes::Get<NotificationPopupWindow>()->Open(); },
      [] { Find<DailyGiftManager>()->ShowCurrentDayGiftWindow(); },
  };
  Windows windows("Kitchen");
  for (const auto& show : all) {
    SCOPED_TRACE(&show - all);
    windows.ExpectWaysBack([&] {
      windows.Begin();
      show();
      windows.game->Wait(kOpening);
    });
  }
  windows.Begin();
  (*Screens::Instance)->ShowBigCoreAppPopup(true, "hub_missing", {}, {});
  // Unlike in the loop above, the back key comes here without any wait after the popup is shown,
  // and two steps later it must be gone.
  windows.game->Press(Key::Back);
  windows.game->Step(2);
  EXPECT_FALSE((*Screens::Instance)->IsBigCoreAppPopupShown()) << "its cross is not there yet";
}

}  // namespace
