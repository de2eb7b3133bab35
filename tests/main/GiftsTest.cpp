#include <gmock/gmock.h>
#include <sys/inotify.h>
#include <unistd.h>

#include <filesystem>

#include "engine/device/Settings.h"
#include "engine/scenes/Resources.h"
#include "framework/rooms/SaveManager.h"
#include "tests/Visits.h"
#include "town/gifts/DailyGift.h"
#include "town/gifts/DailyGiftManager.h"
#include "town/gifts/Skin.h"
#include "town/gifts/SkinsManager.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// The playroom is the one with presents.
struct GiftsTest : testing::Test {
  GiftsTest() {
    Settings::SetInt("passTutorial", 1);  // the child knows the pass: no hand keeps presents away
    Enter(game, "Playroom");
  }

  // Seconds until a window offers the present, or -1.
  int WindowAfter(int mostSeconds) {
    for (int second = 0; second <= mostSeconds; ++second, game.Wait(1)) {
      if (IsOpen()) return second;
    }
    return -1;
  }
  static bool IsOpen() { return Scenes::FindObject("giftWindow(Clone)"); }
  void Take() {
    game.Wait(2.1f);
    game.Tap("collectButton");
    game.Wait(6);
  }
  static std::string Look(const char* thing) {
    return std::string(Scenes::FindObject(thing)->Get<SpriteRenderer>()->sprite->Name());
  }

  TestGame game{{.content = "content"}};
};

TEST_F(GiftsTest, ThePresentComesWhereAndWhenAChildCanTakeIt) {
  game.Wait(60);
  GoTo(game, "Kitchen");
  EXPECT_EQ(WindowAfter(100), -1) << "no presents here";
  GoTo(game, "Playroom");
  {
    const auto peace = ManagerRunner::FindManagerRunner()->DoNotInterrupt.GetHandle();
    EXPECT_EQ(WindowAfter(100), -1) << "somebody wants peace";
  }
  EXPECT_THAT(WindowAfter(100), testing::AllOf(testing::Ge(50), testing::Le(61)));

  // Whoever goes away meanwhile is asked again.
  game.Pause();
  EXPECT_FALSE(IsOpen());
  game.Resume();
  EXPECT_THAT(WindowAfter(10), testing::Ge(2));
  Take();
  EXPECT_EQ(Find<DailyGiftManager>()->GiftIndex(), 0);
  EXPECT_EQ(WindowAfter(200), -1) << "one a day";

  // The day ends at midnight UTC.
  game.clock.Advance(86400);
  EXPECT_THAT(WindowAfter(10), testing::Ge(2));
  const Transform* trumpet = game.Find("trumpet")->transform;
  EXPECT_EQ(trumpet->LocalScale().x, 0);
  Take();
  EXPECT_EQ(trumpet->LocalScale().x, 1) << "it has grown out of nothing";
  for (int day = 2; day < 7; ++day) {
    game.clock.Advance(3 * 86400.0);  // nothing is lost by staying away
    GoTo(game, "Kitchen");
    GoTo(game, "Playroom");
    ASSERT_GE(WindowAfter(10), 0) << day;
    Take();
    ASSERT_EQ(Find<DailyGiftManager>()->GiftIndex(), day);
  }
  game.clock.Advance(86400);
  EXPECT_EQ(WindowAfter(200), -1) << "there are seven";
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST_F(GiftsTest, AWrongDateKeepsNoPresentAwayForLong) {
  constexpr double kYears = 10 * 365 * 24;
  ASSERT_GE(WindowAfter(200), 0);
  Take();
  game.clock.Set(kYears);
  ASSERT_GE(WindowAfter(10), 0);
  Take();
  game.clock.Set(-kYears);
  ASSERT_GE(WindowAfter(10), 0) << "or none would come for ten years";
  Take();
  game.clock.Set(24);
  ASSERT_GE(WindowAfter(10), 0);
  Take();
  for (const double hours : {-24, 24, -24}) {
    game.clock.Set(hours);
    EXPECT_EQ(WindowAfter(20), -1) << "setting the clock to and fro brings nothing";
  }
}

TEST_F(GiftsTest, AMissingLookStaysDue) {
  std::vector<SkinData>& looks = Find<SkinsManager>()->data->skins;
  std::vector<SkinData> lost;
  auto* gifts = Find<DailyGiftManager>();
  std::swap(gifts->data->dailyGifts[0], gifts->data->dailyGifts[3]);  // stars for the rug
  std::swap(looks, lost);
  ASSERT_GE(WindowAfter(200), 0);
  Take();
  EXPECT_EQ(gifts->GiftIndex(), -1);
  EXPECT_THAT(game.Errors(), ElementsAre(testing::HasSubstr("no look")));

  std::swap(looks, lost);
  GoTo(game, "Kitchen");
  GoTo(game, "Playroom");
  ASSERT_GE(WindowAfter(200), 0);
  Take();
  EXPECT_EQ(gifts->GiftIndex(), 0);
}

// Other games of the family may know looks that this one does not have.
TEST_F(GiftsTest, APresentIsFoundInWhatStandsAroundIt) {
  DailyGiftManagerData& data = *Find<DailyGiftManager>()->data;
  DailyGiftBase* box = data.GetDailyGiftBase(0);
  const auto* drum = SceneObject::Create("small drum", box->transform)->Add<DailyGiftDraggable>();
  EXPECT_EQ(data.GetDailyGiftBase(0), box);
  data.dailyGifts[3].failSafeName = "small drum";
  EXPECT_EQ(data.GetDailyGiftBase(0), drum);
}

TEST_F(GiftsTest, LooksAreSharedWithOtherGames) {
  auto* saves = Find<SaveManager>();
  saves->AddSkin("rug", "RUG_OF_ANOTHER_GAME");
  saves->AddSkin("rug", "RUG_FLOWERS");
  saves->SelectSkin("rug", "RUG_FLOWERS");
  GoTo(game, "Kitchen");
  GoTo(game, "Playroom");
  EXPECT_EQ(Look("rug"), "rug_flowers");
  game.Get<Skin>("rug")->Show(Resources::Load<SkinTag>("RUG"));
  EXPECT_EQ(Look("rug"), "rug");
  game.Restart();
  Enter(game, "Playroom");
  EXPECT_EQ(Look("rug"), "rug");
  EXPECT_THAT(Find<SaveManager>()->GetSkinState("rug")->skinTags,
              ElementsAre("RUG", "RUG_OF_ANOTHER_GAME", "RUG_FLOWERS"));
}

TEST_F(GiftsTest, AChildChoosesAmongLooks) {
  Find<SaveManager>()->AddSkin("rug", "RUG_STARS");
  GoTo(game, "Kitchen");
  GoTo(game, "Playroom");
  game.Wait(0.5f);
  for (const char* button : {"looksButton", "rug/brush", "nextLook", "applyLook"}) {
    game.Tap(button);
    game.Wait(0.5f);
  }
  EXPECT_EQ(Look("rug"), "rug_stars");
  GoTo(game, "Kitchen");
  GoTo(game, "Playroom");
  EXPECT_EQ(Look("rug"), "rug_stars");
}

TEST_F(GiftsTest, TrucksBringLooksToTheirRoom) {
  GoTo(game, "Town");
  auto* saves = Find<SaveManager>();
  saves->BuySkin({"TOYBOX_SEA", "Playroom", "town"});
  saves->BuySkin({"NOBODY_HAS_IT", "Playroom", "town"});
  auto* skins = Find<SkinsManager>();
  const Ref<Sprite> icon = skins->data->GetSkin("TOYBOX_SEA")->previewIcon;
  skins->GoToRoomAndCollectSkins({"", "Playroom", nullptr, {icon}, LoadType::Bought});
  game.Wait(8);
  ASSERT_EQ(PlayedRoom()->name, "Playroom");
  EXPECT_TRUE(saves->IsSkinDelivered("TOYBOX_SEA"));
  EXPECT_EQ(game.Get<Skin>("toybox")->SkinsReceived().size(), 2u);

  for (SkinData& look : skins->data->skins) {
    if (look.skinTag->name == "RUG_STARS") look.gameBundleID = "harbour";
  }
  skins->GoToRoomAndCollectSkins({"harbour", "Playroom", nullptr, {icon}, LoadType::Gifts});
  EXPECT_FALSE(saves->ReceivedSkinsFromGame("harbour"));
  game.Wait(6);
  EXPECT_TRUE(saves->ReceivedSkinsFromGame("harbour") && saves->IsSkinDelivered("RUG_STARS"));
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST_F(GiftsTest, WhatOlderVersionsKeptIsTakenOverOnce) {
  Settings::SetInt("dailygiftindex", 2);
  Settings::SetText("skinreceived", R"({"version": 1, "data": [{"key": "sofa", "indexes": [0, 1, 1, 99]}]})");
  Settings::SetText("skintruckcollected", "harbour,lighthouse");
  game.Restart();
  Enter(game, "Playroom");
  EXPECT_EQ(Find<DailyGiftManager>()->GiftIndex(), 2);
  const auto* saves = Find<SaveManager>();
  EXPECT_THAT(saves->GetSkinState("sofa")->skinTags, ElementsAre("RUG", "RUG_STARS"));
  EXPECT_TRUE(saves->ReceivedSkinsFromGame("harbour") && saves->ReceivedSkinsFromGame("lighthouse"));
  EXPECT_FALSE(Settings::Has("dailygiftindex") || Settings::Has("skinreceived"));
}

TEST_F(GiftsTest, TheBookGetsAPictureADay) {
  const auto pictures = [] { return Settings::GetInt("gift_town", -1) + 1; };
  const auto comeBack = [&] {
    game.Pause();
    game.Resume();
    game.Wait(6);
  };
  GoTo(game, "FruitGame");
  comeBack();
  game.Wait(90);
  EXPECT_EQ(pictures(), 0) << "it would fly behind the game";
  GoTo(game, "Playroom");
  game.Wait(10);
  EXPECT_EQ(pictures(), 1);
  comeBack();
  game.Restart();
  Enter(game, "Playroom");
  game.Wait(20);
  EXPECT_EQ(pictures(), 1);
  game.clock.Advance(86400);
  comeBack();
  EXPECT_EQ(pictures(), 2);
  Settings::SetText("gifttimer", "31/12/2031");
  comeBack();
  EXPECT_EQ(pictures(), 3) << "that is no date";
  Settings::SetText("gifttimer", "2031-12-31");
  comeBack();
  EXPECT_EQ(pictures(), 4) << "the clock was wrong";
  game.clock.Advance(86400);
  {
    const auto peace = ManagerRunner::FindManagerRunner()->DoNotInterrupt.GetHandle();
    comeBack();
    EXPECT_EQ(pictures(), 4);
  }
  game.Wait(6);
  EXPECT_EQ(pictures(), 5);
  EXPECT_THAT(game.Errors(), IsEmpty());
}

// Counts how often a file of the save is written.
class Writes {
 public:
  Writes(const std::filesystem::path& data, std::string name) : _name(std::move(name)) {
    for (const auto& entry : std::filesystem::recursive_directory_iterator(data)) {
      if (entry.path().filename() != _name) continue;
      inotify_add_watch(_watch, entry.path().parent_path().c_str(), IN_MOVED_TO);
    }
  }
  ~Writes() { close(_watch); }
  int SinceLast() const {
    int count = 0;
    alignas(inotify_event) char events[65536];
    for (ssize_t size; (size = read(_watch, events, sizeof events)) > 0;) {
      for (const char* at = events; at < events + size;) {
        const auto* event = reinterpret_cast<const inotify_event*>(at);
        count += _name == event->name;
        at += sizeof *event + event->len;
      }
    }
    return count;
  }

 private:
  const int _watch = inotify_init1(IN_NONBLOCK);
  const std::string _name;
};

TEST_F(GiftsTest, AHundredLooksAreWrittenTogether) {
  GoTo(game, "Kitchen");
  GoTo(game, "Playroom");
  const Writes writes(game.data, "CommonSave.json");
  GoTo(game, "Kitchen");
  GoTo(game, "Playroom");
  const int usual = writes.SinceLast();
  EXPECT_GT(usual, 0);
  for (int i = 0; i < 100; ++i) {
    auto* thing =
        SceneObject::Create("thing" + std::to_string(i), game.Find("floor")->transform)->Add<Skin>();
    thing->skinTags = {Resources::Load<SkinTag>("RUG")};
  }
  game.Wait(1);
  EXPECT_EQ(writes.SinceLast(), 1);
  GoTo(game, "Kitchen");
  GoTo(game, "Playroom");
  game.Wait(1);
  EXPECT_LE(writes.SinceLast(), usual + 1);
  EXPECT_EQ(Find<SaveManager>()->GetSkinState("thing99")->skinTags.size(), 1u);
}

}  // namespace
