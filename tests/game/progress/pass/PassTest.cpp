/*
 * Plays the pass through real scene changes. Open goes to the bedroom, sets the diamonds and moves
 * on to the pass; Boxes then reads a row from what is displayed, and TakeBox taps through a whole
 * claim. Tests restart the game between visits, so later checks depend on what was saved. A logged
 * error fails the test.
 */
#include <gmock/gmock.h>

#include "engine/objects/Copy.h"
#include "engine/scenes/Resources.h"
#include "framework/rooms/CurrencyManager.h"
#include "framework/rooms/SaveManager.h"
#include "game/progress/pass/OrvelPassController.h"
#include "game/progress/pass/RewardReceiveController.h"
#include "tests/Visits.h"
#include "tests/game/progress/actors/Helpers.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// The pass of the sample town.
class PassTest : public testing::Test {
 protected:
  void TearDown() override { EXPECT_THAT(game.Errors(), IsEmpty()); }

  // Adds only the difference, so the total is exact whatever an earlier visit has left. It is set
  // before the pass is loaded.
  void Open(int diamonds) {
    Enter(game, "Bedroom");
    Find<CurrencyManager>()->AddDiamonds(diamonds - Find<CurrencyManager>()->GetDiamonds());
    Features()->LoadOrvelPass();
    Arrive(game, "AlbumRoomAsset");
    game.Wait(2);
  }
  static NewFeaturesManager* Features() { return Find<NewFeaturesManager>(); }
  static OrvelPassController* Pass() { return Scenes::Get<OrvelPassController>(); }

  // "locked", "open" (it can be taken) or "taken" for each box up to the last one that is reached.
  std::vector<std::string> Boxes(const char* row) const {
    std::vector<std::string> boxes;
    for (const Transform* child : game.Find(row)->transform->Children()) {
      const auto* box = child->Get<RewardBox>();
      // A claimed box counts as taken whether or not it glows. One that shows neither sign is left
      // out, so the size of the result is the number of levels reached.
      if (box->claimedIcon->IsActive()) {
        boxes.push_back("taken");
      } else if (box->glow->object->IsActive()) {
        boxes.push_back(box->Button->interactable ? "open" : "locked");
      }
    }
    return boxes;
  }
  void TakeBox(const char* box) {
    game.Tap(box);
    game.Wait(2);
    game.Tap("prizeCard/ok");
    game.Wait(3);
  }

  TestGame game{{.content = "content"}};
};

TEST_F(PassTest, DiamondsReachLevels) {
  // Limits are tried from both sides: 149 diamonds give no level and 150 the first, 427 still one
  // and 428 two. The last case shows that the row ends at ten.
  const struct {
    int diamonds;
    std::size_t levels;
  } cases[] = {{149, 0}, {150, 1}, {427, 1}, {428, 2}, {100'000, 10}};
  for (const auto& [diamonds, levels] : cases) {
    Open(diamonds);
    EXPECT_EQ(Boxes("commonRow").size(), levels) << diamonds;
    game.Restart();
  }
}

TEST_F(PassTest, EachPrizeIsGivenOnce) {
  Open(500);
  // The tap alone pays the 20 stars. The game is killed before the card is dealt with, so both the
  // stars and the mark on the box have to be saved by then.
  game.Tap("commonRow/rewardBox");
  EXPECT_EQ(Find<CurrencyManager>()->GetStars(), 20);
  game.Restart(TestGame::Ending::Killed);  // before anything was shown of it
  Open(500);
  EXPECT_EQ(Find<CurrencyManager>()->GetStars(), 20);
  EXPECT_THAT(Boxes("commonRow"), ElementsAre("taken", "open"));
  TakeBox("commonRow/rewardBox#2");
  EXPECT_THAT(Boxes("commonRow"), ElementsAre("taken", "taken"));
  EXPECT_EQ(Find<CurrencyManager>()->GetFuel(), 30);
}

TEST_F(PassTest, VipOpensASecondRow) {
  // 450 diamonds reach two levels, as the second begins at 428.
  Open(450);
  EXPECT_THAT(Boxes("vipRow"), ElementsAre("locked", "locked"));
  Features()->StartVipNow();
  game.Step();
  EXPECT_THAT(Boxes("vipRow"), ElementsAre("open", "open"));
  TakeBox("vipRow/rewardBox");
  game.Restart();
  // VIP is over after two days, as the third box shows further down: it is reached without VIP and
  // stays locked, while the second keeps its state.
  game.clock.Advance(2 * 86400);
  Open(450);
  EXPECT_THAT(Boxes("vipRow"), ElementsAre("taken", "open")) << "what was open stays open";
  game.Restart();
  Open(800);
  EXPECT_THAT(Boxes("vipRow"), ElementsAre("taken", "open", "locked"));
  // No step follows before the restart, so it is the next visit that has to open the third box.
  Features()->StartVipNow();
  game.Restart();
  Open(800);
  EXPECT_THAT(Boxes("vipRow"), ElementsAre("taken", "open", "open")) << "as soon as the pass notices";
}

TEST_F(PassTest, TheBarClimbsWhileItIsSeen) {
  Open(0);
  // Added while the pass is already open, so Show has a way to climb. After 2.5 seconds the bar is
  // still below the first level at 150, after 4 it has passed it.
  Find<CurrencyManager>()->AddDiamonds(151);
  Pass()->Show();
  game.Wait(2.5f);
  EXPECT_THAT(Boxes("commonRow"), IsEmpty());
  game.Wait(1.5f);
  EXPECT_THAT(Boxes("commonRow"), ElementsAre("open"));
  EXPECT_NEAR(game.Get<EasyProgressBar>("bar")->layoutElement->preferredWidth, 151, 1);
}

TEST_F(PassTest, WheelsAreFairUntilTheSeventhLevel) {
  for (const auto& [diamonds, isRigged] : {std::pair(1540, false), {1818, true}}) {
    Open(diamonds);
    // Handed over after the pass has opened, so Show is called by hand to have this wheel judged.
    auto* wheel = SceneObject::Create("wheel")->Add<FairWheel>();
    Pass()->riggedWheel = wheel;
    Pass()->Show();
    EXPECT_EQ(wheel->isRigged, isRigged) << diamonds;
    game.Restart();
  }
}

TEST_F(PassTest, TheScreenOfAWheelShowsItsPrize) {
  Open(0);
  SceneObject* object = SceneObject::Create("wheel");
  // Asleep until the fields are wired, so that whatever the components do on waking finds them
  // set.
  object->SetActive(false);
  auto* wheel = object->Add<FairWheelPrizes>();
  auto* receiver = object->Add<RewardReceiveController>();
  receiver->uIScreenController = Scenes::Get<UIScreenController>();
  auto* screen = object->Add<UIRewardScreen2>();
  receiver->rewardScreen2 = screen;
  screen->closeButton = object->Add<Button>();
  screen->holder = object->Add<HorizontalLayoutGroup>();
  SceneObject* card = Copy(Resources::Load<SceneObject>("prizeCard"));
  screen->notificaitonPopups = {card->Get<NotificationPopup>()};
  object->SetActive(true);
  const auto* prize = Resources::Load<OrvelPassRewardData>("FiveStars");
  // Only the wheel is told of the prize, yet the icon has to arrive on the card of the screen.
  wheel->OnReceiveReward(prize, 2);
  EXPECT_EQ(card->Get<NotificationPopup>()->image->sprite, prize->Icon);
}

// --- the way there and back ---

TEST_F(PassTest, TheRoomIsNeverWhereTheGameGoesOn) {
  Open(0);
  game.Pause();
  // Asked while the album room is open: the record must still name the room she came from.
  EXPECT_EQ(Find<SaveManager>()->LastLoadedRoom(), "Bedroom");
  game.Resume();
  game.Wait(2);
  game.Tap("backButton");
  Arrive(game, "Bedroom");
  game.Restart();

  // No other room was visited in this run, so the back button can rely only on the saved one.
  Enter(game, "AlbumRoomAsset");
  game.Wait(2);
  EXPECT_EQ(Scenes::Get<UIScreenController>()->currentLoadedPage, 0) << "nobody has asked for another one";
  game.Tap("backButton");
  Arrive(game, "Bedroom");  // where she was before she left the game
  Features()->LoadCustomRoom(Find<RoomManager>()->FindRoom("Kitchen"));
  Arrive(game, "Kitchen");
  // This time the room before is the kitchen, and opening the book in between must not change
  // where the back button leads.
  Features()->LoadOpenPack();
  Arrive(game, "AlbumRoomAsset");
  game.Wait(2);
  game.Tap("bookButton");
  game.Wait(1.5f);
  game.Tap("backButton");
  Arrive(game, "Kitchen");
}

}  // namespace
