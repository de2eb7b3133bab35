/*
 * Checks when an ad is asked for, using a banner whose network replies are given by the tests.
 * Poster counts the requests that reach it and throws from them while it is torn. Answer plays the
 * reply by setting a load state and stepping the game, and ExpectRequestAfter measures in game
 * time when the following request comes.
 */
#include "market/advertising/ads/LoadAdSystem.h"

#include <gmock/gmock.h>

#include "tests/TestGame.h"
#include "tests/support/Devices.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

class Poster : public IBannerAd {
 public:
  Poster() : IBannerAd({.name = "Poster", .alreadyLoading = "{0} is coming", .notReady = "no poster"}) {}

  using IAd::SetLoadState;
  int requests = 0;
  bool isTorn = false;

 private:
  void Load() override {
    ++requests;
    if (isTorn) throw std::runtime_error("the poster is torn");
  }
  void Display() override {}
  void TakeAway() override {}
};

struct LoadAdSystemTest : testing::Test {
  LoadAdSystemTest() { LoadAdSystem::Initialize(&ad); }

  void Answer(AdLoadState state) {
    ad.SetLoadState(state);
    game.Step(2);
  }
  // Whether the next request comes after so many seconds, and no earlier.
  void ExpectRequestAfter(float seconds) {
    // With 60 the count must be unchanged after 59 seconds and one higher after 61, so a second
    // request in that span fails too.
    const int before = ad.requests;
    game.Wait(seconds - 1);
    EXPECT_EQ(ad.requests, before);
    game.Wait(2);
    EXPECT_EQ(ad.requests, before + 1);
  }

  // Declared before the game and so destroyed after it, because the load system was handed its
  // address.
  Poster ad;
  TestGame game;
};

TEST_F(LoadAdSystemTest, TriesAgainAfterAMinute) {
  game.Step();
  EXPECT_EQ(ad.requests, 1);
  game.Wait(200);
  EXPECT_EQ(ad.requests, 1) << "the kit takes its time";
  Answer(AdLoadState::FailedToLoad);
  ExpectRequestAfter(60);
  Answer(AdLoadState::Loaded);
  game.Wait(200);
  EXPECT_EQ(ad.requests, 2);
  Answer(AdLoadState::None);
  EXPECT_EQ(ad.requests, 3) << "it was shown, and the next one is wanted at once";
}

TEST_F(LoadAdSystemTest, WaitsTwiceAsLongAfterAnError) {
  ad.isTorn = true;
  game.Step();
  EXPECT_THAT(game.Errors(), ElementsAre(HasSubstr("Exception during RequestAsync for ad Poster"),
                                         HasSubstr("the poster is torn")));
  ad.isTorn = false;
  // The torn request is already in the count, so this looks for the second one between 119 and 121
  // seconds.
  ExpectRequestAfter(120);
}

TEST_F(LoadAdSystemTest, RestsWhileTheAdIsSwitchedOff) {
  ad.SetEnabled(false);
  game.Wait(200);
  EXPECT_EQ(ad.requests, 0);
  ad.SetEnabled(true);
  game.Step();
  EXPECT_EQ(ad.requests, 1);
}

TEST_F(LoadAdSystemTest, AsksNobodyWithoutANetwork) {
  OfflineDevice* device = OfflineDevice::Use();
  // The attempt made here finds no network. It reaches no poster, yet it costs the usual minute
  // although the network is back right after.
  game.Step();
  device->isReachable = true;
  ExpectRequestAfter(60);
}

TEST_F(LoadAdSystemTest, OneRequestRunsAtATime) {
  game.Step();
  CancellationSource impatience;
  // The step above has left a request running. The refusal arrives through the task, and the
  // running request keeps its Loading state.
  const auto refused = ad.RequestAsync(impatience);
  EXPECT_THROW(refused.Result(), std::logic_error);
  EXPECT_EQ(ad.LoadState(), AdLoadState::Loading);

  Answer(AdLoadState::None);
  const auto cancelled = ad.RequestAsync(impatience);
  impatience.Cancel();
  game.Step();
  EXPECT_EQ(cancelled.Status(), TaskResult::Status::Cancelled);
  EXPECT_EQ(ad.LoadState(), AdLoadState::LoadCanceled);
}

}  // namespace
