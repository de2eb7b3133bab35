/*
 * Tests prize wheels, first alone and then in the sample town. WheelTest builds a bare wheel on a
 * physics body and collects the angles it reports, to see where it lands and that each spin is
 * told once. RobotWheelTest opens the robot's wheel and checks which button is offered, what a
 * spin costs and when its prize arrives. The offer depends on Hearts and on the free spins kept in
 * the settings, so tests set these before they look at it.
 */
#include <gmock/gmock.h>

#include "engine/audio/AudioSource.h"
#include "engine/audio/HeardSounds.h"
#include "engine/controls/Button.h"
#include "engine/device/Settings.h"
#include "framework/rooms/CurrencyManager.h"
#include "game/progress/rewards/FreeSpins.h"
#include "game/progress/rewards/NewFeaturesManager.h"
#include "game/progress/screens/UIScreenController.h"
#include "game/progress/widgets/AnimationDelyTrigger.h"
#include "game/wheels/spins/RoboVacumRewardReceiveController.h"
#include "game/wheels/spins/WheelController.h"
#include "game/wheels/spins/WheelRewardController.h"
#include "tests/Visits.h"
#include "tests/game/progress/actors/Helpers.h"
#include "tests/support/Devices.h"

using testing::AllOf;
using testing::ElementsAre;
using testing::Ge;
using testing::IsEmpty;
using testing::Lt;
using testing::SizeIs;

namespace {

// --- a wheel alone ---

class WheelTest : public testing::Test {
 protected:
  WheelTest() {
    SceneObject* object = SceneObject::Create("wheel");
    // The object stays switched off until its fields are filled, so the wheel first becomes active
    // with its body, zones and listener in place.
    object->SetActive(false);
    wheel = object->Add<WheelController>();
    wheel->wheelBody = SceneObject::Create("disc", object->transform)->Add<Rigidbody2D>();
    wheel->wheelBody->gravityScale = 0;
    wheel->wheelBody->constraints = 3;
    // Each zone has a name and the angles where it begins and ends. A spin by chance is expected
    // in one of the two without a name; the VIP zone comes after LetVipWin.
    wheel->wheelElements = {{"VIP", 10, 20}, {"", 100, 110}, {"", 200, 210}, {"last", 300, 310}};
    wheel->doesHaveFakeSpin = true;
    // Each report adds an angle, so the size of results tells how often a spin was told, and its
    // values where it landed.
    wheel->OnWheelSpinEnd += {wheel, [this](float angle) { results.push_back(angle); }};
    object->SetActive(true);
    game.Step(2);
  }
  void TearDown() override { EXPECT_THAT(game.Errors(), IsEmpty()); }

  void Spin() {
    results.clear();
    wheel->SpinWheel();
    game.Wait(8);
  }
  float Speed() const { return wheel->wheelBody->angularVelocity; }

  TestGame game;
  WheelController* wheel;
  std::vector<float> results;
};

TEST_F(WheelTest, ItLandsWhereItIsTold) {
  // The zone is drawn by chance, so a single spin would prove little.
  for (int i = 0; i < 12; ++i) {
    Spin();
    ASSERT_THAT(results, SizeIs(1));
    EXPECT_THAT(results[0], testing::AnyOf(AllOf(Ge(100), Lt(110)), AllOf(Ge(200), Lt(210)))) << "by chance";
    // The borders are whole numbers, so an angle that differs from its own floor cannot lie on
    // one.
    EXPECT_NE(results[0], std::floor(results[0])) << "not on a border";
  }
  wheel->LetVipWin();
  Spin();
  EXPECT_THAT(results, ElementsAre(AllOf(Ge(10), Lt(20))));
  EXPECT_EQ(Speed(), 5) << "it turns on";
}

TEST_F(WheelTest, ASpinIsPaidOnceWheneverItIsCutOff) {
  wheel->LetVipWin();
  for (const float seconds : {0.1f, 3.5f, 6.0f}) {  // while it turns, before it has told, and afterwards
    results.clear();
    wheel->SpinWheel();
    game.Wait(seconds);
    wheel->object->SetActive(false);
    // Switching the wheel off must report the spin at once, with no further frame. The check after
    // it is switched on again shows that the same spin is not reported twice.
    EXPECT_THAT(results, ElementsAre(AllOf(Ge(10), Lt(20)))) << seconds;
    wheel->object->SetActive(true);
    game.Wait(6);
    EXPECT_THAT(results, SizeIs(1)) << seconds;
    EXPECT_EQ(wheel->wheelStates, WheelController::WheelStates::IDLE);
    EXPECT_EQ(Speed(), 5);
  }
}

TEST_F(WheelTest, APushedWheelRestsBeforeItTells) {
  // Without the fake spin the body is pushed by spinTorque and slowed by its drag, so the end is
  // awaited rather than expected at a fixed time. Both signs are tried, since the wheel may turn
  // either way.
  wheel->doesHaveFakeSpin = false;
  wheel->animationCurve = AnimationCurve::Linear();
  wheel->wheelBody->angularDrag = 1;
  for (const float torque : {200.0f, -200.0f}) {
    wheel->spinTorque = torque;
    results.clear();
    wheel->SpinWheel();
    game.Wait(6);
    wheel->SpinWheel();  // nothing
    EXPECT_THAT(results, IsEmpty()) << "it still rolls";
    ASSERT_TRUE(game.WaitUntil([&] { return !results.empty(); }, 20));
    EXPECT_LT(std::abs(Speed()), 0.2f);
    // A wheel that is still busy ignores SpinWheel, as seen above, so it gets time to be ready for
    // the next push.
    game.Wait(4);
  }
  wheel->SpinWheel();
  game.Wait(1);
  wheel->SetWheelState(WheelController::WheelStates::OFF);
  game.Step(2);
  EXPECT_EQ(Speed(), 0);
  // The list was last cleared in the round with -200, which left one angle; the spin cut off by
  // OFF adds the second.
  EXPECT_THAT(results, SizeIs(2)) << "a spin that has begun is paid";
}

// --- in the sample town ---

class RobotWheelTest : public testing::Test {
 protected:
  RobotWheelTest() {
    Enter(game, "Bedroom");
    Find<NewFeaturesManager>()->LoadRoboRoullette();
    Arrive(game, "AlbumRoomAsset");
    game.Wait(2);
  }
  void TearDown() override { EXPECT_THAT(game.Errors(), IsEmpty()); }

  // Names the first of the three buttons that can be found, with "asleep" added if it does not
  // react, or gives an empty string if there is none.
  std::string Offer() const {
    for (const char* button : {"spinButton", "adButton", "heartsButton"}) {
      const SceneObject* found = game.FindIfAny("roboWheel/" + std::string(button));
      if (found) return std::string(button) + (found->Get<Button>()->interactable ? "" : " asleep");
    }
    return "";
  }
  // Brings Hearts to the given number by adding the difference, stores the free spins, and plays
  // the show animation, after which the wheel offers the button that fits.
  void Offer(int hearts, int spins) const {
    Find<CurrencyManager>()->AddHearts(hearts - Find<CurrencyManager>()->GetHearts());
    Settings::SetInt("Robo", spins);
    game.Get<AnimationDelyTrigger>("roboWheel")->PlayShowAnimation();
  }

  mutable TestGame game{{.content = "content"}};
};

TEST_F(RobotWheelTest, ASpinIsFreeOrForAFilmOrForHearts) {
  EXPECT_EQ(Offer(), "spinButton");
  // One Heart short of the price of 100: the button is shown but cannot be pressed.
  Offer(99, 0);
  EXPECT_EQ(Offer(), "heartsButton asleep");
  Offer(100, 0);
  EXPECT_EQ(Offer(), "heartsButton");
  game.Wait(1);
  game.Tap("heartsButton");
  // The Hearts are gone before the wheel turns; in return there is a free spin to start it with.
  EXPECT_EQ(Find<CurrencyManager>()->GetHearts(), 0);
  EXPECT_EQ(Offer(), "spinButton");

  SceneObject::Create("cinema")->Add<Cinema>();
  Offer(100, 0);
  EXPECT_EQ(Offer(), "adButton") << "before Hearts";
  game.Wait(1);
  game.Tap("adButton");
  game.Step(2);
  EXPECT_EQ(Offer(), "spinButton");
}

TEST_F(RobotWheelTest, TwoTapsTakeOneSpin) {
  Offer(0, 2);
  game.Wait(1);
  game.Tap("spinButton");
  game.Tap("spinButton");
  // Of 2 spins one is left, so the second tap took nothing, and the button sleeps while the wheel
  // turns.
  EXPECT_EQ(Settings::GetInt("Robo"), 1);
  EXPECT_EQ(Offer(), "spinButton asleep");
}

TEST_F(RobotWheelTest, ItTicksShowsItsPrizesAndCanBeSpunAgain) {
  int ticks = 0;
  onSoundBegins = [&](const AudioSource& source) { ticks += source.clip->name == "tick"; };
  game.Tap("spinButton");
  game.Wait(4);
  // The listener refers to the local ticks, so it must be gone before the test ends.
  onSoundBegins = nullptr;
  EXPECT_GE(ticks, 3);
  game.Wait(8);
  // While prize cards are shown the wheel cannot be found, so each card is confirmed until it is
  // back. The limit ends the test if it never returns.
  for (int cards = 0; !game.FindIfAny("roboWheel/wheel"); ++cards) {
    ASSERT_LT(cards, 4);
    game.Tap("prizeCard/ok");
    game.Wait(3);
  }
  game.Wait(1);
  EXPECT_EQ(Offer(), "heartsButton asleep") << "there is neither a film nor are there Hearts";
}

TEST_F(RobotWheelTest, WheelsOfThePassGiveTwice) {
  auto* features = Find<NewFeaturesManager>();
  for (const char* wheel : {"passWheel", "vipWheel"}) {
    Scenes::Get<UIScreenController>()->ShowOrvelPassWheel();
    game.Wait(2);
    auto* prizes = game.Get<WheelRewardController>(wheel);
    // With the same prize in all eight zones, the result does not depend on where the wheel stops.
    // Two prizes of 100 stars make the 200 expected below.
    for (int i = 0; i < 8; ++i) prizes->ChangePrize(i, Resources::Load<OrvelPassRewardData>("HundredStars"));
    const int stars = Find<CurrencyManager>()->GetStars();
    game.Tap(std::string(wheel) + "/spinButton");
    game.Wait(9);
    EXPECT_EQ(Find<CurrencyManager>()->GetStars(), stars + 200) << wheel;
    EXPECT_TRUE(game.FindIfAny("passPrize/card2")) << wheel;
    // Prepares the second round, in which the same call has to bring up vipWheel with a spin to
    // use.
    features->StartVipNow();
    FreeSpins::AddFreeSpin("Pass");
  }
}

TEST_F(RobotWheelTest, ASpecialPrizeIsSeenBeforeTheNextSpin) {
  auto* prizes = game.Get<WheelRewardController>("roboWheel");
  auto* robot = game.Get<RoboVacumRewardReceiveController>("roboWheel");
  for (int i = 0; i < 8; ++i) prizes->ChangePrize(i, robot->specialRewards.front());
  Offer(0, 2);
  game.Wait(1);
  game.Tap("roboWheel/spinButton");
  ASSERT_TRUE(game.WaitUntil([this] { return Offer() == "spinButton"; }, 10));
  game.Wait(0.5f);
  game.Tap("roboWheel/spinButton");
  game.Wait(4);
  // The second tap comes half a second after the button wakes, when the special prize is still to
  // be shown. It must not start a spin: of 2 only the first is used, and the card stands in the
  // middle.
  EXPECT_EQ(Settings::GetInt("Robo"), 1);
  EXPECT_EQ(game.Find("prizeCard")->transform->LocalPosition().x, 0);
}

TEST_F(RobotWheelTest, ThePrizeOfASpinIsThereAfterTheHomeButton) {
  auto* prizes = game.Get<WheelRewardController>("roboWheel");
  for (int i = 0; i < 8; ++i) prizes->ChangePrize(i, Resources::Load<OrvelPassRewardData>("HundredStars"));
  game.Tap("spinButton");
  game.Pause();
  // The pause follows the tap directly, so the stars are credited before the wheel has stopped.
  // After the restart there are still 100: the prize is neither lost nor given again.
  EXPECT_EQ(Find<CurrencyManager>()->GetStars(), 100);
  game.Restart(TestGame::Ending::Killed);
  Enter(game, "Bedroom");
  EXPECT_EQ(Find<CurrencyManager>()->GetStars(), 100);
}

TEST_F(RobotWheelTest, ItDrawsAsManyPrizesAsThereAre) {
  SceneObject* object = SceneObject::Create("small wheel");
  object->SetActive(false);
  auto* prizes = object->Add<WheelRewardController>();
  prizes->wheelPrizeZones.resize(4);
  auto* receiver = object->Add<RoboVacumRewardReceiveController>();
  // Three zones may be filled, in this order, but there are two rewards. Zones 1 and 3 get a
  // different one each, and zone 0 stays empty.
  receiver->indexToChange = {1, 3, 0};
  receiver->minigameRewards = {{Resources::Load<OrvelPassRewardData>("WinPopIt"), nullptr},
                               {Resources::Load<OrvelPassRewardData>("WinBubbles"), nullptr}};
  receiver->minigameRewardSprites.assign(6, object->Add<SpriteRenderer>());
  object->SetActive(true);
  EXPECT_TRUE(prizes->wheelPrizeZones[1].rewardData && prizes->wheelPrizeZones[3].rewardData);
  EXPECT_NE(prizes->wheelPrizeZones[1].rewardData, prizes->wheelPrizeZones[3].rewardData);
  EXPECT_FALSE(prizes->wheelPrizeZones[0].rewardData);
}

TEST(RobotInTheBedroom, TellsOfTheNetOnlyWhereThatIsMissing) {
  TestGame game({.content = "content"});
  Enter(game, "Bedroom");
  ASSERT_TRUE(FreeSpins::HasFreeSpin("Robo"));
  // Uses up the free spin, so that the taps below meet a robot without one.
  FreeSpins::UseFreeSpin("Robo");
  game.Look("roboVacuum");
  const auto tap = [&](const char* what) {
    game.Tap(what);
    game.Wait(1.5f);
    // The window is looked for even when it is switched off. Its scale tells its state: 0 is
    // closed, 1 is open.
    return game.Find("noInternetWindow", Inactive::Include)->transform->LocalScale().x;
  };
  EXPECT_EQ(tap("roboVacuum"), 0);
  OfflineDevice::Use();
  EXPECT_EQ(tap("roboVacuum"), 1);
  EXPECT_EQ(tap("noInternetWindow/net"), 0) << "wherever it is tapped";
}

}  // namespace
