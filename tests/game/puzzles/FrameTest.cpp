#include "game/progress/cards/OrvelPassRewardData.h"
#include "game/puzzles/frame/FreemiumMinigameBase.h"
#include "game/puzzles/frame/MenuMiniGames.h"
#include "game/puzzles/popit/PopButton.h"
#include "tests/game/puzzles/PuzzleTest.h"

using States = MiniGameButton::ButtonStates;

namespace {

class FrameTest : public PuzzleTest {
 protected:
  void PopAll() {
    for (PopButton* button : game.Find("board")->AllBelow<PopButton>()) button->Pop();
  }
  // The button of the first help that can be seen.
  const SceneObject* Offer() const {
    for (const Transform* child : game.Find("powerUp")->transform->Children()) {
      const SceneObject* button = child->object;
      if (button->IsActive() && button->Get<Button>() && button->name != "off") return button;
    }
    return nullptr;
  }
  std::string OfferName() const { return Offer() ? Offer()->name : "none"; }
};

// --- the menu ---

TEST_F(FrameTest, ANewGameIsOpenWhenItsLockHasSprung) {
  Resources::Load<OrvelPassRewardData>("PuzzleBox")->Claim();
  EXPECT_EQ(Games()->State(kBirds), States::CLAIMED);
  GoTo(game, "Garden");
  game.Wait(1);
  Games()->miniGamesMenu->CloseMenu();
  game.Wait(3);
  EXPECT_EQ(Games()->State(kBirds), States::CLAIMED) << "its animation was cut off";
  game.Restart(TestGame::Ending::Killed);
  Enter(game, "Garden");
  game.Wait(1.8f);
  EXPECT_FALSE(game.Get<MiniGameButton>("puzzle#2")->button->interactable);
  game.Wait(0.4f);
  EXPECT_EQ(Games()->State(kBirds), States::UNLOCKED);
  game.Tap("puzzle#2");
  Arrive(game, kPuzzles);
  EXPECT_EQ(Games()->State(kBirds), States::USED);
  EXPECT_EQ(Games()->State(kBalls), States::UNLOCKED);
}

TEST_F(FrameTest, WithoutAGameTheRoomLeadsBack) {
  Find<RoomManager>()->SaveUnloadAndGoToRoom(kPuzzles, RoomManager::kOwnStart);
  Arrive(game, kPuzzles);
  Arrive(game, "Bedroom");
}

TEST_F(FrameTest, TheGameGoesOnWhereThePuzzleWasOpened) {
  Open(kButtons);
  game.Pause();
  game.Step();
  EXPECT_EQ(Find<SaveManager>()->LastLoadedRoom(), "Bedroom");
  game.Resume();
  game.Wait(1);
  Leave();
}

// --- help ---

TEST_F(FrameTest, HelpMultipliesTheFuelOfOneLevel) {
  GiveHearts(1000);
  FreemiumMinigameBase* puzzle = Open(kButtons);
  const auto& help = Games()->CurrentGame()->powerups;
  puzzle->Activate(help[0]);
  puzzle->Activate(help[1]);
  PopAll();
  EXPECT_EQ(Fuel(), 12 * 4) << "2 takes the place of the 1, and the other 2 is added";
  EXPECT_FALSE(puzzle->IsOn(help[0]));
  EXPECT_EQ(OfferName(), "none") << "until the next board is there";
  game.Wait(7);
  EXPECT_EQ(OfferName(), "hearts");
  PopAll();
  EXPECT_EQ(Fuel(), 12 * 4 + 15);
}

TEST_F(FrameTest, WhatWorksAtOnceWorksAgainButMultipliesOnce) {
  FreemiumMinigameBase* puzzle = Open(kBubbles);
  PowerupDataBase* half = Games()->CurrentGame()->powerups[1];
  puzzle->Activate(half);
  EXPECT_EQ(Counter(), "2");
  puzzle->Activate(half);
  EXPECT_EQ(Counter(), "1");
  puzzle->Activate(Games()->CurrentGame()->powerups[0]);  // no bee stings
  game.Press("meadow");
  game.Wait(1);
  game.Release();
  EXPECT_EQ(Fuel(), 5 * 4);
}

TEST_F(FrameTest, HeartsAreCountedWhenTheyAreSpent) {
  PowerupDataBase* bomb = Resources::Load<PowerupDataBase>("PopBomb");
  const struct {
    int price, hearts;
    const char* offer;
    int left;
  } cases[] = {{50, 49, "noHearts", 49},
               {50, 50, "hearts", 0},
               {-1, 24, "noHearts", 24},
               {-1, 25, "hearts", 0},
               {0, 0, "hearts", 0}};
  const int price = bomb->price;
  for (const auto& [asked, hearts, offer, left] : cases) {
    bomb->price = asked;
    GiveHearts(hearts);
    const FreemiumMinigameBase* puzzle = Open(kButtons);
    EXPECT_EQ(OfferName(), offer) << asked;
    game.Tap(Offer());
    EXPECT_EQ(Hearts(), left) << asked;
    EXPECT_EQ(puzzle->IsOn(bomb), std::string(offer) == "hearts");
    Leave();
  }
  bomb->price = price;
}

TEST_F(FrameTest, WhatThePlayerHasIsUsedFirst) {
  GiveHearts(60);
  Find<SaveManager>()->AddPowerUp(SaveManager::PowerupType::PopItBomb, 1);
  Open(kButtons);
  EXPECT_EQ(OfferName(), "use");
  game.Tap("powerUp/use");
  game.Wait(1.1f);
  EXPECT_EQ(OfferName(), "none") << "it is on";
  game.Tap("powerUp/off");
  game.Wait(0.5f);
  EXPECT_EQ(OfferName(), "hearts") << "there was only one";
  EXPECT_EQ(Hearts(), 60);
}

// Help that stays on can be ended where it was taken, and what works at once is offered again, for Hearts.
TEST_F(FrameTest, ASecondTapNeitherPaysAgainNorEndsWhatIsPaidFor) {
  const struct {
    Puzzle puzzle;
    int owned, price;
  } cases[] = {{kButtons, 0, 50}, {kButtons, 1, 0}, {kBalls, 0, 25}, {kBalls, 1, 0}};
  for (const auto& [puzzle, owned, price] : cases) {
    for (const float pause : {0.3f, 0.6f, 0.8f}) {
      GiveHearts(500);
      Find<SaveManager>()->AddPowerUp(SaveManager::PowerupType::PopItBomb, owned);  // for balls, too
      const FreemiumMinigameBase* played = Open(puzzle);
      const PowerupDataBase* bomb = Games()->CurrentGame()->powerups[0];
      const Vector2 place = TestGame::PointAt(game.Pixels(Offer()));
      game.Tap(place);
      game.Wait(pause);
      game.Tap(place);
      game.Wait(1);
      EXPECT_EQ(Hearts(), 500 - price) << played->object->name << " after " << pause;
      EXPECT_TRUE(played->IsOn(bomb)) << played->object->name << " after " << pause;
      Leave();
    }
  }
}

}  // namespace
