#include "game/albums/books/AlbumManager.h"

#include "game/albums/books/CardHolder.h"
#include "game/albums/books/CardPurchase.h"
#include "game/progress/screens/UIScreenController.h"
#include "tests/game/albums/AlbumGame.h"

using testing::ElementsAre;
using testing::IsEmpty;
using States = AlbumData::AlbumStates;

namespace {

class AlbumsTest : public AlbumGame {
 protected:
  static AlbumManager* Albums() { return Scenes::Get<AlbumManager>(); }
  static AlbumController* Album(int index) { return Albums()->albums[index]; }
  static int Spread(int album) { return Album(album)->autoFlip->ControledBook->currentPaper; }
  StickerPlace* Place(const char* name) const {
    return game.Find(name, Inactive::Include)->Get<StickerPlace>();
  }
  // What the slots show, "!" for the one that a finger can take, and "~" for the pale ones that have to wait.
  std::vector<std::string> Slots() const {
    std::vector<std::string> slots;
    for (const auto& slot : Albums()->_cardHolder->cardPlaces) {
      const auto* picture = slot.sticker->Get<Image>();
      if (!picture->IsEnabled()) continue;
      slots.push_back(slot.sticker->cardElementData->name + (picture->isTouchable ? "!" : "") +
                      (picture->Tint().a < 1 ? "~" : ""));
    }
    return slots;
  }
  // The stickers of the first album's second page.
  static std::vector<int> AllOfTheSecondPage() {
    const auto pages = Resources::Load<SceneObject>("townBook")->AllBelow<AlbumPage>(Inactive::Include);
    std::vector<int> all;
    for (const StickerPlace* place : pages[1]->stickerPlaces)
      all.push_back(place->cardElementData->identifier);
    return all;
  }
  void TakeSticker(const char* name) {
    Features()->cards.StickerStartedDragging(Place(name)->cardElementData);
  }
  void LetGo(const char* name) { Features()->cards.StickerStoppedDragging(Place(name)->cardElementData); }
  void Buy(const char* place) {
    game.Tap(place);
    game.Wait(1);
    game.Tap("buyButton");
    game.Wait(1);
  }
};

// --- stickers ---

TEST_F(AlbumsTest, TheOldestOfThoseThatAreSeenCanBeTaken) {
  Record().unUsedCardIndexes = {1, 2, 3, 4, 5};
  OpenAlbums();
  EXPECT_THAT(Slots(), ElementsAre("CatSticker~", "HouseSticker~", "SunSticker!"));
  Albums()->_cardHolder->cardPlaces[0].background->color = Color::kGray.WithAlpha(0.8f);
  game.Press("slot3/sticker");
  game.Wait(1.5f);
  EXPECT_TRUE(Place("sunPlace")->highlightImage->IsEnabled());
  game.Move("sunPlace", 0.3f);
  game.Release();
  game.Wait(1);
  EXPECT_THAT(Slots(), ElementsAre("CatSticker~", "HouseSticker~", "TreeSticker!"));
  EXPECT_EQ(Albums()->_cardHolder->cardPlaces[0].background->color, Color::kGray.WithAlpha(0.8f));
  EXPECT_THAT(Record().placedCardIndexes, ElementsAre(3));
  EXPECT_EQ(Money()->GetFuel(), 30);
}

TEST_F(AlbumsTest, AnywhereElseAStickerGlidesBack) {
  Record().unUsedCardIndexes = {1};
  OpenAlbums();
  const Vector3 home = game.Find("slot1/sticker")->transform->Position();
  game.Press("slot1/sticker");
  game.Wait(1.5f);
  game.Move("housePlace", 0.3f);
  game.Release();
  game.Step(3);
  EXPECT_FALSE(Place("carPlace")->highlightImage->IsEnabled()) << "it glows only while the sticker is held";
  game.Wait(2.5f);
  EXPECT_EQ(game.Find("slot1/sticker")->transform->Position(), home);
  EXPECT_THAT(Slots(), ElementsAre("CarSticker")) << "it rests for a moment";
  game.Wait(1.5f);
  EXPECT_THAT(Slots(), ElementsAre("CarSticker!"));

  game.Press("slot1/sticker");
  game.Move("carPlace", 0.3f);
  game.Pause();  // the finger is lost
  game.Resume();
  game.Wait(5);
  EXPECT_THAT(Slots(), ElementsAre("CarSticker!"));
  EXPECT_THAT(Record().placedCardIndexes, IsEmpty());
}

TEST_F(AlbumsTest, TheLastStickerThatWasTakenTurnsThePages) {
  OpenAlbums();
  TakeSticker("catPlace");
  game.Wait(0.7f);
  LetGo("catPlace");
  TakeSticker("carPlace");
  game.Wait(3);
  EXPECT_EQ(Spread(0), 1);
  int turned = 0;
  Album(0)->autoFlip->ControledBook->OnFlip += {Album(0), [&] { ++turned; }};
  game.Wait(3);
  EXPECT_EQ(turned, 0);
  EXPECT_TRUE(Place("carPlace")->highlightImage->IsEnabled());
  EXPECT_FALSE(Place("catPlace")->highlightImage->IsEnabled());
}

TEST_F(AlbumsTest, AnAlbumMakesWayForAnother) {
  OpenAlbums();
  game.Tap("townAlbum");
  game.Wait(1);
  EXPECT_TRUE(Album(0)->IsOpen());
  TakeSticker("flowerPlace");
  game.Wait(2);
  EXPECT_FALSE(Album(0)->IsOpen());
  EXPECT_TRUE(Album(0)->closeBook->IsActive());
  EXPECT_TRUE(Album(1)->IsOpen());
}

// --- missing ones ---

TEST_F(AlbumsTest, StickersCostStars) {
  OpenAlbums();
  Money()->AddStars(10, true);
  game.Tap("townAlbum");
  game.Wait(1);
  Buy("housePlace");
  EXPECT_EQ(Money()->GetStars(), 0);
  EXPECT_TRUE(Place("housePlace")->hasSticker);
  Buy("carPlace");
  EXPECT_FALSE(Place("carPlace")->hasSticker);
  game.Restart(TestGame::Ending::Killed);
  Enter(game, "Town");
  EXPECT_EQ(Money()->GetStars(), 0);
  EXPECT_THAT(Record().placedCardIndexes, ElementsAre(4));
}

TEST_F(AlbumsTest, AnImpatientFingerClosesAnOfferOnce) {
  OpenAlbums();
  game.Tap("townAlbum");
  game.Wait(1);
  game.Tap("housePlace");
  game.Wait(1);
  for (const char* touched : {"offer/close", "offer/close", "treePlace"}) game.Tap(touched);
  game.Wait(1);
  EXPECT_FALSE(IsSeen("offer/close"));
  for (const char* beside : {"backButton", "offer/shade"}) {
    game.Tap("treePlace");
    game.Wait(1);
    EXPECT_TRUE(IsSeen("offer/close"));
    game.Tap(beside);
    game.Wait(1);
    EXPECT_FALSE(IsSeen("offer/close")) << beside;
  }
}

// --- prizes ---

TEST_F(AlbumsTest, GiftsOfAllShapesAreShownAsLarge) {
  OpenAlbums();
  game.Tap("townAlbum");
  game.Wait(1);
  const auto show = [this](const char* page, const char* button) {
    game.Tap(page);
    game.Wait(1.5f);
    const Vector2 size = game.Get<Image>("pageGiftPopup/row/first")->Rectangle()->Size();
    game.Tap(button);
    game.Wait(1.5f);
    EXPECT_EQ(game.Find("pageGiftPopup")->transform->LocalScale().x, 0) << button;
    return size;
  };
  const Vector2 narrow = show("pageGift#2", "pageGiftPopup/close"), wide = show("pageGift", "backButton");
  EXPECT_LT(narrow.x, narrow.y);
  EXPECT_GT(wide.x, wide.y);
  EXPECT_FLOAT_EQ(wide.x, narrow.y);
}

TEST_F(AlbumsTest, EachPrizeOfAPageLeadsToItsOwnRoom) {
  const std::pair<const char*, const char*> ways[] = {{"firstRow/prize/tryButton", "Bedroom"},
                                                      {"firstRow/prize/tryButton#2", "Playroom"}};
  for (const auto& [button, room] : ways) {
    Record().placedCardIndexes = AllOfTheSecondPage();
    Record().unlockedPageRewardIndexes.clear();
    OpenAlbums();
    game.Wait(5);
    for (int prize = 0; prize < 2; ++prize) {
      game.Tap("prizeCard/ok");
      game.Wait(3);
    }
    game.Tap(button);
    Arrive(game, room);
  }
}

TEST_F(AlbumsTest, WhatIsCompleteIsPaidOnce) {
  Record().placedCardIndexes = AllOfTheFirst();
  OpenAlbums();
  EXPECT_EQ(Album(0)->State(), States::CLAIMED);
  EXPECT_THAT(Record().unlockedPageRewardIndexes, ElementsAre(0, 1, 2, 3));
  game.Wait(5);
  for (int prize = 0; prize < 8; ++prize) {
    game.Tap("prizeCard/ok");
    game.Wait(3);
  }
  EXPECT_EQ(Scenes::Get<UIScreenController>()->currentLoadedPage, 3);
  EXPECT_TRUE(IsSeen("secondRow/prize#2"));
  EXPECT_EQ(Album(1)->State(), States::INACTIVE) << "until the child is back at the albums";
  game.Tap("albumsButton");
  game.Wait(2);
  EXPECT_EQ(Album(1)->State(), States::ACVTIVE);
  const std::size_t packs = Record().savedPackTypeIndexes.size();
  game.Restart();
  Enter(game, "Town");
  OpenAlbums();
  game.Wait(5);
  EXPECT_EQ(Record().savedPackTypeIndexes.size(), packs);
  EXPECT_FALSE(IsSeen("gardenAlbum/lock"));
  EXPECT_EQ(Scenes::Get<UIScreenController>()->currentLoadedPage, 0);
}

TEST_F(AlbumsTest, TheNextAlbumOpensWithoutAnythingToTry) {
  Record().placedCardIndexes = AllOfTheFirst();
  Record().unlockedPageRewardIndexes = {0, 1, 2, 3};
  Features()->LoadOrvelPass();  // the albums are set up when they are first seen
  Arrive(game, "AlbumRoomAsset");
  game.Wait(1.5f);
  Album(0)->rewards = {Album(0)->rewards.back()};  // packs
  Scenes::Get<UIScreenController>()->ShowStickerBook();
  game.Wait(6);
  EXPECT_EQ(Album(1)->State(), States::ACVTIVE);
  EXPECT_EQ(Scenes::Get<UIScreenController>()->currentLoadedPage, 0);
  EXPECT_FALSE(IsSeen("gardenAlbum/lock"));
  EXPECT_EQ(Album(0)->progressBar->progressBarFill->OffsetMax().x, 0);
}

TEST(StickerResizerTest, LargeStickersAreShownAtHalfSize) {
  TestGame game;
  SceneObject* object = SceneObject::Create("sticker");
  auto* image = object->Add<Image>();
  auto* resizer = object->Add<StickerResizer>();
  resizer->defaultWidth = 100;
  resizer->defaultHeight = 80;
  auto* card = MakeAsset<CardElementData>();
  const struct {
    Vector2 size;
    bool isWhole;
  } cases[] = {{{100, 80}, true},  {{105, 83}, true}, {{106, 83}, false},
               {{105, 84}, false}, {{30, 20}, true},  {{30, 81}, false}};
  for (const auto& [size, isWhole] : cases) {
    card->stickerSprite = Sprite::Create(Texture2D::Create(int(size.x), int(size.y)));
    resizer->ResizeSticker(card, image);
    EXPECT_EQ(image->Rectangle()->Size(), isWhole ? size : size / 2) << size.x << " x " << size.y;
  }
}

}  // namespace
