/*
 * Tests what depends on the date, on settings or on counting: free spins, a watched film, a day of
 * VIP, the days of a pass, and texts that climb to a new value. Tests move the clock from where it
 * stands, Advance by seconds and Set by hours, and then call the method that looks at the date,
 * since the state changes only when somebody asks. Values that must last are checked after a
 * Restart.
 */
#include "engine/controls/Text.h"
#include "engine/device/Settings.h"
#include "game/progress/rewards/FreeSpins.h"
#include "game/progress/rewards/FuelMiniGameButtonController.h"
#include "game/progress/rewards/MenuOrvelPass.h"
#include "game/progress/rewards/OrvelPassRewards.h"
#include "game/progress/rewards/StarCurrencyText.h"
#include "game/progress/rewards/StoredDates.h"
#include "tests/game/progress/Player.h"

using testing::ElementsAre;

namespace {

constexpr double kMinute = 60, kHour = 60 * kMinute, kDay = 24 * kHour;

class SpinsTest : public Player {};

TEST_F(SpinsTest, ASpinIsFreeOrPaid) {
  const auto spins = [] {
    return std::vector{Settings::GetInt("Pass"), Settings::GetInt("Sticker"), Settings::GetInt("Robo")};
  };
  EXPECT_THAT(spins(), ElementsAre(1, 1, 1)) << "to begin with";
  FreeSpins::UseFreeSpin("Pass");
  // Nothing is left for the second use, and the count must stay at 0 and not go below.
  FreeSpins::UseFreeSpin("Pass");
  Restart();
  EXPECT_THAT(spins(), ElementsAre(0, 1, 1));
  EXPECT_FALSE(FreeSpins::HasFreeSpin("Pass"));
  // A purchase costs 100 hearts, so 150 pay for one and leave 50. It adds a spin of each kind: 0,
  // 1, 1 become 1, 2, 2.
  money->AddHearts(150);
  FreeSpins::BuyFreeSpin();
  FreeSpins::BuyFreeSpin();
  EXPECT_EQ(money->GetHearts(), 50) << "the second one is too dear";
  EXPECT_THAT(spins(), ElementsAre(1, 2, 2));
  FreeSpins::AddFreeSpin("Lottery");
  expectedErrors = {"Please use one of the default strings when adding free spins"};
}

TEST_F(SpinsTest, OnlyAFilmThatWasWatchedCounts) {
  // The answer may take several frames, so the game runs until the task is over and the result is
  // read only then.
  const auto watches = [&] {
    const Task<bool> film = features->DidWatchAd();
    game.WaitUntil([&] { return film.IsOver(); });
    return film.Result();
  };
  EXPECT_FALSE(watches()) << "there is no cinema";
  auto* cinema = SceneObject::Create("cinema")->Add<Cinema>();
  EXPECT_TRUE(watches());
  // The exception must not reach the caller: it becomes a plain no and an entry among the errors.
  cinema->isTorn = true;
  EXPECT_FALSE(watches());
  expectedErrors = {"the film is torn in game code"};
}

TEST_F(SpinsTest, VipLastsForADay) {
  MakeAsset<OrvelPassVipReward>()->Claim();
  EXPECT_TRUE(features->IsVip());
  // One minute is left. It is used up further down, and there VIP has to end.
  game.clock.Advance(kDay - kMinute);
  Restart();
  EXPECT_FALSE(features->IsVip()) << "until somebody looks";
  features->CheckVipAvailability();
  EXPECT_TRUE(features->IsVip());
  // A year back, the stored end lies more than a day ahead and is refused. It must not be thrown
  // away, though: with the clock put right again, the same end is valid.
  game.clock.Set(-24 * 365);
  features->CheckVipAvailability();
  EXPECT_FALSE(features->IsVip()) << "or it would last for a year";
  game.clock.Set(24 * 365);
  features->CheckVipAvailability();
  EXPECT_TRUE(features->IsVip());
  game.clock.Advance(kMinute);
  features->CheckVipAvailability();
  EXPECT_FALSE(features->IsVip());
  Settings::SetInt("vip_month", 13);
  Restart();
  features->CheckVipAvailability();
  EXPECT_FALSE(features->IsVip()) << "there is no such day";
  // Without its year the newer date does not count, so the check falls back on the one saved next,
  // which ends in an hour.
  Settings::Delete("vip_year");
  StoredDates::Save(Date::Local() + std::chrono::hours(1), "");
  Restart();
  features->CheckVipAvailability();
  EXPECT_TRUE(features->IsVip()) << "as games before have stored it";
}

TEST_F(SpinsTest, APassTakesTenDays) {
  auto* button = SceneObject::CreateTemplate("passButton")->Add<Button>();
  button->object->Add<Text>();
  SceneObject* place = SceneObject::Create("menu");
  place->SetActive(false);
  auto* menu = place->Add<MenuOrvelPass>();
  menu->OrvelPassButton = button;
  // The event switches the menu's own object off, so the moment it fires can be seen from
  // IsActive.
  menu->TutorialShouldStartNow.listeners = {{place, "SetActive", std::array<Value, 1>{false}}};
  place->SetActive(true);
  SceneObject* shown = place->transform->Child(0)->object;
  // ShowButtons has to run before each look, as it reads the clock. Empty means that the button is
  // hidden.
  const auto text = [&] {
    menu->ShowButtons(true);
    return shown->IsActive() ? shown->Get<Text>()->text : "";
  };
  money->AddDiamonds(200);
  EXPECT_EQ(text(), "");
  // The steps add up. A second past the first day, 9 days and 23:59:59 are left, and only whole
  // days are shown. Nine days later it is 23:59:59, then 59:59, then 29 seconds, too little for a
  // text. Five more days end 29 seconds before the next pass is shown, so 30 seconds bring back 9
  // d. The 200 diamonds have to last until that moment.
  for (const auto& [later, expected] :
       std::initializer_list<std::pair<double, const char*>>{{kDay, ""},  // ten whole days are left
                                                             {1, "9 d"},
                                                             {9 * kDay, "23 h"},
                                                             {23 * kHour, "59 min"},
                                                             {kHour - 30, ""},  // half a minute is left
                                                             {5 * kDay, ""},
                                                             {30, "9 d"}}) {
    EXPECT_EQ(money->GetDiamonds(), 200) << expected;
    game.clock.Advance(later);
    EXPECT_EQ(text(), expected) << later;
  }
  EXPECT_EQ(money->GetDiamonds(), 0) << "a new pass has begun";
  game.Wait(1);
  EXPECT_TRUE(place->IsActive());
  game.Wait(1.1f);
  EXPECT_FALSE(place->IsActive()) << "the tutorial comes two seconds later";

  // Now the stored times lie far ahead. The pass must not wait for them: a day and a second later
  // it shows 9 d, just as it did at the start.
  game.clock.Advance(-30 * kDay);  // it was set wrongly until now
  EXPECT_EQ(text(), "");
  game.clock.Advance(kDay + 1);
  EXPECT_EQ(text(), "9 d");
}

// The battery was flat, or somebody has played with the date.
TEST_F(SpinsTest, AWrongDateCostsNothingOfThePass) {
  auto* menu = SceneObject::CreateTemplate("menu")->Add<MenuOrvelPass>();
  menu->OrvelPassButton = SceneObject::CreateTemplate("passButton")->Add<Button>();
  menu = Copy(menu);
  int off = 0;  // years
  // Takes the distance from the true date, while Set moves from where the clock stands. Going from
  // -10 to 10 therefore moves it by 20 years of 365 days.
  const auto visit = [&](int year) {
    game.clock.Set(24 * 365 * (year - std::exchange(off, year)));
    menu->ShowButtons(true);
  };
  // Bound once to the record of the present managers, which works as long as this test does not
  // call Restart.
  const auto& levels = Record().orvelPassCommonRewardsState;
  // The very first visit may itself fall on a wrong date, ten years ahead. The stored keys are
  // deleted so that each round begins without a history.
  for (const int atFirst : {0, 10}) {
    Settings::Delete("orvelPassHistory");
    Settings::Delete("orvelPass_year");
    visit(atFirst);
    visit(0);
    game.clock.Advance(kDay + kHour);
    // Jumps forward, back, over several wrong years, and through the true date in between. Each
    // list starts from the pass that the one before must have left whole.
    for (const std::vector<int>& years :
         {std::vector{10}, {-10}, {-10, -8, -3}, {-10, 0, 10, 0, -10}, {10, -10}}) {
      SCOPED_TRACE(testing::PrintToString(years) + " years off");
      const auto left = MenuOrvelPass::TimeLeft();
      money->AddDiamonds(200 - money->GetDiamonds());
      Record().orvelPassCommonRewardsState = {2, 1};
      for (const int year : years) visit(year);
      for (int day = 0; day < 3; ++day) {  // somebody plays on
        game.clock.Advance(kDay + kHour);
        menu->ShowButtons(true);
      }
      // Takes back exactly the three days played, so that only the years were wrong and the time
      // left can be compared for equality.
      game.clock.Advance(-3 * (kDay + kHour));
      money->AddDiamonds(50);
      visit(0);
      EXPECT_EQ(MenuOrvelPass::TimeLeft(), left);
      // The 200 from before the jumps and the 50 earned on the wrong date.
      EXPECT_EQ(money->GetDiamonds(), 250);
      EXPECT_THAT(levels, ElementsAre(2, 1));
    }
  }
}

TEST_F(SpinsTest, CountersShowWhatIsThere) {
  auto* original = SceneObject::CreateTemplate("stars")->Add<StarCurrencyText>();
  original->currencyText = original->object->Add<Text>();
  original->star = original->object->Add<Image>();
  StarCurrencyText* stars = Copy(original);
  money->AddStars(40, true);
  game.Wait(2);
  money->AddStars(15, true);
  game.Wait(0.5f);
  // Half a second into the climb from 40 to 55 the text is about halfway: 40 + 7.5, cut to 47. The
  // next 5 stars arrive during the climb, which then has to end at 60.
  EXPECT_EQ(stars->currencyText->text, "47");
  money->AddStars(5, true);
  game.Wait(1.5f);
  EXPECT_EQ(stars->currencyText->text, "60");
  EXPECT_EQ(stars->star->transform->LocalScale().x, 1);

  auto* canister = SceneObject::Create("canister")->Add<FuelMiniGameButtonController>();
  canister->isRewardScreen = true;
  canister->fuelAmount = SceneObject::Create("full")->Add<TextComponent>();
  canister->colorFill = SceneObject::Create("fill")->Add<Image>();
  // A canister holds 100: 230 and the gain of 20 make 250, which is two full ones and half of the
  // next. Off the reward screen the fill is 1 instead.
  money->AddFuel(230);
  game.Step();
  canister->GainFuel(20);
  EXPECT_EQ(canister->fuelAmount->text, "2");
  EXPECT_FLOAT_EQ(canister->colorFill->fillAmount, 0.5f);
  canister->isRewardScreen = false;
  canister->GainFuel(0);
  EXPECT_EQ(canister->colorFill->fillAmount, 1);
}

}  // namespace
