/*
 * Checks how ads are registered, chosen and shown, using networks and ads that the tests work by
 * hand. A Network hands its ads to the AdSystem, which FreemiumAds then asks for one to show.
 * Page, Film and Strip count as loaded from the start, and a test moves a shown one on with
 * SetShowState. Waiting tasks continue only as the game runs, so results are read after a few
 * steps.
 */
#include "market/advertising/ads/FreemiumAds.h"

#include "engine/audio/AudioListener.h"
#include "market/advertising/ads/AdNetworksConfiguration.h"
#include "market/advertising/ads/CustomAdPriority.h"
#include "market/advertising/ads/GamePauser.h"
#include "tests/market/advertising/AdsGame.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

// Shows a kind of ads from thin air, as the test says.
template <class Kind>
class Scripted : public Kind {
 public:
  Scripted() : Kind({.name = "Scripted", .notReady = "not ready"}) {
    // Load does nothing here and would never report success, so the ad is loaded from birth.
    this->SetLoadState(AdLoadState::Loaded);
  }
  using Kind::SetShowState;

 protected:
  void Load() override {}
};

class Page : public Scripted<IInterstitialAd> {
  void Open() override {}
};

class Film : public Scripted<IRewardedAd> {
 public:
  bool isTorn = false;
  bool hasAnswered = true;

 private:
  void Open() override {
    if (isTorn) throw std::runtime_error("the film is torn");
  }
  // Reads the state only after the answer is known, so what counts is how the film stands then:
  // Shown is a reward, Closed is not.
  Task<bool> WasWatched() override {
    const auto isKnown = [this] { return hasAnswered; };
    co_await When(isKnown);
    co_return ShowState() == AdShowState::Shown;
  }
};

class Strip : public Scripted<IBannerAd> {
  void Display() override {}
  void TakeAway() override {}
};

class Network : public IInitializeAdSystem {
 public:
  explicit Network(std::vector<std::shared_ptr<IAd>> has) : ads(std::move(has)) {}
  Task<std::vector<std::shared_ptr<IAd>>> InitializeAsync(CancellationToken) override {
    // An empty list stands for a network that fails. As this is a coroutine, the exception travels
    // with the task.
    if (ads.empty()) throw std::runtime_error("no network");
    co_return ads;
  }
  std::vector<std::shared_ptr<IAd>> ads;
};

struct FreemiumAdsTest : testing::Test {
  FreemiumAdsTest() {
    ears->transform->SetPosition({});
    runner = ears->object->Add<ManagerRunner>();
  }

  void Begin(std::map<std::string, std::vector<std::shared_ptr<IAd>>> networks) {
    // The map sorts by name, so networks are registered alphabetically, whatever order the test
    // wrote them in. It is the function's own copy, so the lists may be moved out of it.
    for (auto& [name, has] : networks) {
      AdSystem::Instance().Register(name, std::make_unique<Network>(std::move(has)));
    }
    AdSystem::Instance().Initialize();
    game.Step(2);
  }

  TestGame game{{.content = "content"}};
  // Stands after game, since members are built in this order and the object needs a game to live
  // in.
  AudioListener* ears = SceneObject::Create("ears")->Add<AudioListener>();
  ManagerRunner* runner;
  std::shared_ptr<Page> page = std::make_shared<Page>();
  std::shared_ptr<Film> film = std::make_shared<Film>();
};

TEST_F(FreemiumAdsTest, WhatFillsTheScreenHasTheWholeAttention) {
  Begin({{"one", {page, film}}});
  ears->volume = 0.5f;
  // The first page takes the screen, so the second request is refused at once. A film is another
  // kind and may start beside it, which makes two holds on DoNotInterrupt.
  const auto first = FreemiumAds::WatchInterstitialAd(), refused = FreemiumAds::WatchInterstitialAd();
  const auto other = FreemiumAds::WatchRewardedAd();
  EXPECT_FALSE(refused.Result());
  EXPECT_FALSE(FreemiumAds::IsInterstitialReady());
  EXPECT_EQ(ears->volume, 0);
  EXPECT_EQ(runner->DoNotInterrupt.RefCount(), 2u);

  page->SetShowState(AdShowState::Closed);
  game.Step(2);
  EXPECT_TRUE(first.Result());
  EXPECT_EQ(ears->volume, 0) << "the film goes on";
  // Holds back the answer, to show that sound and interruptions return as soon as the film closes.
  // The volume comes back as 1, not as the 0.5 set above.
  film->hasAnswered = false;
  film->SetShowState(AdShowState::Closed);
  game.Step(2);
  EXPECT_EQ(ears->volume, 1) << "its answer may take a while";
  EXPECT_EQ(runner->DoNotInterrupt.RefCount(), 0u);
  film->hasAnswered = true;
  game.Step(2);
  // The film was already Closed when its answer came, so there is no reward.
  EXPECT_FALSE(other.Result());
}

TEST_F(FreemiumAdsTest, AFailureIsNoReward) {
  // No network has been registered yet, so the answer is there at once and is no.
  EXPECT_FALSE(FreemiumAds::WatchRewardedAd().Result());
  film->isTorn = true;
  Begin({{"one", {film}}});
  const auto torn = FreemiumAds::WatchRewardedAd();
  game.Step(2);
  EXPECT_FALSE(torn.Result());
  EXPECT_EQ(ears->volume, 1);
  // A film that failed to open is not used up and can be asked for again.
  EXPECT_TRUE(FreemiumAds::IsRewardedReady());
  EXPECT_THAT(game.Errors(), ElementsAre(HasSubstr("Something went wrong. Exception: the film is torn")));
}

TEST_F(FreemiumAdsTest, ABrokenNetworkLeavesTheOthersAlone) {
  // The broken network sorts before the other one, so its failure comes first and must not end the
  // start.
  Begin({{"broken", {}}, {"one", {film}}});
  EXPECT_TRUE(FreemiumAds::IsRewardedReady());
  EXPECT_EQ(film->NetworkName, "one");
}

TEST_F(FreemiumAdsTest, ShowsTheFirstStripThatIsReady) {
  const auto a = std::make_shared<Strip>(), b = std::make_shared<Strip>();
  Begin({{"a", {a}}, {"b", {b}}});
  AdSystem& ads = AdSystem::Instance();
  int refreshed = 0;
  ads.RefreshState += {&ads, [&] { ++refreshed; }};
  ads.SetPriority(a.get(), 1);
  ads.SetActive(a.get(), true);  // it is
  // Only the new priority counts as a change; activating a strip that is already active tells
  // nobody.
  EXPECT_EQ(refreshed, 1);
  EXPECT_EQ(ads.TryGetLoaded<IBannerAd>(), b.get()) << "whoever was given no place comes first";
  // Now a has 1 and b has 2, so a is shown. Moving a to 3 does not disturb it while it is visible,
  // but after hiding it b is next, as 2 comes before 3.
  ads.SetPriority(b.get(), 2);
  EXPECT_TRUE(FreemiumAds::ShowBannerAd());
  ads.SetPriority(a.get(), 3);
  EXPECT_FALSE(FreemiumAds::ShowBannerAd()) << "one is there";
  EXPECT_TRUE(a->IsVisible());
  FreemiumAds::HideBannerAd();
  EXPECT_TRUE(FreemiumAds::ShowBannerAd());
  EXPECT_TRUE(b->IsVisible());
}

TEST_F(FreemiumAdsTest, TheNetSortsNetworks) {
  const auto a = std::make_shared<Strip>(), b = std::make_shared<Strip>(), c = std::make_shared<Strip>();
  auto* networks = MakeAsset<ScriptableAdNetworks>();
  networks->info = {{1, "a", true}, {2, "b", true}, {3, "c", true}};
  auto* cloud = MakeAsset<CloudAdsPriority>();
  cloud->scriptableAdNetworks = networks;
  cloud->FromJson("");
  // Moves b from 2 to 1 and a from 1 to 2, while c keeps its 3: hence b, a, c. The entry with
  // priority 0 has no effect, or a would be enabled again.
  cloud->FromJson(R"({"info": [{"priority": 1, "network": "b", "enabled": true},
                               {"priority": 2, "network": "a", "enabled": false},
                               {"priority": 0, "network": "a", "enabled": true}]})");
  for (const auto& [name, ad] : {std::pair("a", a), std::pair("b", b), std::pair("c", c)}) {
    AdSystem::Instance().Register(name, std::make_unique<Network>(std::vector<std::shared_ptr<IAd>>{ad}));
  }
  auto* order = SceneObject::Create("order")->Add<AdNetworksConfiguration>();
  order->rewarded = order->interstitial = order->banner = networks;
  game.Step(2);
  EXPECT_THAT(AdSystem::Instance().Get(), ElementsAre(b.get(), a.get(), c.get()));
  EXPECT_FALSE(a->Enabled());
}

TEST_F(FreemiumAdsTest, OurOwnPagesStayOnceTheyAreWanted) {
  auto* custom = MakeAsset<CustomAdPriority>();
  for (const char* text : {"", R"({"forceCustomAd": 0})"}) {
    custom->FromJson(text);
    EXPECT_FALSE(custom->ForceShowCustomAds);
  }
  // A 1 from outside is kept: the 0 that follows does not take it back.
  custom->FromJson(R"({"forceCustomAd": 1})");
  custom->FromJson(R"({"forceCustomAd": 0})");
  EXPECT_TRUE(custom->ForceShowCustomAds);
  // A value set locally wins over whatever is read later, even a 1.
  custom->OverriteLocallyVaue(false);
  custom->FromJson(R"({"forceCustomAd": 1})");
  EXPECT_FALSE(custom->ForceShowCustomAds);
}

TEST_F(FreemiumAdsTest, APausedGameStandsStillButForItsTasks) {
  auto* strip = SceneObject::Create("strip");
  // The object is removed only when the game goes on, so waiting tells whether it does.
  Destroy(strip);
  const Ref<SceneObject> waiting = strip;
  {
    // Pauses nest: the end of the inner one leaves the game paused, because the outer one still
    // holds it.
    GamePauser outer = GamePauser::Pause();
    { const GamePauser inner = GamePauser::Pause(); }
    const auto delay = Delay(0.1f);
    game.Wait(0.5f);
    EXPECT_TRUE(delay.IsOver());
    EXPECT_TRUE(waiting) << "nothing else goes on";
    outer.Dispose();
    game.Step();
    EXPECT_FALSE(waiting);
  }
}

}  // namespace
