/*
 * Tests how cards are drawn and placed, how packs are kept, and how the lists in the saved record
 * are read and extended. The fixture makes its own content: two albums on a shelf, and cards that
 * AddCard sorts in one by one, from which Draw then takes a pack. Many checks read the record
 * itself, since it holds bare identifiers, indexes and numbers of states, whose meaning has to
 * last from one run to the next.
 */
#include "game/progress/rewards/OrvelPassRewards.h"
#include "tests/game/progress/Player.h"

using testing::ElementsAre;
using testing::IsEmpty;
using testing::UnorderedElementsAre;

namespace {

using Rarity = AlbumElement::RarityType;
using States = AlbumData::AlbumStates;

// Two albums, of which the first one is open.
class CollectionTest : public Player {
 protected:
  CollectionTest() {
    albums = MakeAsset<AlbumDataHolder>();
    for (int i = 0; i < 2; ++i) {
      auto* album = MakeAsset<AlbumData>();
      album->albumStates = i == 0 ? States::ACVTIVE : States::INACTIVE;
      album->albumIdentifier = MakeAsset<AlbumIdentifier>();
      albums->albumDatas.push_back(album);
    }
    SceneObject::Create("shelf")->Add<Shelf>()->albums = albums;
  }
  // Each card comes in a holder of its own and is sorted in at once, so a test can add cards
  // between draws. Identifiers should not be 0, because Draw uses that for no card.
  CardElementData* AddCard(int identifier, Rarity rarity, int album = 0) {
    auto* card = MakeAsset<CardElementData>("card " + std::to_string(identifier));
    card->identifier = identifier;
    card->cardInfoData = MakeAsset<CardInfoData>();
    card->cardInfoData->Rarity = rarity;
    card->cardInfoData->starCount = 7;
    card->albumIdentifier = albums->albumDatas[album]->albumIdentifier;
    auto* holder = MakeAsset<CardElementsHolder>();
    holder->cardElementDatas = {card};
    features->cards.SortCards(holder, card->albumIdentifier);
    return card;
  }
  // Identifiers of cards that were drawn for one pack.
  std::vector<int> Draw(Rarity rarity, int count) {
    std::vector<int> drawn;
    for (int i = 0; i < count; ++i) {
      // The flag is true for the first card alone and begins a new pack; within a pack, cards do
      // not repeat as long as others of the rarity are left.
      const CardElementData* card = features->cards.GetRandomCardByRarity(rarity, i == 0).card;
      drawn.push_back(card ? card->identifier : 0);
    }
    return drawn;
  }

  AlbumDataHolder* albums;
};

TEST_F(CollectionTest, PacksHoldCardsOfTheOpenAlbum) {
  EXPECT_THAT(Draw(Rarity::COMMON, 1), ElementsAre(0)) << "there is none";
  for (const int common : {1, 2, 3}) AddCard(common, Rarity::COMMON);
  AddCard(4, Rarity::RARE);
  AddCard(10, Rarity::COMMON, 1);
  // One pack could be right by luck: if repeats were allowed, three even draws from three cards
  // would differ in 6 of 27 cases. Five packs in a row bring that down to about 1 in 1800.
  for (int pack = 0; pack < 5; ++pack) {
    EXPECT_THAT(Draw(Rarity::COMMON, 3), UnorderedElementsAre(1, 2, 3));
  }
  EXPECT_THAT(Draw(Rarity::RARE, 2), ElementsAre(4, 4)) << "rather twice than never";
  EXPECT_NE(Draw(Rarity::ULTRA_RARE, 1).front(), 0) << "of any rarity";
  features->cards.SetAlbumState(albums, 0, States::CLAIMED);
  EXPECT_THAT(Draw(Rarity::COMMON, 1), ElementsAre(10)) << "without an open album the last one counts";
}

TEST_F(CollectionTest, StickersAreNewOnceAndPlacedOnce) {
  CardElementData *car = AddCard(1, Rarity::COMMON), *tree = AddCard(2, Rarity::COMMON);
  std::vector<CardElementData*> placed;
  features->cards.OnStickerPlaced += {features, [&](CardElementData* card) { placed.push_back(card); }};
  // Getting a card makes it known, so the second call reports a duplicate although the car has not
  // been placed. It still appears only once among the unused cards below.
  EXPECT_FALSE(features->cards.GetExactCard(car, true).isDuplicate);
  EXPECT_TRUE(features->cards.GetExactCard(car, false).isDuplicate);
  features->cards.AddDuplicateToCurrency(car);
  EXPECT_EQ(money->GetStars(), 7);
  EXPECT_THAT(features->cards.GetUnUsedCards(), ElementsAre(car));
  features->cards.CardUsed(car);
  // A purchase places the card without its having been drawn first, and makes it known as well.
  features->cards.CardBought(tree);
  // This draw is a duplicate and so adds nothing to the unused cards, which are empty two lines
  // on.
  EXPECT_TRUE(features->cards.GetExactCard(tree, true).isDuplicate);
  EXPECT_THAT(placed, ElementsAre(car, tree));
  EXPECT_THAT(features->cards.GetUnUsedCards(), IsEmpty());
  Restart();
  // Identifiers in the order of placing, read again after the game was killed.
  EXPECT_THAT(Record().placedCardIndexes, ElementsAre(1, 2));
  EXPECT_EQ(money->GetStars(), 7);
}

TEST_F(CollectionTest, ContentMayBeWrong) {
  AddCard(1, Rarity::COMMON);
  AddCard(1, Rarity::RARE);
  CardElementData* plain = AddCard(2, Rarity::NONE);
  // Card 2 has no rarity and does not come up even when NONE is asked for, which leaves only
  // identifier 1.
  EXPECT_THAT(Draw(Rarity::NONE, 3), ElementsAre(1, 1, 1));
  // Three calls, but two errors: the card was not among the unused ones, so CardUsed complains;
  // one purchase goes through and the other finds it placed already. The first two errors in the
  // list come from the cards' data.
  features->cards.CardUsed(plain);
  features->cards.CardBought(plain);
  features->cards.CardBought(plain);
  expectedErrors = {"card card 1 and card card 1 have the same Identifier", "Please set the rarity of card 2",
                    "Card should be in unUsedCards, but it's not card 2",
                    "Card is already in used list card 2"};
}

TEST_F(CollectionTest, PacksStayInTheirOrder) {
  features->packInfoTypes = MakeAsset<PackInfoTypes>();
  auto *common = MakeAsset<PackInfoData>("common"), *rare = MakeAsset<PackInfoData>("rare");
  features->packInfoTypes->packInfoDatas = {common, rare};
  // Index 7 is beyond the two kinds set above. It is passed over when packs are listed but has to
  // stay in the record, where the last check finds it.
  Record().savedPackTypeIndexes = {7, 0};  // a kind that a newer game has
  auto* prize = MakeAsset<OrvelPassPackRewardData>();
  // The stored 0 is one common pack, the prize adds one more, the count of 0 adds none and the
  // last entry two rare ones. That makes the four packs listed below.
  prize->packRewards = {{common, 1}, {common, 0}, {rare, 2}};
  prize->Claim();
  EXPECT_THAT(features->GetSavedPackInfoDatas(), ElementsAre(common, common, rare, rare));
  EXPECT_TRUE(features->TakePack(rare) && features->TakePack(rare));
  EXPECT_FALSE(features->TakePack(rare));
  EXPECT_THAT(Record().savedPackTypeIndexes, ElementsAre(7, 0, 0));
}

// Lists in the record may be older or newer than the game.
TEST_F(CollectionTest, WhatIsNotNotedYetIsAsItBegan) {
  using enum RewardState::RewardStates;
  using enum RewardState::RewardAccessibility;
  // Three levels, the first of them REACHED by its content, while the record has no entry yet.
  // What is not recorded is answered from the content, and its access depends on the track: open
  // on the common one, locked on the VIP one.
  OrvelPassRewardDataHolder* prizes = MakeAsset<OrvelPassRewardDataHolder>();
  prizes->Rewards.resize(3);
  prizes->Rewards[0].RewardState = REACHED;
  const PassTrack common{prizes, false}, vip{prizes, true};
  EXPECT_EQ(features->Level(common, 1).RewardAccessState, UNLOCKED);
  EXPECT_EQ(features->Level(vip, 1).RewardAccessState, LOCKED);
  auto level = features->Level(common, 1);
  level.RewardState = CLAIMED;
  // Writing level 1 into an empty list has to fill level 0 first, from the content: REACHED is
  // stored as 1 and CLAIMED as 2. Level 2 gets no entry.
  features->SetLevel(common, 1, level);
  EXPECT_THAT(Record().orvelPassCommonRewardsState, ElementsAre(1, 2));
  EXPECT_THAT(Record().orvelPassCommonRewardsAccessState, ElementsAre(1, 1));
  EXPECT_EQ(features->Level(vip, 1).RewardState, UNREACHED);

  // The record knows album 0 only, so album 1 is answered from its own data. Setting it adds a
  // second entry: CLAIMED is stored as 3, ACVTIVE as 1.
  Record().albumCompletionState = {int(States::CLAIMED)};
  EXPECT_EQ(features->cards.AlbumState(albums, 1), States::INACTIVE);
  features->cards.SetAlbumState(albums, 1, States::ACVTIVE);
  EXPECT_THAT(Record().albumCompletionState, ElementsAre(3, 1));

  features->giftStoreRewardData = MakeAsset<GiftRewardDataHolder>();
  features->giftStoreRewardData->Rewards.resize(3);
  // Claimed by the content and not by the record, so claiming bag 1 must carry this over into
  // entry 0 as true.
  features->giftStoreRewardData->Rewards[0].isClaimed = true;
  features->ClaimBag(1);
  EXPECT_THAT(Record().giftStoreRewards, ElementsAre(true, true));
  EXPECT_FALSE(features->IsBagClaimed(2));

  // The question itself changes the state: the first call answers no and notes the page, so the
  // same call answers yes afterwards. The order of these lines matters.
  EXPECT_FALSE(features->cards.IsPageClaimed(4));
  EXPECT_TRUE(features->cards.IsPageClaimed(4) && features->cards.AreRewardsUnlocked(4));

  money->AddDiamonds(500);
  // Clears the diamonds and the levels of the pass, but not the rewards of album pages, as the
  // record shows after the restart.
  features->ResetPassProgress();
  Restart();
  EXPECT_EQ(money->GetDiamonds(), 0);
  EXPECT_THAT(Record().orvelPassCommonRewardsState, IsEmpty());
  EXPECT_THAT(Record().unlockedPageRewardIndexes, ElementsAre(4));
}

}  // namespace
