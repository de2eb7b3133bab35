/*
 * Runs the mediation adapter against a kit that writes down the calls it gets and reports nothing
 * by itself. The tests fire its callbacks, such as onBannerLoaded, step the game and compare the
 * record. Begin also reports the kit as initialized and then empties the record, so a test that
 * uses it sees just what follows the start. Tests about the start itself call AdsGame::Begin and
 * fire onInitialized when they want it.
 */
#include "market/advertising/networks/MediationKit.h"

#include "engine/device/Device.h"
#include "engine/scenes/Resources.h"
#include "market/advertising/networks/MediationKitAdSystemInstaller.h"
#include "market/advertising/networks/MediationKitAds.h"
#include "tests/market/advertising/AdsGame.h"

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

class ScriptedMediationKit : public MediationKit {
 public:
  Calls calls;
  BannerSize size;
  bool hasInterstitial = false, hasFilm = false;

  void SetMetadata(const std::string& key, const std::string& value) override {
    calls.push_back(key + "=" + value);
  }
  void Initialize(const std::string& appKey, const std::vector<std::string>&) override {
    calls.push_back("initialize " + appKey);
  }
  void TrackNetworkState(bool) override {}
  void SetPaused(bool isPaused) override { calls.push_back(isPaused ? "pause" : "resume"); }
  void LaunchTestSuite() override {}
  // Keeps the size instead of adding to the record, so banner loads do not appear in the lists
  // that the tests compare.
  void LoadBanner(const BannerSize& wanted, BannerPosition) override { size = wanted; }
  void DisplayBanner() override { calls.push_back("display"); }
  void HideBanner() override { calls.push_back("hide"); }
  void LoadInterstitial() override { calls.push_back("load page"); }
  bool IsInterstitialReady() const override { return hasInterstitial; }
  void ShowInterstitial() override { calls.push_back("show page"); }
  bool IsRewardedVideoAvailable() const override { return hasFilm; }
  void ShowRewardedVideo() override { calls.push_back("show film"); }
};

struct MediationKitTest : AdsGame<ScriptedMediationKit> {
  void Begin() {
    AdsGame::Begin();
    kit->onInitialized();
    game.Wait(0.5f);
    kit->calls.clear();
  }
};

TEST_F(MediationKitTest, StartsOnceAndWithItsSettings) {
  auto* config = Resources::Load<MediationKitAdsConfig>(MediationKitAdsConfig::ResourcesConfigName);
  config->_androidKey = "key";
  // The settings have to be with the kit before it is initialized, which is why the order of the
  // record matters below.
  config->_mediationNetworks = {{"one", {{"", "child", ""}, {"", "consent", "never"}}}};
  AdsGame::Begin();
  EXPECT_THAT(kit->calls, ElementsAre("child=true", "consent=never", "initialize key"));
  EXPECT_FALSE(Ad<IAd>());
  kit->onInitialized();
  game.Wait(0.2f);
  EXPECT_EQ(AdSystem::Instance().Get().size(), 3u);
  for (const std::string& line : game.TakeLog()) EXPECT_THAT(line, testing::Not(HasSubstr("key")));

  kit->calls.clear();
  // A second start hands out the three ads again without another call to the kit.
  const auto again = MediationKitAdSystemInstaller().InitializeAsync({});
  game.Step(3);
  EXPECT_EQ(again.Result().size(), 3u);
  EXPECT_THAT(kit->calls, IsEmpty());
}

TEST_F(MediationKitTest, GivesUpAfterThreeMinutes) {
  AdsGame::Begin();
  // Nothing is reported after 178 seconds and the error is there after 181, which puts the limit
  // of 180 between the two checks.
  game.Wait(178);
  EXPECT_THAT(game.Errors(), IsEmpty());
  game.Wait(3);
  EXPECT_THAT(game.Errors(), ElementsAre(HasSubstr("timed out after 3 minutes")));
}

TEST_F(MediationKitTest, HidesTheFirstStripUntilItIsWanted) {
  Begin();
  // Nobody has asked for the strip yet, so the kit is told to hide what it has just loaded.
  kit->onBannerLoaded();
  game.Step(2);
  EXPECT_THAT(kit->calls, ElementsAre("hide"));
  auto* strip = Ad<IBannerAd>();
  EXPECT_TRUE(strip->Show());
  kit->onBannerLoaded();
  game.Step(2);
  // Switching off twice gives one more hide, and the refused Show after it leaves no trace in the
  // record.
  strip->SetEnabled(false);
  strip->SetEnabled(false);
  EXPECT_FALSE(strip->Show());
  EXPECT_THAT(kit->calls, ElementsAre("hide", "display", "hide"));
}

TEST_F(MediationKitTest, ChoosesASizeForTheStrip) {
  // The widths follow from the density: 420 dpi makes 420 / 160 = 2.625 pixels to a unit. A strip
  // 728 units wide takes 1911 pixels, which is 99.5 percent of 1920, so it is chosen at 100
  // percent and refused at 99. An ordinary banner of 320 units takes 840 pixels: 78 percent of
  // 1080, too much for a limit of 10, and 120 percent of 700, too much even for 101.
  struct {
    int screen, percentage;
    const char* description;
    int width, pixels;
  } const cases[] = {{1080, 100, "BANNER", 0, 136},
                     {1080, 10, "SMART", 0, 242},
                     {700, 101, "SMART", 0, 136},
                     {1920, 100, "", 728, 136},
                     {1920, 99, "BANNER", 0, 136}};
  for (const auto& one : cases) {
    Device::Get().screenWidth = one.screen;
    Device::Get().dotsPerInch = 420;
    MediationKitAdsConfig* config = MakeAsset<MediationKitAdsConfig>();
    config->_customBannerSize = {true, one.percentage};
    // Built by hand from its own config, so each case is independent of the ads that the installer
    // makes.
    MediationKitBannerAd strip(*config);
    strip.RequestAsync({});
    EXPECT_EQ(kit->size.description, one.description) << one.screen << " " << one.percentage;
    EXPECT_EQ(kit->size.width, one.width);
    EXPECT_EQ(strip.SizeInPixels, one.pixels);
  }
}

TEST_F(MediationKitTest, APageIsWatchedWhenItHasClosed) {
  // Has to be set before Begin, because the page is expected to be loaded as soon as the start is
  // over.
  kit->hasInterstitial = true;
  Begin();
  auto* page = Ad<IInterstitialAd>();
  EXPECT_EQ(page->LoadState(), AdLoadState::Loaded) << "the kit had one";

  const auto watched = page->ShowAsync();
  const auto refused = page->ShowAsync();
  EXPECT_THROW(refused.Result(), std::logic_error);
  kit->onInterstitialClosed();  // and never told that it opened
  game.Step(2);
  EXPECT_TRUE(watched.Result());

  const auto failed = page->ShowAsync();
  // A page that cannot be shown answers false instead of throwing. The record holds two shows for
  // three calls, as the refused one never got to the kit, and the load between them follows the
  // closing of the first page.
  kit->onInterstitialFailedToShow();
  game.Step(2);
  EXPECT_FALSE(failed.Result());
  EXPECT_THAT(kit->calls, ElementsAre("show page", "load page", "show page"));
}

TEST_F(MediationKitTest, AFilmWaitsForItsReward) {
  kit->hasFilm = true;
  Begin();
  auto* film = Ad<IRewardedAd>();
  const auto late = film->ShowAsync();
  kit->onRewardedClosed();
  // Closing alone does not settle the answer. It is still open after 2 seconds, so a late reward
  // counts, but after 3.2 seconds without one it is a no.
  game.Wait(2);
  EXPECT_FALSE(late.IsOver());
  kit->onRewarded();
  game.Step(2);
  EXPECT_TRUE(late.Result());

  const auto tooLate = film->ShowAsync();
  kit->onRewardedClosed();
  game.Wait(3.2f);
  EXPECT_FALSE(tooLate.Result());
  // This reward belongs to a film that has already been answered with a no, and it must not be
  // kept for the one that starts next.
  kit->onRewarded();
  const auto next = film->ShowAsync();
  kit->onRewardedClosed();
  game.Wait(3.2f);
  EXPECT_FALSE(next.Result()) << "it is not paid for the next film";
}

TEST_F(MediationKitTest, KnowsWhenTheAppIsPutAway) {
  // Begin is not called here. The exact list shows that the kit hears of pause and resume although
  // nothing has initialized it.
  game.Load("loading");
  game.Pause();
  game.Resume();
  EXPECT_THAT(kit->calls, ElementsAre("pause", "resume"));
}

}  // namespace
