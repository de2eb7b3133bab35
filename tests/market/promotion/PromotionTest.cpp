#include <gmock/gmock.h>
#include <unistd.h>

#include "engine/device/Device.h"
#include "engine/json/Json.h"
#include "engine/objects/Copy.h"
#include "engine/scenes/Resources.h"
#include "framework/files/FileService.h"
#include "framework/files/hosted/DirectoryFileClient.h"
#include "market/promotion/banners/BannerHandlers.h"
#include "market/promotion/banners/CornerBanner.h"
#include "market/promotion/banners/HorizontalBanner.h"
#include "market/promotion/screens/PromotionScreenGameElement.h"
#include "tests/GrownUp.h"
#include "tests/Visits.h"

using namespace CrossPromo;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::MatchesRegex;
using testing::Not;
using testing::StartsWith;

namespace {

// --- documents of a test ---

class Groups : public testing::Test {
 protected:
  Groups() {
    Device::Get().pretendedApps = {"harbour"};
    game.Step(2);
    views = Copy(Resources::Load<SceneObject>("views"));
    for (GroupLoader* view : views->AllBelow<GroupLoader>()) {
      view->Services = {Core(), Scenes::Get<FileInterface::FileClientCore>(), Events()};
    }
    game.Wait(0.5f);
  }
  static CrossPromoCoreBehaviour* Core() { return Scenes::Get<CrossPromoCoreBehaviour>(); }
  static ScriptableCrossPromoEvents* Events() { return Scenes::Get<ScriptableCrossPromoEvents>(); }
  std::string GamesOf(const char* view) const {
    std::string games;
    for (const auto& one : game.Get<GroupLoader>(view)->ShownGames())
      games += one.Info->BundleIdentifier + ' ';
    return games;
  }

  TestGame game{{.content = "tests/market/promotion/content", .scene = "shelf"}};
  SceneObject* views;
};

TEST_F(Groups, ShowTheGamesThatAreNotHere) {
  EXPECT_EQ(GamesOf("new"), "new c b a ");
  EXPECT_EQ(GamesOf("many"), "a b c new ");
  EXPECT_EQ(GamesOf("all"), "a harbour b c new d ") << "but never the one that is played";
  EXPECT_EQ(GamesOf("none") + GamesOf("off") + GamesOf("unknown"), "");
  const auto log = game.TakeLog();
  EXPECT_THAT(log, Contains("Could not get game info! missing"));
  EXPECT_THAT(log, Contains("Won t show off group because its disabled"));
}

TEST_F(Groups, ANewListTakesTheOldOnesPlaceAndLeavesItsGamesToWhoeverHoldsThem) {
  const ResolvedGameInfo held = game.Get<GroupLoader>("many")->ShownGames()[1];
  const auto early = Core()->Tracker().UpdateConfigAsync("town.json", {});
  ASSERT_TRUE(game.WaitUntil([&] { return early.IsOver(); }));
  Core()->Tracker().UpdateConfigAsync("later.json", {});
  game.Wait(0.5f);
  EXPECT_EQ(GamesOf("many"), "d ");
  EXPECT_EQ(held.Info->BundleIdentifier, "b");
  EXPECT_EQ(held.Reference->GameInfoKey, "b");
}

// --- the strip of the sample town ---

class Strip : public testing::Test {
 protected:
  class Phone : public Device {
   public:
    Phone(const std::string& name, const std::filesystem::path& folder) : Device(name) {
      KeepFoldersIn(folder);
    }
    std::vector<std::string> opened;

   private:
    bool Open(const std::string& address) override { return opened.push_back(address), true; }
  };

  void Begin(const std::string& app = "town") {
    auto made = std::make_unique<Phone>(app, game.data);
    phone = made.get();
    Device::Use(std::move(made));
    OpenRoom("MainMenu");
    ASSERT_TRUE(WaitUntil([this] { return game.FindIfAny("stripButton"); }));
    game.Wait(0.1f);
  }
  // Other games answer in a time of their own.
  bool WaitUntil(const std::function<bool()>& condition) {
    for (int i = 0; i < 5000 && !condition(); ++i) {
      game.Step();
      usleep(1000);
    }
    return condition();
  }
  void OpenPage() {
    game.Wait(1);  // the panel unfolds
    game.Tap("panelTop");
    game.Wait(2);
  }
  // Those that were seen at a place, as they are reported.
  std::string Seen(const std::string& place) {
    game.Wait(6.2f);
    const std::string before = "Event: impression game_list=", after = " placement=" + place;
    std::string report;
    for (const std::string& line : game.TakeLog()) {
      if (line.starts_with(before) && line.ends_with(after))
        report = line.substr(before.size(), line.size() - before.size() - after.size());
    }
    return report;
  }

  TestGame game{{.content = "content"}};
  Phone* phone;
};

TEST_F(Strip, ShowsOneGameAfterTheOther) {
  Begin();
  EXPECT_THAT(Seen("horizontalbanner"), MatchesRegex("l:-1;f:[01];i:-1(;h:-1)?"));
  GoTo(game, "Kitchen");
  game.Wait(1);
  EXPECT_EQ(game.FindIfAny("stripButton"), nullptr);
  phone->pretendedApps = {"lighthouse"};
  GoTo(game, "MainMenu");
  game.Wait(1);
  EXPECT_NE(game.FindIfAny("stripButton"), nullptr);
}

TEST_F(Strip, HasABadgeBesideItThatGoesOnWithTheNextGame) {
  Begin();
  EXPECT_THAT(Seen("cornerbanner"), StartsWith("h:-1;l:-1;f:-1"));
  auto* hidden = Resources::Load<Services::ScriptableHandle>("BannersHide");
  {
    const auto one = hidden->GetHandle();
    EXPECT_EQ(game.FindIfAny("badgeButton"), nullptr) << "one alone hides it";
  }
  EXPECT_THAT(Seen("cornerbanner"), MatchesRegex("(i:-1;)?h:-1;l:-1.*")) << "all are reported anew";
}

TEST_F(Strip, TheBadgeLeadsToTheGameThatIsSeenAndNowhereBefore) {
  Begin();
  auto* badge = Scenes::Get<CornerBanner>();
  badge->SetCanShow(false);
  badge->SetCanShow(true);
  badge->_bufferOneButton->onClick();
  game.Step(3);
  EXPECT_EQ(game.FindIfAny("parentalGate(Clone)"), nullptr) << "there is no picture yet";
  game.Wait(0.5f);
  game.Tap("badgeButton");
  game.Step(3);
  AnswerAsGrownUp(game);
  EXPECT_THAT(phone->opened, ElementsAre("https://example.org/games/lighthouse?from=cornerbanner"));
}

TEST_F(Strip, APanelAndAPageReportWhatIsSeenOnThemAndWhere) {
  Begin();
  OpenPage();
  game.Wait(10);
  const auto log = game.TakeLog();
  const std::string all = "Event: impression game_list=h:-1;l:-1;f:-1;i:-1 placement=";
  EXPECT_THAT(log, Contains(all + "verticalbanner.element"));
  EXPECT_THAT(log, Contains(all + "promotionscreen.gridelement"));
  EXPECT_THAT(log, Contains("Event: impression game_list=h:-1;l:-1 placement=promotionscreen.header"));
  for (const char* what : {"tile", "band/card"}) {
    game.Tap(what);
    game.Step(3);
    AnswerAsGrownUp(game);
  }
  EXPECT_THAT(phone->opened, ElementsAre(HasSubstr("harbour?from=promotionscreen.gridelement"),
                                         HasSubstr("?from=promotionscreen.header")));
}

TEST_F(Strip, ThePageSpeaksTheDevicesLanguageAndLeavesOutTheRunningGame) {
  Begin("harbour");
  phone->language = "German";
  OpenPage();
  EXPECT_EQ(game.Get<Text>("tiles/title")->text, "Mehr Spiele");
  EXPECT_EQ(game.Get<Text>("band/title")->text, "The lighthouse");
  EXPECT_EQ(game.FindIfAny("tile#4"), nullptr);
  EXPECT_THAT(game.Errors(), ElementsAre(HasSubstr("You have this game harbour in promotion screen")));
}

TEST_F(Strip, ATileWithoutItsGameStopsAndTheBandGoesWhenNobodyIsLeft) {
  Begin();
  phone->pretendedApps = {"harbour", "lighthouse", "farm", "island"};
  Json::Read(R"({ "_basePath": "nowhere" })",
             *Resources::Load<FileInterface::DirectoryFileClient>("HostedFolder"));
  OpenPage();
  EXPECT_EQ(game.FindIfAny("band"), nullptr);
  EXPECT_NE(game.FindIfAny("tile/noInternet"), nullptr);
  EXPECT_FALSE(game.Get<PromotionScreenGameElement>("tile")->IsWorking());
}

TEST_F(Strip, TellsWhatWasSeenWhenTheTitleScreenIsLeft) {
  Begin();
  GoTo(game, "Kitchen");
  GoTo(game, "Garden");
  GoTo(game, "MainMenu");
  const auto log = game.TakeLog();
  const auto isState = [](const std::string& line) { return line.starts_with("Event: cross_promo_state"); };
  EXPECT_EQ(std::ranges::count_if(log, isState), 1);
  EXPECT_THAT(log,
              Contains(StartsWith(
                  "Event: cross_promo_state corner_banner=visible vertical_banner=visible internet_state=")));
}

TEST_F(Strip, IsHiddenWhenTwoWantIt) {
  Begin();
  auto* hidden = Resources::Load<Services::ScriptableHandle>("BannersHide");
  const auto isSeen = [&] { return game.FindIfAny("stripButton") != nullptr; };
  const auto one = hidden->GetHandle();
  EXPECT_TRUE(isSeen());
  {
    const auto another = hidden->GetHandle();
    EXPECT_FALSE(isSeen());
  }
  EXPECT_FALSE(isSeen()) << "one alone changes nothing";
}

TEST_F(Strip, CanGetAnotherLook) {
  Begin();
  BannerSystem* strip = Scenes::Get<CrossPromoHorizontalBannerHandlerBehaviour>()->System();
  const Ref<BaseBanner> before = strip->Screen();
  strip->SetProvider(Resources::Load<TemplateProvider>("PromotionStrip"));
  ASSERT_TRUE(WaitUntil([&] { return strip->Screen() && strip->Screen()->ShownGames().size() == 4; }));
  EXPECT_FALSE(before);
  EXPECT_NE(game.FindIfAny("stripButton"), nullptr);
}

TEST_F(Strip, IsThereOnceWhenTheGameBeginsAnew) {
  Begin();
  Scenes::Get<ManagerRunner>()->ReloadGame();
  game.Wait(4);
  std::vector<HorizontalBanner*> all;
  Scenes::GetAll(all);
  EXPECT_EQ(all.size(), 1u);
  EXPECT_NE(game.FindIfAny("stripButton"), nullptr);
}

TEST_F(Strip, LeadsGrownUpsToTheGameThatIsSeen) {
  Begin();
  for (const int off : {1, 0}) {
    game.Tap("stripButton");
    game.Step(3);
    AnswerAsGrownUp(game, off);
    EXPECT_EQ(phone->opened.empty(), off);
  }
  EXPECT_THAT(phone->opened, ElementsAre("https://example.org/games/lighthouse?from=horizontalbanner"));
  EXPECT_THAT(game.TakeLog(),
              Contains("Event: click target_game=lighthouse placement=horizontalbanner ab=-1"));
}

TEST_F(Strip, ANewGameKnowsWhoHasRecommendedIt) {
  Begin();
  game.Wait(6);  // the harbour
  game.Tap("stripButton");
  game.Step(3);
  AnswerAsGrownUp(game);
  ASSERT_THAT(phone->opened, ElementsAre(HasSubstr("harbour")));
  const FileInterface::FileService town(Device::Get().files);
  const auto sender = [this] {
    game.StartAnother("harbour");
    Begin("harbour");
    std::string told;
    const auto isTold = [&] {
      for (const std::string& line : game.TakeLog()) {
        if (line.starts_with("This app installed from ") || line == "Null track entry ") told = line;
      }
      return !told.empty();
    };
    WaitUntil(isTold);
    return told;
  };
  EXPECT_EQ(sender(), "This app installed from town");
  EXPECT_EQ(sender(), "Null track entry ") << "it is told once";
  AddInstallTrackEntry({"harbour", {"strip"}});
  game.clock.Set(1.1);
  EXPECT_EQ(sender(), "Null track entry ") << "somebody else may have recommended it since";
  EXPECT_THAT(Seen("horizontalbanner"), HasSubstr("t:-1"));
}

}  // namespace
