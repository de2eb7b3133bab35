/*
 * Checks that gifts a player has earned turn up at home. The tests write to the save data or claim
 * a bag, leave the bedroom and come back so that it opens with the new state, and then read
 * scales, sockets and the order of children. The last test works the other way round: it collects
 * the toys that albums and bags can give, then visits the room of each and looks for a place that
 * matches.
 */
#include <gmock/gmock.h>

#include "framework/interaction/Socket.h"
#include "framework/rooms/SaveManager.h"
#include "game/albums/books/AlbumController.h"
#include "game/progress/rewards/NewFeaturesManager.h"
#include "game/wheels/gifts/SceneGiftHolders.h"
#include "tests/Visits.h"
#include "town/components/Scrollable.h"

using testing::ElementsAre;

namespace {

// The bedroom of the sample town, where gifts turn up.
class GiftsTest : public VisitTest {
 protected:
  GiftsTest() : VisitTest("Bedroom") {}

  // Returns a reference, so what a test assigns goes straight into the save data; the tests then
  // call ComeBack to see its effect.
  static auto& Record() { return Find<SaveManager>()->freemiumFeatureJsonData; }
  void ComeBack() {
    GoTo(game, "Playroom");
    GoTo(game, "Bedroom");
  }
  float Size(const char* place) const { return game.Find(place)->transform->LocalScale().x; }
  std::vector<std::string> Mannequins() const {
    std::vector<std::string> names;
    for (const Transform* child : game.Find("dressRow")->transform->Children()) {
      names.push_back(child->object->name);
    }
    return names;
  }
};

TEST_F(GiftsTest, GiftsGrowOneAfterTheOtherOnceTheyAreEarned) {
  game.Wait(2);
  EXPECT_EQ(Size("musicPlace"), 0);
  EXPECT_EQ(Size("lampPlace"), 0);
  Record().unlockedPageRewardIndexes = {0};
  ComeBack();
  // After 0.6 seconds the first place has its full size and the second is still at exactly 0,
  // which shows that they grow in turn and not together.
  game.Wait(0.6f);
  EXPECT_EQ(Size("musicPlace"), 1);
  EXPECT_EQ(Size("lampPlace"), 0);
  game.Wait(1);
  EXPECT_EQ(Size("lampPlace"), 1);
  EXPECT_EQ(Size("moonPlace"), 0) << "it comes from a bag";

  game.Look("pageShelf");
  game.Carry("musicBox", {16, 1.5f});
  auto* place = game.Get<Socket>("musicPlace");
  EXPECT_TRUE(place->IsEnabled()) << "it can still be put back";
  EXPECT_EQ(place->Count(), 0);
  ComeBack();
  // Looked up again, because the pointer in place was fetched before the room was left.
  EXPECT_FALSE(game.Get<Socket>("musicPlace")->IsEnabled());
  EXPECT_EQ(game.Get<Socket>("lampPlace")->Count(), 1);
}

TEST_F(GiftsTest, BagsThatAreClaimedFillTheOtherShelf) {
  Find<NewFeaturesManager>()->ClaimBag(0);
  ComeBack();
  game.Wait(1);
  EXPECT_EQ(Size("moonPlace"), 1);
  EXPECT_EQ(Size("rocketPlace"), 0);
}

TEST_F(GiftsTest, NewMannequinsComeOnceAndStandFirst) {
  Record().unlockedPageRewardIndexes = {1};
  ComeBack();
  EXPECT_THAT(Mannequins(), ElementsAre("pageMannequin", "firstMannequin"));
  Record().albumCompletionState = {3, 3};
  ComeBack();
  EXPECT_THAT(Mannequins(), ElementsAre("albumMannequin", "pageMannequin", "firstMannequin"));
  // A return with nothing newly earned must not add a mannequin a second time.
  ComeBack();
  EXPECT_THAT(Mannequins(), ElementsAre("albumMannequin", "pageMannequin", "firstMannequin"));
  game.Look("dressRow");
  EXPECT_EQ(game.Find("dressRow/firstMannequin")->transform->LocalPosition().x, 4.6f);
}

TEST_F(GiftsTest, ASaveFromBeforeSomeMannequinsKnowsThemAsNew) {
  auto* holder = Scenes::Get<ScenePageGiftMannequinHolder>();
  // Two mannequins are earned but the list has one entry. That entry marks the page mannequin as
  // received, so it does not come; the album mannequin lies beyond the end of the list and counts
  // as new.
  holder->giftsAlreadyReceived = {true};
  Record().unlockedPageRewardIndexes = {1};
  Record().albumCompletionState = {3, 3};
  ComeBack();
  EXPECT_THAT(Mannequins(), ElementsAre("albumMannequin", "firstMannequin"));
}

// One without a place would be celebrated, and never arrive.
TEST_F(GiftsTest, EachToyHasAPlaceAtHome) {
  std::vector<std::pair<const OrvelPassRewardData*, int>> toys;  // with the page that gives it
  const auto add = [&](const OrvelPassRewardData* prize, int page) {
    if (prize && prize->IsToy()) toys.emplace_back(prize, page);
  };
  for (SceneObject* root : Resources::ReadScene("AlbumRoomScenery")) {
    for (const AlbumController* album : root->AllBelow<AlbumController>(Inactive::Include)) {
      for (int i = 0; i < std::ssize(album->pages); ++i) {
        // Pages are numbered across albums: with an albumPageOffset of 6, the page at index 2 is
        // number 8.
        for (const auto& prize : album->pages[i]->rewards) add(prize, album->albumPageOffset + i);
      }
    }
    DestroyNow(root);
  }
  constexpr int kBag = -1;
  for (const auto& bag : Find<NewFeaturesManager>()->giftStoreRewardData->Rewards) add(bag.Reward, kBag);
  // Without this, the loop below would pass even if no toys had been found.
  EXPECT_GT(toys.size(), 3u);

  for (const auto& [toy, page] : toys) {
    GoTo(game, toy->WhereToTry()->name);
    const Scene* home = PlayedRoom()->SaveScene();
    bool isThere = false;
    for (const auto* place : home->All<SceneGiftShopHolder>())
      isThere |= page == kBag && place->reward == toy;
    for (const auto* place : home->All<ScenePageGiftHolder>()) isThere |= place->rewardIndex == page;
    for (const auto* places : home->All<ScenePageGiftMannequinHolder>()) {
      // One holder serves several pages, so the page may be anywhere in its list. Toys from bags
      // are kept out of this comparison.
      isThere |= page != kBag && std::ranges::count(places->rewardIndexes, page) > 0;
    }
    EXPECT_TRUE(isThere) << toy->name;
  }
}

}  // namespace
