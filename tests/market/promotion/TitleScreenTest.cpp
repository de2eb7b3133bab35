/*
 * Opens the main menu of the whole town and follows what its promotion of other games shows,
 * reports and opens: a strip, a badge, a gallery, a panel and the page behind it. Begin puts a
 * Phone in place that notes opened addresses, and waits until the strip is there. After that the
 * tests tap signs, let a grown-up answer the question in between, and look at the scene, the noted
 * addresses and the events in the log. Badges need ads, so UseSimulatedKits comes before Begin
 * where they are wanted.
 */
#include <gmock/gmock.h>
#include <unistd.h>

#include <fstream>

#include "engine/device/Device.h"
#include "engine/json/Json.h"
#include "engine/scenes/Resources.h"
#include "framework/files/FileService.h"
#include "framework/files/hosted/DirectoryFileClient.h"
#include "framework/texts/Localization.h"
#include "market/advertising/networks/simulated/SimulatedKits.h"
#include "market/promotion/banners/BannerHandlers.h"
#include "market/promotion/banners/CornerBanner.h"
#include "market/promotion/banners/HorizontalBanner.h"
#include "market/promotion/screens/PromotionScreen.h"
#include "tests/GrownUp.h"
#include "tests/Visits.h"

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::MatchesRegex;
using testing::StartsWith;

namespace {

class TitleScreen : public testing::Test {
 protected:
  class Phone : public Device {
   public:
    Phone(const std::string& name, const std::filesystem::path& folder) : Device(name) {
      KeepFoldersIn(folder);
    }
    std::vector<std::string> opened;

   private:
    // Notes the address and reports success, so a test can read where a tap would have led.
    bool Open(const std::string& address) override { return opened.push_back(address), true; }
  };

  void Begin(const std::string& app = "town", const std::string& language = "English") {
    auto made = std::make_unique<Phone>(app, game.data);
    made->language = language;
    // Has to be taken before the move, which leaves the other pointer empty. A further Begin
    // replaces the phone, and this pointer with it.
    phone = made.get();
    Device::Use(std::move(made));
    OpenRoom("MainMenu");
    ASSERT_TRUE(WaitUntil([this] { return game.FindIfAny("stripButton"); }));
    game.Wait(0.1f);
  }
  // Other games answer in a time of their own.
  bool WaitUntil(const std::function<bool()>& condition) {
    // Sleeps for real between the steps, because game time alone does not give another process
    // time to answer. It gives up after 5000 rounds, at least five seconds.
    for (int i = 0; i < 5000 && !condition(); ++i) {
      game.Step();
      usleep(1000);
    }
    // The condition is asked once more here, so it has to stay true once it has been met. One that
    // reads the log must therefore remember what it found.
    return condition();
  }
  static void HostAt(const std::string& folder) {
    // Changes the loaded resource itself, so whoever uses this client afterwards reads from the
    // new folder.
    Json::Read(R"({ "_basePath": ")" + folder + "\" }",
               *Resources::Load<DirectoryFileClient>("HostedFolder"));
  }
  void LetGrownUpOpen(const char* sign, int off = 0) {
    game.Tap(sign);
    game.Step(3);
    AnswerAsGrownUp(game, off);
  }
  void OpenPage() {
    game.Wait(1);  // the panel unfolds
    game.Tap("panelTop");
    game.Wait(2);
  }
  // Those that were seen at a place, as they are reported.
  std::string Seen(const std::string& place) {
    // The wait is long enough for several games to take their turn before the report is read.
    game.Wait(6.2f);
    const std::string before = "Event: impression game_list=", after = " placement=" + place;
    std::string report;
    for (const std::string& line : game.TakeLog()) {
      // What lies between the two fixed parts is the list: a line with game_list=h:-1;l:-1
      // placement=cornerbanner yields h:-1;l:-1 for the place cornerbanner. If several lines fit,
      // the last one wins.
      if (line.starts_with(before) && line.ends_with(after))
        report = line.substr(before.size(), line.size() - before.size() - after.size());
    }
    return report;
  }

  TestGame game{{.content = "content"}};
  Phone* phone;
};

TEST_F(TitleScreen, TheStripShowsOneGameAfterTheOther) {
  Begin();
  // The pattern fixes the order of the games but leaves open which picture the second one got, and
  // whether a fourth was reached in time.
  EXPECT_THAT(Seen("horizontalbanner"), MatchesRegex("l:-1;f:[01];i:-1(;h:-1)?"));
  GoTo(game, "Kitchen");
  game.Wait(1);
  EXPECT_EQ(game.FindIfAny("stripButton"), nullptr);
  // Installed while the menu is closed, so the strip has to come back with the games that are
  // left.
  phone->pretendedApps = {"lighthouse"};
  GoTo(game, "MainMenu");
  game.Wait(1);
  EXPECT_NE(game.FindIfAny("stripButton"), nullptr);
}

TEST_F(TitleScreen, HasNoBadgesWithoutAds) {
  Begin();
  game.Wait(1);
  EXPECT_EQ(game.FindIfAny("badgeButton"), nullptr);
  EXPECT_EQ(game.FindIfAny("galleryBadge"), nullptr);
  EXPECT_NE(game.FindIfAny("panelTop"), nullptr);
  // Leaving the menu is what writes the state into the log. The panel counts as visible even where
  // there are no badges.
  GoTo(game, "Kitchen");
  EXPECT_THAT(game.TakeLog(),
              Contains(HasSubstr("cross_promo_state corner_banner=hidden vertical_banner=visible")));
}

TEST_F(TitleScreen, TheBadgeGoesOnWithTheNextGame) {
  UseSimulatedKits();
  Begin();
  EXPECT_THAT(Seen("cornerbanner"), StartsWith("h:-1;l:-1;f:-1"));
  auto* hidden = Resources::Load<ScriptableHandle>("BannersHide");
  {
    // One handle is enough for the badge, whereas the strip takes two. When it is released at the
    // end of the block, the reports begin anew with games that had been reported already.
    const auto one = hidden->GetHandle();
    EXPECT_EQ(game.FindIfAny("badgeButton"), nullptr) << "one alone hides it";
  }
  EXPECT_THAT(Seen("cornerbanner"), MatchesRegex("(i:-1;)?h:-1;l:-1.*")) << "all are reported anew";
}

TEST_F(TitleScreen, TheBadgeLeadsToTheGameThatIsSeenAndNowhereBefore) {
  UseSimulatedKits();
  Begin();
  auto* badge = Scenes::Get<CornerBanner>();
  // Switching off and on moves the badge from the harbour to the next game, whose picture is not
  // there at once. The handler is called directly, and it must not bring up the question yet.
  badge->SetCanShow(false);
  badge->SetCanShow(true);
  badge->_bufferOneButton->onClick();
  game.Step(3);
  EXPECT_EQ(game.FindIfAny("parentalGate(Clone)"), nullptr) << "there is no picture yet";
  game.Wait(0.5f);
  LetGrownUpOpen("badgeButton");
  EXPECT_THAT(phone->opened, ElementsAre("https://example.org/games/lighthouse?from=cornerbanner"));
}

TEST_F(TitleScreen, TheBadgeShowsADevicesLanguageAndReportsTheUsualChoice) {
  UseSimulatedKits();
  // Works on a copy, since one of the game descriptions is overwritten below.
  const std::filesystem::path documents = game.data / "hosted";
  std::filesystem::copy(PROJECT_FOLDER / "content/hosted", documents,
                        std::filesystem::copy_options::recursive);
  // The weights 0 and 1 make the second usual value certain, so the report has to say h:1. The
  // picture on the screen comes from the German entry instead, which the width of the badge shows.
  std::ofstream(documents / "CrossPromo/harbour.json")
      << R"({ "BundleIdentifier": "harbour", "ABAssetOptions": [
    { "Key": "corner_icon", "Offset": 0, "Values": [{ "Weight": 0, "Value": "none.png" }, { "Weight": 1, "Value": "none.png" }] },
    { "Key": "corner_icon_German", "Values": [{ "Weight": 1, "Value": "pictures/farm_badge.png" }] }] })";
  // Comes before Begin, so that the menu reads the changed description from the start.
  HostAt(documents);
  Begin("town", "German");
  game.Wait(1);
  EXPECT_NEAR(game.Get<RectTransform>("badgeButton")->Size().x, 280, 1);
  EXPECT_THAT(Seen("cornerbanner"), StartsWith("h:1;l:-1"));
}

TEST_F(TitleScreen, AGalleryReportsEachOfItsPicturesOnce) {
  UseSimulatedKits();
  Begin();
  game.Wait(0.5f);
  game.Tap("galleryBadge");
  game.Wait(1);
  // Goes forward, back and forward again, so pictures are seen more than once while the report may
  // hold each game a single time.
  for (const char* button : {"nextPicture", "previousPicture", "nextPicture"}) {
    game.Tap(button);
    game.Wait(2);
  }
  const auto log = game.TakeLog();
  EXPECT_THAT(log, Contains("Event: impression game_list=h:-1;l:-1 placement=carouselscreenelement"));
  EXPECT_THAT(log, Contains(HasSubstr("placement=carousel")));
  LetGrownUpOpen("lighthouse/download");
  EXPECT_THAT(phone->opened, ElementsAre(HasSubstr("lighthouse?from=carouselscreenelement")));
}

TEST_F(TitleScreen, APanelAndAPageReportWhatIsSeenOnThemAndWhere) {
  Begin();
  OpenPage();
  game.Wait(10);
  const auto log = game.TakeLog();
  for (const char* place : {"verticalbanner.element", "promotionscreen.gridelement"}) {
    // Three entries with a semicolon and one without make four games. Their order is left open.
    const std::string four = "Event: impression game_list=([hlfi]:-1;){3}[hlfi]:-1 placement=";
    EXPECT_THAT(log, Contains(MatchesRegex(four + place)));
  }
  EXPECT_THAT(log, Contains("Event: impression game_list=h:-1;l:-1 placement=promotionscreen.header"));
  // Tries both kinds of sign on the page, as each has to pass its own placement on to the store
  // address.
  for (const char* what : {"tile", "band/card"}) {
    LetGrownUpOpen(what);
  }
  EXPECT_THAT(phone->opened, ElementsAre(HasSubstr("harbour?from=promotionscreen.gridelement"),
                                         HasSubstr("?from=promotionscreen.header")));
}

TEST_F(TitleScreen, ThePageSpeaksTheFamilysLanguageAndLeavesOutTheRunningGame) {
  // The running game is the harbour, which the page also offers. It has to be left out, with one
  // error to tell of it.
  Begin("harbour", "German");
  OpenPage();
  EXPECT_EQ(game.Get<Text>("tiles/title")->text, "Mehr Spiele");
  EXPECT_EQ(game.Get<Text>("band/title")->text, "Der Leuchtturm");
  EXPECT_EQ(game.FindIfAny("tile#4"), nullptr);
  EXPECT_THAT(game.Errors(), ElementsAre(HasSubstr("You have this game harbour in promotion screen")));
  game.Tap("closeGames");
  for (const char* language : {"Russian", "Arabic"}) {
    // Holding the button moves one language on: from German to Russian, then to Arabic.
    game.Press("languageButton");
    game.Wait(2);
    game.Release();
    EXPECT_EQ(Localization::ChosenLanguage(), language);
  }
  // Opened again so that its texts are made in the language chosen last.
  OpenPage();
  EXPECT_EQ(game.Get<Text>("tiles/title")->text, "\u0649\uFEAE\uFEA7\u0623 \u0628\uFE8E\uFECC\uFEDF\u0623")
      << "joined, and from right to left";
}

TEST_F(TitleScreen, ATileWithoutItsGameStopsAndTheBandGoesWhenNobodyIsLeft) {
  Begin();
  phone->pretendedApps = {"harbour", "lighthouse", "farm", "island"};
  // Done after Begin, so the menu is up already and it is the page that has to manage without its
  // files.
  HostAt("nowhere");
  OpenPage();
  EXPECT_EQ(game.FindIfAny("band"), nullptr);
  EXPECT_NE(game.FindIfAny("tile/noInternet"), nullptr);
  EXPECT_FALSE(game.Get<PromotionScreenGameElement>("tile")->IsWorking());
}

TEST_F(TitleScreen, TheBandTellsOfNoGameWhosePictureIsMissing) {
  const std::filesystem::path hosted = game.data / "hosted";
  std::filesystem::copy(std::filesystem::path(Resources::Folder()) / "hosted", hosted,
                        std::filesystem::copy_options::recursive);
  // Takes away just the wide picture. The lighthouse itself remains in the list of games.
  std::filesystem::remove(hosted / "CrossPromo/pictures/lighthouse_wide.png");
  Begin();
  HostAt(hosted);
  OpenPage();
  const auto isMissingOne = [&] { return game.Get<Text>("band/title")->text == "The lighthouse"; };
  // This wait is meant to run out: the title must not name the lighthouse at any time it is looked
  // at.
  EXPECT_FALSE(game.WaitUntil(isMissingOne, 15));
}

TEST_F(TitleScreen, TellsWhatWasSeenWhenTheTitleScreenIsLeft) {
  UseSimulatedKits();
  Begin();
  GoTo(game, "Kitchen");
  GoTo(game, "Garden");
  GoTo(game, "MainMenu");
  const auto log = game.TakeLog();
  const auto isState = [](const std::string& line) { return line.starts_with("Event: cross_promo_state"); };
  // The walk to the garden and the one back to the menu must not report again. One visit gives one
  // line.
  EXPECT_EQ(std::ranges::count_if(log, isState), 1);
  EXPECT_THAT(log,
              Contains(StartsWith(
                  "Event: cross_promo_state corner_banner=visible vertical_banner=visible internet_state=")));
}

TEST_F(TitleScreen, KeepsOnlyThePanelWhenAllGamesAreHere) {
  UseSimulatedKits();
  Begin();
  game.Wait(1);
  phone->pretendedApps = {"harbour", "lighthouse", "farm", "island"};
  // The views are up when the games become installed, and loading the list again makes them choose
  // anew.
  Scenes::Get<CrossPromoCoreBehaviour>()->Tracker().UpdateConfigAsync("games.json", {});
  game.Wait(1);
  for (const char* view : {"stripButton", "badgeButton", "galleryBadge", "panelGame"}) {
    EXPECT_EQ(game.FindIfAny(view), nullptr) << view;
  }
  EXPECT_NE(game.FindIfAny("panelTop"), nullptr);
  GoTo(game, "Kitchen");
  // The panel can still be seen, but without a game in it the state calls it hidden.
  EXPECT_THAT(game.TakeLog(),
              Contains(HasSubstr("cross_promo_state corner_banner=hidden vertical_banner=hidden")));
}

TEST_F(TitleScreen, TheStripIsHiddenWhenTwoWantIt) {
  Begin();
  auto* hidden = Resources::Load<ScriptableHandle>("BannersHide");
  const auto isSeen = [&] { return game.FindIfAny("stripButton") != nullptr; };
  const auto one = hidden->GetHandle();
  EXPECT_TRUE(isSeen());
  {
    const auto another = hidden->GetHandle();
    EXPECT_FALSE(isSeen());
  }
  // The first handle is still held here. A single one neither hides a strip that is shown nor
  // brings back one that is hidden.
  EXPECT_FALSE(isSeen()) << "one alone changes nothing";
}

TEST_F(TitleScreen, TheStripCanGetAnotherLook) {
  Begin();
  BannerSystem* strip = Scenes::Get<CrossPromoHorizontalBannerHandlerBehaviour>()->System();
  // Watches the old view without keeping it alive, and turns false when that view has been
  // destroyed.
  const Ref<BaseBanner> before = strip->Screen();
  strip->SetProvider(Resources::Load<TemplateProvider>("PromotionStrip"));
  // The old view may still be there for a while, so this also waits until the new one has its four
  // games.
  ASSERT_TRUE(WaitUntil([&] { return strip->Screen() && strip->Screen()->ShownGames().size() == 4; }));
  EXPECT_FALSE(before);
  EXPECT_NE(game.FindIfAny("stripButton"), nullptr);
}

TEST_F(TitleScreen, APageGoesWhenAnotherFingerOpensTheDoor) {
  Begin();
  game.Wait(1);
  // The finger on the door lets go first, so the panel is tapped when the menu is already being
  // left. No page may end up in the town.
  game.Press("playButton", 0);
  game.Press("panelTop", 1);
  game.Release(0);
  game.Release(1);
  Arrive(game, "Town");
  EXPECT_EQ(Scenes::Get<PromotionScreen>(), nullptr);
}

TEST_F(TitleScreen, HasEachViewOnceWhenTheGameBeginsAnew) {
  Begin();
  // The page is open during the reload. Afterwards it has to be gone, and the strip must exist
  // once and not twice.
  OpenPage();
  Scenes::Get<ManagerRunner>()->ReloadGame();
  game.Wait(4);
  const std::vector<HorizontalBanner*> all = Scenes::All<HorizontalBanner>();
  EXPECT_EQ(all.size(), 1u);
  EXPECT_EQ(Scenes::Get<PromotionScreen>(), nullptr);
  EXPECT_NE(game.FindIfAny("stripButton"), nullptr);
}

TEST_F(TitleScreen, TheStripLeadsGrownUpsToTheGameThatIsSeen) {
  Begin();
  for (const int off : {1, 0}) {
    LetGrownUpOpen("stripButton", off);
    // With off at 1 the answer is wrong and nothing is opened. With 0 it is right and there is an
    // address.
    EXPECT_EQ(phone->opened.empty(), off);
  }
  EXPECT_THAT(phone->opened, ElementsAre("https://example.org/games/lighthouse?from=horizontalbanner"));
  EXPECT_THAT(game.TakeLog(),
              Contains("Event: click target_game=lighthouse placement=horizontalbanner ab=-1"));
}

TEST_F(TitleScreen, ASignInTheStreetLeadsGrownUpsToItsGame) {
  Begin();
  GoTo(game, "Town");
  // The street is wider than the screen, so the sign has to be brought into view before it can be
  // tapped.
  game.Look("harbourSign");
  LetGrownUpOpen("harbourSign/toStore");
  EXPECT_THAT(phone->opened, ElementsAre("https://example.org/games/harbour?from=sign"));
}

TEST_F(TitleScreen, ANewGameKnowsWhoHasRecommendedIt) {
  Begin();
  game.Wait(6);  // the harbour
  LetGrownUpOpen("stripButton");
  ASSERT_THAT(phone->opened, ElementsAre(HasSubstr("harbour")));
  const FileService town(Device::Get().files);
  // Starts the harbour as a game of its own and waits for either of the two messages, so a start
  // without a recommendation ends the wait as well.
  const auto sender = [this] {
    game.StartAnother("harbour");
    Begin("harbour");
    std::string told;
    const auto isTold = [&] {
      for (const std::string& line : game.TakeLog()) {
        // Kept outside the condition, because the line may be missing from the log when the
        // condition is asked again.
        if (line.starts_with("This app installed from ") || line == "Null track entry ") told = line;
      }
      return !told.empty();
    };
    WaitUntil(isTold);
    return told;
  };
  EXPECT_EQ(sender(), "This app installed from town");
  EXPECT_EQ(sender(), "Null track entry ") << "it is told once";
  // Written before the clock is moved on, so the entry has aged when the harbour starts and is no
  // longer believed.
  AddInstallTrackEntry({"harbour", {"strip"}});
  game.clock.Set(1.1);
  EXPECT_EQ(sender(), "Null track entry ") << "somebody else may have recommended it since";
  // Now the harbour is running, so its strip recommends the town.
  EXPECT_THAT(Seen("horizontalbanner"), HasSubstr("t:-1"));
}

}  // namespace
