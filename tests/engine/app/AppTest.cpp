/*
 * Runs a whole TestGame and checks how it behaves as an app: losing focus, pausing, sleeping,
 * quitting, being killed, and giving memory back. A Visitor in the world logs what it is told, so
 * the order of lines shows the order of calls. Tests act through the window, the device or the
 * game, take a step where one is needed and compare the log since the last TakeLog.
 */
#include <gmock/gmock.h>
#include <unistd.h>

#include <fstream>
#include <vector>

#include "engine/controls/Canvas.h"
#include "engine/device/Crashes.h"
#include "engine/device/Settings.h"
#include "engine/drawing/Camera.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/Screen.h"
#include "engine/drawing/Window.h"
#include "engine/input/Touch.h"
#include "engine/objects/SceneObject.h"
#include "tests/TestGame.h"
#include "tests/engine/app/visitors/Visitor.h"
#include "tests/support/Devices.h"

using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Not;

namespace {

// The second number in statm counts resident pages. The product is formed before the shift: 25600
// pages of 4096 bytes give 100.
long MemoryHeld() {  // MB
  long all = 0, resident = 0;
  std::ifstream("/proc/self/statm") >> all >> resident;
  return resident * sysconf(_SC_PAGESIZE) >> 20;
}

class AppTest : public testing::Test {
 protected:
  // The first step and the emptied log leave out what the start writes, so tests see just their
  // own lines.
  AppTest() {
    SceneObject::Create("visitor")->Add<Visitor>();
    game.Step();
    game.TakeLog();
  }

  // Before that it comes to rest.
  std::vector<std::string> SinceFocusWasLost() {
    std::vector<std::string> log = game.TakeLog();
    // Drops what precedes the first "focus lost". If there is none, everything goes and the result
    // is empty, which fails the comparisons here.
    log.erase(log.begin(), std::ranges::find(log, "focus lost"));
    return log;
  }

  TestGame game;
};

TEST_F(AppTest, NoFrameRunsUntilItIsInFrontAgain) {
  Window& window = Window::Get();
  window.onFocus(false);
  window.onMinimise(true);
  game.Step(3);
  // Focus alone is not enough: the window is still minimised, so neither "focus gained" nor a
  // frame may follow yet.
  window.onFocus(true);
  EXPECT_THAT(SinceFocusWasLost(), ElementsAre("focus lost", "paused"));
  window.onMinimise(false);
  game.Step();
  EXPECT_THAT(game.TakeLog(), ElementsAre("focus gained", "resumed", "frame"));
}

// The desktop has left it the focus all night.
TEST_F(AppTest, ComesBackAsFromAPauseOnceTheMachineHasSlept) {
  Laptop* laptop = Laptop::Use();
  // Five seconds of sleep pass like an ordinary frame, while eight hours are told as a pause and a
  // return within one step.
  laptop->asleep += 5;
  game.Step();
  EXPECT_THAT(game.TakeLog(), ElementsAre("frame"));
  laptop->asleep += 8 * 3600;
  game.Step();
  EXPECT_THAT(SinceFocusWasLost(), ElementsAre("focus lost", "paused", "focus gained", "resumed", "frame"));
  game.Pause();
  game.TakeLog();
  laptop->asleep += 8 * 3600;
  game.Step();
  EXPECT_THAT(game.TakeLog(), IsEmpty()) << "another app is in front";
}

TEST_F(AppTest, ControlsFollowTheWindowInTheBackground) {
  auto* canvas = SceneObject::Create("menu")->Add<Canvas>();
  game.Pause();
  Screen::SetSize(300, 200);
  // Exposing the window must lay out the canvas by itself, as the paused game runs no frame. The
  // middle of 300 by 200 is (150, 100).
  Window::Get().onExpose();
  EXPECT_EQ(canvas->transform->Position(), Vector3(150, 100, 0));
}

TEST_F(AppTest, ClosingPausesBeforeItQuits) {
  game.Quit();
  EXPECT_THAT(SinceFocusWasLost(), ElementsAre("focus lost", "paused"));
}

TEST_F(AppTest, SavesBeforeItEndsWithItsDisplay) {
  // The statement runs in a child process, so its exit does not end the tests. The pattern is
  // looked for in what that process writes to stderr.
  EXPECT_EXIT(Window::Get().onLost(), testing::ExitedWithCode(0), "paused");
}

TEST_F(AppTest, FilesOutliveTheGame) {
  Settings::SetInt("stars", 5);
  // Being killed brings no pause in which to save, so the value has to survive without one.
  game.Restart(TestGame::Ending::Killed);
  EXPECT_THAT(game.TakeLog(), Not(Contains("paused")));
  EXPECT_EQ(Settings::GetInt("stars"), 5);
}

TEST_F(AppTest, MemoryThatIsFreeStaysForTheNextDoorsAndGoesBackAtOneEveryFewMinutes) {
#ifdef __SANITIZE_ADDRESS__
  GTEST_SKIP() << "it has a memory of its own";
#endif
  constexpr int kPictures = 20;  // of 10 MB
  const auto openDoor = [this] {
    Drawing::ShowWorld(false);
    game.Step();
    Drawing::ShowWorld(true);
  };
  const long before = MemoryHeld();
  for (int round = 0; round < 2; ++round) {
    // A temporary that is freed at the end of this statement. Filling it with a letter touches its
    // pages, so they count as resident: 200 MB that the process may then keep or return.
    std::vector<std::vector<char>>(kPictures, std::vector<char>(10 << 20, 'x'));
    // The door after one minute must leave the free memory with the process, and the one three
    // minutes later must give it back. The second round shows that this works more than once.
    game.Wait(60);
    openDoor();
    EXPECT_GT(MemoryHeld(), before + 150) << "the next door has to take it anew";
    game.Wait(180);
    openDoor();
    EXPECT_LT(MemoryHeld(), before + 50);
  }
}

// Somebody forgot to ask. Whatever the call had begun is tidied up.
TEST_F(AppTest, UsingWhatIsNotThereCostsOneCallAndNotTheGame) {
  Crashes::Survive();
  // Volatile keeps the compiler from seeing that the pointer is null and dropping the access.
  Visitor* const volatile nobody = nullptr;
  const auto kept = std::make_shared<int>();
  // They read a field, write one and call methods. The argument is taken by value, so a count of 1
  // afterwards proves that the copy was destroyed when the exception left the call.
  const std::function<void(std::shared_ptr<int>)> calls[] = {
      [&](auto) { Log::Information(nobody->object->name); },
      [&](auto) { nobody->hideFlags = 0; },
      [&](auto) { nobody->SetEnabled(false); },
      [&](auto) { Log::Information(nobody->Description()); },
  };
  for (const auto& call : calls) EXPECT_THROW(call(kept), MissingReference);
  EXPECT_EQ(kept.use_count(), 1);
}

// Such as "./play 2>&1 | tee log" and Ctrl-C, which ends the reader first, while the game still saves.
TEST_F(AppTest, AClosedPipeBehindTheLogEndsNoGame) {
  int ends[2];
  ASSERT_EQ(pipe(ends), 0);
  // Without a reader, a write raises SIGPIPE, which ends a process by default. Returning -1 shows
  // that the running game has that signal out of the way.
  close(ends[0]);
  EXPECT_EQ(write(ends[1], "?", 1), -1);
  close(ends[1]);
}

TEST_F(AppTest, FingersTouchThingsByName) {
  SceneObject::Create("apple");
  SceneObject* table = SceneObject::Create("table");
  SceneObject::Create("apple", table->transform)->transform->SetPosition({1, 2, 0});
  // The number picks the second object of that name, and the path leads to the same one through
  // its parent.
  EXPECT_EQ(game.Find("apple#2"), game.Find("table/apple"));
  EXPECT_THROW(game.Find("pear"), std::runtime_error);

  const auto finger = [] { return Camera::Main()->ScreenToWorld(Touches::All()[0].position); };
  game.Press("apple#2");
  EXPECT_EQ(finger(), Vector2(1, 2));
  game.Move({-1, 2}, 0.1f);
  EXPECT_EQ(finger(), Vector2(-1, 2));
  game.Release();
  // A finger that has let go is still listed, with its last phase.
  EXPECT_EQ(Touches::All()[0].phase, TouchPhase::Ended);
  EXPECT_THROW(game.Press({0, 6}), std::runtime_error);
}

}  // namespace
