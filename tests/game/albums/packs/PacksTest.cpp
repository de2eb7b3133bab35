#include "engine/device/Settings.h"
#include "engine/scenes/Resources.h"
#include "game/albums/packs/FixedCards.h"
#include "game/albums/packs/PackOpenButton.h"
#include "game/albums/packs/PackOpenController.h"
#include "game/progress/rewards/FreeSpins.h"
#include "tests/game/albums/AlbumGame.h"
#include "tests/support/Devices.h"

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;
using testing::UnorderedElementsAre;
using Rarity = AlbumElement::RarityType;

namespace {

// Kinds by their numbers: 0 common, 1 rare and 2 golden.
class PacksTest : public AlbumGame {
 protected:
  static std::vector<int>& Packs() { return Record().savedPackTypeIndexes; }
  static void ForgetFirstPack() { Settings::SetInt(kFixedCardsLeft, 0); }
  static PackInfoData* Kind(int number) { return Features()->packInfoTypes->packInfoDatas[number]; }
  void Open() {
    game.Tap("openButton");
    game.Wait(2.5f);
  }
  void FlipAll() {
    for (const char* card : {"card/flip", "card#2/flip", "card#3/flip"}) game.Tap(card);
    game.Wait(1.5f);
  }
};

TEST_F(PacksTest, TheFirstPackIsTheSameForEverybody) {
  OpenPacks();
  EXPECT_THAT(Packs(), ElementsAre(0));
  Open();
  EXPECT_THAT(Packs(), IsEmpty());
  EXPECT_THAT(Record().unUsedCardIndexes, ElementsAre(1, 2, 3));
  EXPECT_FALSE(IsSeen("bookButton"));
  game.Restart(TestGame::Ending::Killed);  // before they are turned
  Enter(game, "Town");
  OpenPacks();
  EXPECT_THAT(Packs(), IsEmpty());
  EXPECT_THAT(Record().unUsedCardIndexes, ElementsAre(1, 2, 3));
  EXPECT_TRUE(IsSeen("bookButton"));
  EXPECT_FALSE(IsSeen("openButton"));
}

TEST_F(PacksTest, TheLastOneIsOpenedFirst) {
  ForgetFirstPack();
  Packs() = {0, 1, 0, 2};
  Features()->FirstPack = Kind(1);
  OpenPacks();
  EXPECT_THAT(Packs(), ElementsAre(0, 0, 2, 1));
  Open();
  EXPECT_THAT(Packs(), ElementsAre(0, 0, 2));
  Features()->AddPack(Kind(1));  // won in the meantime
  FlipAll();
  Open();
  EXPECT_THAT(Packs(), ElementsAre(0, 0, 2));
}

TEST_F(PacksTest, NoPackIsOpenedBehindTheBackOfWhoLeaves) {
  ForgetFirstPack();
  Packs() = {0, 0};
  OpenPacks();
  Open();
  FlipAll();
  game.Tap("openButton");  // the cards fly away first
  game.Tap("bookButton");
  game.Wait(4);
  EXPECT_THAT(Packs(), ElementsAre(0));
}

TEST_F(PacksTest, OthersAreWorthTheirStars) {
  ForgetFirstPack();
  Packs() = {2};
  Record().placedCardIndexes = AllOfTheFirst();
  Record().unlockedPageRewardIndexes = {0, 1, 2, 3};
  OpenPacks();
  Open();
  int stars = 0;
  for (const CardPlaceHolder* card : Scenes::Get<PackOpenController>()->cardPlaceHolders) {
    EXPECT_TRUE(card->isDuplicate);
    EXPECT_EQ(card->InfoText->text, "Again!");
    stars += std::stoi(card->StarCountText->text);
  }
  EXPECT_GE(stars, 5 + 1 + 1) << "the first card is as rare as the pack";
  EXPECT_EQ(Money()->GetStars(), stars);
  EXPECT_EQ(game.Get<Text>("board/number")->text, "0") << "seen when they arrive";
  FlipAll();
  game.Tap("card/face/send");
  game.Wait(2.5f);
  EXPECT_EQ(game.Get<Text>("board/number")->text, std::to_string(stars));
}

TEST_F(PacksTest, NobodyWaitsForCardsThatAreNotThere) {
  ForgetFirstPack();
  Packs() = {0};
  OpenPacks();
  auto* album = Scenes::Get<AlbumManager>()->albums.front().Get();
  album->cardElementsHolder = MakeAsset<CardElementsHolder>();
  Open();
  EXPECT_EQ(game.Find("card")->transform->LocalScale().x, 0);
  EXPECT_TRUE(IsSeen("bookButton"));
}

TEST_F(PacksTest, ChancesAreWeights) {
  const struct {
    float draw;
    Rarity rarity;
  } cases[] = {{0, Rarity::COMMON}, {54.9f, Rarity::COMMON},     {55, Rarity::RARE},
               {85, Rarity::RARE},  {85.1f, Rarity::ULTRA_RARE}, {100, Rarity::ULTRA_RARE}};
  for (const auto& [draw, rarity] : cases) {
    EXPECT_EQ(PackOpenController::GetRarity(Kind(0), draw), rarity) << draw;
  }
}

// --- the wheel ---

TEST_F(PacksTest, APackThatIsWonIsShown) {
  OpenPacks();
  auto* packs = Scenes::Get<MainStickerAlbumController>();
  EXPECT_EQ(packs->GetRarityPackData(Rarity::NONE), nullptr);
  packs->ShowPackNotification(packs->GetRarityPackData(Rarity::RARE));
  game.Wait(1);
  const SceneObject* card = game.Find("packCard");
  EXPECT_EQ(card->transform->LocalPosition().x, 0);
  EXPECT_EQ(card->Get<NotificationPopup>()->image->sprite, Kind(1)->full);
  game.Wait(2);
  EXPECT_NE(card->transform->LocalPosition().x, 0) << "it leaves by itself";
}

TEST_F(PacksTest, TheWheelWantsSomethingForASpin) {
  OpenPacks();
  OfflineDevice::Use();
  auto* button = game.Get<PackOpenButton>("openButton");
  button->canWatchAdd = true;
  button->onPressed.calls.clear();
  int pressed = 0;
  button->onPressed += {button, [&] { ++pressed; }};
  game.Tap("openButton");
  EXPECT_EQ(pressed, 1) << "everybody begins with a free spin";
  FreeSpins::UseFreeSpin("Sticker");
  Money()->AddHearts(99);
  game.Tap("openButton");
  game.Wait(1.5f);
  EXPECT_EQ(pressed, 1);
  EXPECT_EQ(game.Find("offlineWindow")->transform->LocalScale().x, 1);
  game.Tap("offlineWindow/close");
  game.Wait(1.5f);
  Money()->AddHearts(1);
  game.Tap("openButton");
  EXPECT_EQ(pressed, 2);
}

}  // namespace
