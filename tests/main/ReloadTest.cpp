#include <gmock/gmock.h>

#include "engine/audio/AudioSource.h"
#include "framework/interaction/Clickable.h"
#include "tests/Visits.h"

using testing::IsEmpty;

namespace {

// As when the saves of the family have moved: everything begins anew, and nothing of before gets in the way.
TEST(Reload, TheGameBeginsAgain) {
  TestGame game({.content = "content"});
  OpenRoom("Kitchen");
  for (int i = 0; i < 3; ++i) {
    Arrive(game, "Kitchen");
    int taps = 0;
    auto* bell = game.Get<Clickable>("bell");
    bell->onPointerTap += {bell, [&](UpInputData) { ++taps; }};
    game.Tap("bell");
    EXPECT_EQ(taps, 1);

    game.Press("bell");  // and it is never lifted
    const Ref<ManagerRunner> runner = ManagerRunner::FindManagerRunner();
    runner->ReloadGame();
    ASSERT_TRUE(game.WaitUntil([&] { return !runner && ManagerRunner::FindManagerRunner(); }));
    EXPECT_TRUE(game.Get<AudioSource>("sound_jingle")->IsPlaying());
    game.Release();
    game.Wait(0.5f);  // or the next tap would be one of several that were meant for the last room
  }
  EXPECT_THAT(game.Errors(), IsEmpty());
}

}  // namespace
