/*
 * Runs two ad networks against scripted kits, which write down what they are asked and answer only
 * when the test says so. AdsGame puts the kit in place before the ad system starts, so the network
 * talks to it from its first call. A test shows an ad, gives the kit's answers by hand, steps the
 * game so that waiting tasks can finish, and compares their results and the calls made.
 */
#include "engine/device/Device.h"
#include "engine/scenes/Resources.h"
#include "market/advertising/networks/KidsNetKit.h"
#include "market/advertising/networks/SaAds.h"
#include "tests/market/advertising/AdsGame.h"

using testing::ElementsAre;

namespace {

// --- kidsnet ---

class ScriptedKidsNetKit : public KidsNetKit {
 public:
  Calls calls;
  bool isReady = true;

  void Start(const std::string& id, const std::string&) override { calls.push_back("start " + id); }
  bool IsInitialized() const override { return isReady; }
  void LoadBanner(BannerPosition) override { calls.push_back("load strip"); }
  void ShowBanner() override { calls.push_back("show strip"); }
  void HideBanner() override { calls.push_back("hide strip"); }
  void LoadInterstitial() override { calls.push_back("load page"); }
  void ShowInterstitial() override { calls.push_back("show page"); }
  void LoadRewarded() override { calls.push_back("load film"); }
  void ShowRewarded() override { calls.push_back("show film"); }
};

struct KidsNetTest : AdsGame<ScriptedKidsNetKit> {
  // Hides the inherited Begin and goes further: all three kinds are reported as loaded, and the
  // calls made so far are forgotten, so a test sees only its own. Tests about the start itself
  // call AdsGame::Begin.
  void Begin() {
    AdsGame::Begin();
    for (auto* answers : {&kit->banner, &kit->interstitial, &kit->rewarded}) answers->loaded("");
    kit->calls.clear();
  }
};

TEST_F(KidsNetTest, WaitsForItsKit) {
  kit->isReady = false;
  AdsGame::Begin();
  // There are no ads until the kit says it is ready. Once it does, 0.2 seconds are enough for the
  // three loads to go out, the film first.
  EXPECT_FALSE(Ad<IAd>());
  kit->isReady = true;
  game.Wait(0.2f);
  EXPECT_THAT(kit->calls, ElementsAre("start ", "load film", "load strip", "load page"));
}

TEST_F(KidsNetTest, AStripIsVisibleAsLongAsItIsSeen) {
  Begin();
  auto* strip = Ad<IBannerAd>();
  strip->Show();
  // A strip that loads while another is on view must not cause a second show, so only one show and
  // one hide are recorded.
  kit->banner.loaded("the next one");
  strip->Hide();
  EXPECT_THAT(kit->calls, ElementsAre("show strip", "hide strip"));
  strip->Show();
  // The strip counts as hidden after this, and the kit is told to hide it as well.
  kit->banner.closed("by itself, or the one before");
  EXPECT_FALSE(strip->IsVisible());
  EXPECT_EQ(kit->calls.back(), "hide strip") << "nothing stays that nobody can hide";
}

TEST_F(KidsNetTest, APageIsWatchedUnlessItCannotBeShown) {
  Begin();
  auto* page = Ad<IInterstitialAd>();
  // Both requests reach the kit before it answers, and the single closed below settles both.
  const auto first = page->ShowAsync(), second = page->ShowAsync();
  kit->interstitial.closed("");
  // Comes before the waiting tasks have run, so the fresh page must not wipe out the fact that the
  // last one was watched.
  kit->interstitial.loaded("the next one, before anybody has looked");
  game.Step(3);
  EXPECT_TRUE(first.Result());
  EXPECT_TRUE(second.Result());
  EXPECT_THAT(kit->calls, ElementsAre("show page", "show page", "load page"));

  const auto failed = page->ShowAsync();
  kit->interstitial.failedToShow("");
  game.Step(3);
  EXPECT_FALSE(failed.Result());
}

TEST_F(KidsNetTest, AFilmAnswersWithItsReward) {
  Begin();
  auto* film = Ad<IRewardedAd>();
  const auto earned = film->ShowAsync();
  // The reward alone settles the task; it does not wait for the film to close.
  kit->rewarded.rewardReceived("");
  game.Step(3);
  EXPECT_TRUE(earned.Result()) << "it is still on the screen";
  kit->rewarded.closed("");
  kit->rewarded.loaded("");
  const auto closed = film->ShowAsync();
  // Closed without a reward this time, so the one earned before must not count again.
  kit->rewarded.closed("");
  game.Step(3);
  EXPECT_FALSE(closed.Result());
}

// --- kids_safe_ads ---

class ScriptedKidsSafeKit : public KidsSafeKit {
 public:
  Calls calls;
  bool hasPage = false;
  // Null until the network asks for a banner. The network owns it, so this pointer is good only as
  // long as the network keeps it.
  Banner* banner = nullptr;

  template <class Kind>
  struct Scripted : Kind {
    // The name ends in a space, so placement 2 of the pages is written as "load page 2". The
    // owner's address is only stored here, as the kit is still being built.
    Scripted(ScriptedKidsSafeKit* owner, std::string called) : kit(owner), name(std::move(called)) {}
    void Load(int placement) override { kit->calls.push_back("load " + name + std::to_string(placement)); }
    void Play(int placement) override { kit->calls.push_back("play " + name + std::to_string(placement)); }
    ScriptedKidsSafeKit* kit;
    std::string name;
  };
  struct ScriptedBanner : Scripted<Banner> {
    using Scripted::Scripted;
    void Close() override { kit->calls.push_back("close strip"); }
    void SetSize(int width, int height) override {
      kit->calls.push_back(std::to_string(width) + " x " + std::to_string(height));
    }
  };
  struct ScriptedInterstitials : Scripted<Interstitials> {
    using Scripted::Scripted;
    bool HasAdAvailable(int) const override { return kit->hasPage; }
  };

  void Initialize(bool) override {}
  std::unique_ptr<Banner> CreateBanner() override {
    auto made = std::make_unique<ScriptedBanner>(this, "strip ");
    banner = made.get();
    return made;
  }
  Interstitials& AllInterstitials() override { return pages; }
  Videos& AllVideos() override { return films; }

  ScriptedInterstitials pages{this, "page "};
  Scripted<Videos> films{this, "film "};
};

struct KidsSafeTest : AdsGame<ScriptedKidsSafeKit> {
  using Answer = KidsSafeKit::Answer;
};

TEST_F(KidsSafeTest, ChoosesItsDevices) {
  SaAdSystemInstaller installer;
  EXPECT_TRUE(installer.ShouldUse());
  Device::Get().platform = Device::Platform::Android;
  for (const int version : {25, 26}) {
    // Version 25 is refused and 26 is accepted, which fixes the lowest Android version.
    Device::Get().platformVersion = version;
    EXPECT_EQ(installer.ShouldUse(), version == 26);
  }
  // With its one network ruled out, the start ends in NoSdks and a single error.
  Device::Get().platformVersion = 25;
  AdSystem::Instance().Initialize();
  EXPECT_EQ(AdSystem::Instance().InitState, AdSystem::InitializeState::NoSdks);
  EXPECT_THAT(game.Errors(), ElementsAre("No valid ad systems!"));
}

TEST_F(KidsSafeTest, KnowsItsAdsByNumbers) {
  auto* config = Resources::Load<SaAdsConfig>(SaAdsConfig::ResourcesConfigName);
  // Equals 2^32 + 1, of which the low 32 bits are 1: the strip is loaded as placement 1. The
  // settings must be changed before Begin, which reads them.
  config->_keyConfig->_banner.Android = 4294967297;  // the kit takes 32 bits
  config->_bannerConfig._size = SaBannerAdsConfig::SABannerSize::Size728X90;
  // A page that the kit already has counts as loaded, so no "load page" is recorded.
  kit->hasPage = true;
  Begin();
  EXPECT_THAT(kit->calls, ElementsAre("728 x 90", "load film 1", "load strip 1"));
  EXPECT_EQ(Ad<IInterstitialAd>()->LoadState(), AdLoadState::Loaded);
  // The film has placement 1, so an answer for placement 7 is not its own and leaves it loading.
  kit->films.onAnswer(7, Answer::Loaded);
  EXPECT_EQ(Ad<IRewardedAd>()->LoadState(), AdLoadState::Loading);
}

TEST_F(KidsSafeTest, ANewStripWaitsUntilItIsShown) {
  Begin();
  kit->calls.clear();
  auto* strip = Ad<IBannerAd>();
  kit->banner->onAnswer(3, Answer::Loaded);
  EXPECT_TRUE(strip->Show());
  // The end of a strip does not take it from view. Only the next Loaded does, with a second close
  // and no play, so the new strip waits for another Show.
  kit->banner->onAnswer(3, Answer::Ended);
  EXPECT_TRUE(strip->IsVisible());
  kit->banner->onAnswer(3, Answer::Loaded);
  EXPECT_FALSE(strip->IsVisible());
  EXPECT_THAT(kit->calls, ElementsAre("close strip", "play strip 3", "close strip"));
}

TEST_F(KidsSafeTest, OnlyAFilmHasToBeSeenToItsEnd) {
  // A page counts as watched once it closes, even without Shown, and fails only if it could not be
  // shown. A film needs Ended before Closed: Shown, Closed gives true for the page and false for
  // the film.
  struct {
    std::vector<Answer> answers;
    bool isPageWatched, isFilmWatched;
  } const cases[] = {{{Answer::Shown, Answer::Ended, Answer::Closed}, true, true},
                     {{Answer::Shown, Answer::Closed}, true, false},
                     {{Answer::Closed}, true, false},
                     {{Answer::FailedToShow}, false, false}};
  Begin();
  auto* page = Ad<IInterstitialAd>();
  auto* film = Ad<IRewardedAd>();
  for (const auto& one : cases) {
    // Each case loads both ads anew, since the case before has used them up.
    kit->pages.onAnswer(2, Answer::Loaded);
    kit->films.onAnswer(1, Answer::Loaded);
    const auto pageShow = page->ShowAsync(), filmShow = film->ShowAsync();
    EXPECT_FALSE(film->CanBeDisplayed());
    for (const Answer answer : one.answers) {
      // Both kinds get the same answers, each under its own placement, so a differing result comes
      // from the kind alone.
      kit->pages.onAnswer(2, answer);
      kit->films.onAnswer(1, answer);
    }
    game.Step(3);
    EXPECT_EQ(pageShow.Result(), one.isPageWatched);
    EXPECT_EQ(filmShow.Result(), one.isFilmWatched);
  }
}

}  // namespace
