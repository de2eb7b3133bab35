/*
 * Pushes SDL events for fingers, mouse, keys and window changes, and checks what the game makes of
 * them. Events wait in SDL's queue until the game steps, so a test decides which of them arrive
 * together. In the pointer phase of each frame a handler turns the touches into the set of fingers
 * that are down and a count of those that began, and most checks read these two.
 */
#include <SDL2/SDL.h>
#include <gmock/gmock.h>

#include <csignal>
#include <set>

#include "engine/device/Device.h"
#include "engine/drawing/Screen.h"
#include "engine/drawing/Window.h"
#include "engine/input/Keys.h"
#include "engine/input/Touch.h"
#include "engine/time/FrameLoop.h"
#include "tests/TestGame.h"
#include "tests/support/HiddenWindows.h"

using testing::IsEmpty;
using testing::SizeIs;

namespace {

constexpr int kFingers = 10;

// Ten fingers go down, move and let go, as the system reports them to the window.
class TouchScreenTest : public testing::Test {
 protected:
  TouchScreenTest() {
    HideWindows();
    Window::Get().Open("a window that nobody sees", 200, 100);
    game.Step(2);  // some systems make it anew when it is drawn into for the first time
    // The set is static and outlives a test, so each one has to start with it empty. The count is
    // set back by the tests that use it.
    down.clear();
    // Captures nothing, which is why the set and the count are static.
    FrameLoop::Add(Phase::Pointer, [] {
      for (const Touch& touch : Touches::All()) {
        if (touch.phase == TouchPhase::Began) ++begun, down.insert(touch.finger);
        if (touch.IsOver()) down.erase(touch.finger);
      }
    });
  }

  static void Report(std::uint32_t what, int finger) {
    SDL_Event event{};
    event.type = what;
    event.tfinger.fingerId = finger;
    // SDL gives finger positions as parts of the window from 0 to 1, with y counted from above.
    // Finger 3 is at 0.3 across; it goes down at 0.25 and moves and lets go at 0.75.
    event.tfinger.x = float(finger) / kFingers;
    event.tfinger.y = what == SDL_FINGERDOWN ? 0.25f : 0.75f;
    SDL_PushEvent(&event);
  }
  static void Report(std::initializer_list<SDL_WindowEventID> changes) {
    for (const SDL_WindowEventID change : changes) {
      SDL_Event event{};
      event.type = SDL_WINDOWEVENT;
      event.window.event = change;
      SDL_PushEvent(&event);
    }
  }
  // The first ones are the fingers that go down.
  static void Report(int from, int to) {
    // The tens choose what happens and the ones choose the finger: 13 is the motion of finger 3.
    // The numbers must stay below three times the count of fingers.
    for (int i = from; i < to; ++i) {
      constexpr std::uint32_t kOrder[] = {SDL_FINGERDOWN, SDL_FINGERMOTION, SDL_FINGERUP};
      Report(kOrder[i / kFingers], i % kFingers);
    }
  }

  TestGame game;
  static inline std::set<int> down;  // as the game sees it
  static inline int begun = 0;
};

TEST_F(TouchScreenTest, FingersAreWhereTheyAreSeen) {
  Report(0, kFingers);
  game.Step();
  EXPECT_THAT(down, SizeIs(kFingers));
  Report(kFingers, 2 * kFingers);
  game.Step();
  ASSERT_THAT(Touches::All(), SizeIs(kFingers));
  for (const Touch& touch : Touches::All()) {
    // The fingers moved to 0.75 from above, which is 0.25 from below.
    const Vector2 part{float(touch.source) / kFingers, 0.25f};  // of a screen whose pixels count from below
    EXPECT_LT(Distance(touch.position, {part.x * Screen::Width(), part.y * Screen::Height()}), 0.01f);
  }
}

// Systems report what the fingers do meanwhile, or afterwards, or never.
TEST_F(TouchScreenTest, EachTouchEndsWheneverTheAppIsPutAway) {
  constexpr int kAll = 3 * kFingers;
  // Cuts the thirty reports at two places, into those before the app is put away, those meanwhile
  // and the rest, and tries each such pair of cuts.
  for (int moment = 0; moment <= kAll; ++moment) {
    for (int meanwhile = moment; meanwhile <= kAll; ++meanwhile) {
      for (const bool isQuick : {false, true}) {
        SCOPED_TRACE(testing::Message() << moment << " before, " << meanwhile << " until it is back");
        Report(0, moment);
        // When it is quick, the reports and the loss of focus reach the game in the same step.
        if (!isQuick) game.Step();
        Report({SDL_WINDOWEVENT_FOCUS_LOST, SDL_WINDOWEVENT_MINIMIZED});
        Report(moment, meanwhile);
        game.Step();
        EXPECT_THAT(down, IsEmpty());
        // Set back here, so that it counts just the touches that begin after the app has returned.
        begun = 0;
        Report({SDL_WINDOWEVENT_RESTORED, SDL_WINDOWEVENT_FOCUS_GAINED});
        // Late reports start with the motions at the earliest: a finger going down now would be a
        // new touch, which the game should count.
        Report(std::max(meanwhile, kFingers), kAll);
        game.Step(4);
        EXPECT_THAT(down, IsEmpty());
        EXPECT_EQ(begun, 0) << "what touched another app";

        // Ten new touches begin and end as usual, so no finger is left over from before under the
        // same number.
        Report(0, kFingers);
        game.Step(2);
        EXPECT_THAT(down, SizeIs(kFingers));
        Report(2 * kFingers, kAll);
        game.Step(2);
        EXPECT_THAT(down, IsEmpty());
      }
    }
  }
}

TEST_F(TouchScreenTest, TheFirstMouseButtonIsTheFingerUntilItIsUp) {
  const auto report = [&](std::uint32_t what, int button) {
    SDL_Event event{};
    event.type = what;
    event.button.button = std::uint8_t(button);
    SDL_PushEvent(&event);
    game.Step();
  };
  begun = 0;
  // The right button is pressed first and becomes the finger. The left one comes and goes without
  // beginning a second touch or ending this one.
  report(SDL_MOUSEBUTTONDOWN, SDL_BUTTON_RIGHT);
  EXPECT_THAT(down, SizeIs(1));
  report(SDL_MOUSEBUTTONDOWN, SDL_BUTTON_LEFT);
  report(SDL_MOUSEBUTTONUP, SDL_BUTTON_LEFT);
  EXPECT_THAT(down, SizeIs(1));
  report(SDL_MOUSEBUTTONUP, SDL_BUTTON_RIGHT);
  EXPECT_THAT(down, IsEmpty());
  EXPECT_EQ(begun, 1);

  report(SDL_MOUSEBUTTONDOWN, SDL_BUTTON_MIDDLE);
  // Losing focus ends the touch although the middle button was not reported as up, and the left
  // button can then begin a new one.
  Report({SDL_WINDOWEVENT_FOCUS_LOST, SDL_WINDOWEVENT_FOCUS_GAINED});
  game.Step(2);
  EXPECT_THAT(down, IsEmpty());
  report(SDL_MOUSEBUTTONDOWN, SDL_BUTTON_LEFT);
  EXPECT_THAT(down, SizeIs(1)) << "nobody may ever hear that the other one is up";
}

TEST_F(TouchScreenTest, KeysOfWhoeverBuildsTheTownAskForCtrl) {
  const auto report = [&](std::uint32_t what, SDL_Keycode key, std::uint16_t held = KMOD_NONE) {
    SDL_Event event{};
    event.type = what;
    event.key.keysym.sym = key;
    event.key.keysym.mod = held;
    SDL_PushEvent(&event);
    game.Step();
  };
  report(SDL_KEYDOWN, SDLK_F5);
  // Another modifier does not count as Ctrl.
  report(SDL_KEYDOWN, SDLK_F12, KMOD_SHIFT);
  EXPECT_FALSE(Keys::IsHeld(Key::Reload) || Keys::IsHeld(Key::Camera));
  report(SDL_KEYDOWN, SDLK_F12, KMOD_LCTRL);
  EXPECT_TRUE(Keys::WentDown(Key::Camera));
  // No modifier is given here, as if Ctrl had been let go before the key; the key must end all the
  // same.
  report(SDL_KEYUP, SDLK_F12);
  EXPECT_FALSE(Keys::IsHeld(Key::Camera)) << "whichever of the two is let go first";
  report(SDL_KEYDOWN, SDLK_ESCAPE);
  EXPECT_TRUE(Keys::WentDown(Key::Back));
}

// So the game can save.
TEST(WindowTest, ClosesWithItsTerminalAndWhenTheSessionEnds) {
  HideWindows();
  // With this variable set, SDL would not install its handlers that turn signals into a request to
  // quit.
  unsetenv("SDL_NO_SIGNAL_HANDLERS");
  std::signal(SIGHUP, SIG_DFL);  // the test may run with nohup
  // The last case raises both before the game steps, so the second one must not end the process
  // while the first still waits.
  for (const std::vector<int>& signals : {std::vector{SIGTERM}, {SIGHUP}, {SIGTERM, SIGHUP}}) {
    TestGame game;
    Window::Get().Open("a window that nobody sees", 200, 100);
    for (const int signal : signals) std::raise(signal);
    game.Step();
    EXPECT_TRUE(Device::Get().isQuitting) << testing::PrintToString(signals);
  }
}

}  // namespace
