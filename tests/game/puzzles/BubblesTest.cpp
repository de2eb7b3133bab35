#include "engine/time/FrameLoop.h"
#include "game/puzzles/bubbles/Bees.h"
#include "game/puzzles/bubbles/BubbleController.h"
#include "game/puzzles/bubbles/MiniGameBubble.h"
#include "tests/game/puzzles/PuzzleTest.h"

namespace {

class BubblesTest : public PuzzleTest {
 protected:
  void Blow(Vector2 place, float seconds) {
    game.Press(place);
    game.Wait(seconds);
    game.Release();
  }
};

TEST_F(BubblesTest, GrowWithTheTimeThatTheyAreBlown) {
  const struct {
    int frameRate;
    float seconds;
    float size;  // 0: it bursts
  } cases[] = {{30, 0.2f, 0}, {60, 0.2f, 0}, {30, 1, 0.6f}, {60, 1, 0.6f}, {30, 4, 1}};
  for (const auto& [frameRate, seconds, size] : cases) {
    Open<MiniGameBubble>(kBubbles)->ProtectBees(true);
    FrameLoop::SetFrameRate(frameRate);
    Blow({0, 5}, seconds);
    FrameLoop::SetFrameRate(30);
    EXPECT_EQ(Counter(), size > 0 ? "4" : "5") << seconds;
    game.Wait(1);
    ASSERT_EQ(IsThere("bubble/film"), size > 0) << seconds;
    if (size > 0) {
      EXPECT_NEAR(game.Get<BubbleController>("meadow")->Size(), size, 0.03f);
    }
    Leave();
  }
}

TEST_F(BubblesTest, HedgesStandInViewOnEveryScreen) {
  for (const int width : {1440, 1920, 2400}) {
    game.SetScreen(width, 1080);
    Open(kBubbles);
    for (const char* hedge : {"leftHedge", "rightHedge"}) {
      const Rect seen{0, 0, float(width), 1080};
      const Vector3 half = game.Get<BoxCollider2D>(hedge)->WorldBounds().Size() / 2;
      const Vector2 middle = game.Find(hedge)->transform->Position().XY();
      for (const float side : {-0.99f, 0.99f}) {
        EXPECT_TRUE(seen.Contains(game.Pixels(middle + Vector2{side * half.x, 0}))) << hedge << " " << width;
      }
    }
    Leave();
  }
}

TEST_F(BubblesTest, BeesStingThemWhileTheyGrow) {
  Open(kBubbles);
  game.Press(Vector2{0, 5});
  game.Wait(0.5f);
  auto* bee = game.Get<BeeController>("bees");
  bee->transform->SetPosition({0, 5, 0});
  game.Step(3);
  EXPECT_FALSE(IsThere("bubble/film"));
  game.Release();
  EXPECT_EQ(Counter(), "5");
}

TEST_F(BubblesTest, AFullMeadowMakesRoomForTheLastOne) {
  Find<SaveManager>()->SaveMiniGameProgress("bubbles", 60);
  Open<MiniGameBubble>(kBubbles)->ProtectBees(true);
  const Vector2 places[] = {{-5, 2.5f}, {0, 2.5f}, {5, 2.5f}, {-2.5f, 4}, {2.5f, 4}};
  for (int i = 0; i < 400 && Fuel() == 0; ++i) Blow(places[i % 5], 1.2f);
  EXPECT_EQ(Fuel(), 60);
}

}  // namespace
