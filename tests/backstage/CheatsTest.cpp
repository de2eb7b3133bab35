/*
 * Taps the cheat buttons in the kitchen, which the fixture has entered and where it has tapped
 * cheatButton, and reads the outcome from the managers instead of the screen.
 */
#include "framework/rooms/CurrencyManager.h"
#include "game/progress/rewards/NewFeaturesManager.h"
#include "tests/backstage/BackstageGame.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class Cheats : public BackstageGame {
 protected:
  Cheats() {
    Begin("Kitchen");
    game.Tap("cheatButton");
  }
  static std::vector<int> Currencies() {
    const auto* money = Find<CurrencyManager>();
    return {money->GetStars(), money->GetDiamonds(), money->GetHearts(), money->GetFuel()};
  }
};

TEST_F(Cheats, GiveWhatAChildPlaysForEachTime) {
  const auto before = Currencies();
  for (const char* button :
       {"starsCheat", "starsCheat", "diamondsCheat", "heartsCheat", "fuelCheat", "vipCheat"}) {
    game.Tap(button);
  }
  const auto after = Currencies();
  // Later minus earlier, in the order of Currencies. Stars are tapped twice, so 20000 is the sum
  // of two taps.
  std::vector<int> given;
  std::ranges::transform(after, before, std::back_inserter(given), std::minus());
  EXPECT_THAT(given, ElementsAre(20000, 100, 100, 1000));
  EXPECT_TRUE(Find<NewFeaturesManager>()->IsVip());
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST_F(Cheats, AddPacksAndTakeThemAway) {
  game.Tap("packsCheat");
  for (const char* button : {"commonPack", "rarePack", "ultraRarePack", "noPacks", "rarePack"})
    game.Tap(button);
  // Whatever came before noPacks has to be gone, so the one pack left is the rare one tapped after
  // it.
  const auto packs = Find<NewFeaturesManager>()->GetSavedPackInfoDatas();
  ASSERT_EQ(packs.size(), 1u);
  EXPECT_EQ(packs.front()->Rarity, AlbumElement::RarityType::RARE);
  EXPECT_THAT(game.Errors(), IsEmpty());
}

}  // namespace
