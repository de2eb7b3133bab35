/*
 * Shows groups of recommended games from a small content folder and compares which games appear
 * and in which order. The constructor sets up the views by hand, and GamesOf joins the identifiers
 * of a view's games with a space after each one, the last included. The second test replaces the
 * list of games while an entry of the old one is still held.
 */
#include <gmock/gmock.h>

#include "engine/device/Device.h"
#include "engine/objects/Copy.h"
#include "engine/scenes/Resources.h"
#include "market/promotion/catalogue/GroupLoader.h"
#include "tests/TestGame.h"

using testing::Contains;

namespace {

class Groups : public testing::Test {
 protected:
  Groups() {
    // Set before the first step, so that harbour counts as installed when the groups are put
    // together.
    Device::Get().pretendedApps = {"harbour"};
    game.Step(2);
    views = Copy(Resources::Load<SceneObject>("views"));
    for (GroupLoader* view : views->AllBelow<GroupLoader>()) {
      // The views come from a resource, while these services live in the scene, so they have to be
      // connected here.
      view->Services = {Core(), Scenes::Get<FileClientCore>(), Events()};
    }
    game.Wait(0.5f);
  }
  static CrossPromoCoreBehaviour* Core() { return Scenes::Get<CrossPromoCoreBehaviour>(); }
  static ScriptableCrossPromoEvents* Events() { return Scenes::Get<ScriptableCrossPromoEvents>(); }
  std::string GamesOf(const char* view) const {
    std::string games;
    for (const auto& one : game.Get<GroupLoader>(view)->ShownGames())
      games += one.Info->BundleIdentifier + ' ';
    return games;
  }

  TestGame game{{.content = "tests/market/promotion/content", .scene = "shelf"}};
  SceneObject* views;
};

TEST_F(Groups, ShowTheGamesThatAreNotHere) {
  EXPECT_EQ(GamesOf("new"), "new c b a ");
  EXPECT_EQ(GamesOf("many"), "a b c new ");
  EXPECT_EQ(GamesOf("all"), "a harbour b c new d ") << "but never the one that is played";
  EXPECT_EQ(GamesOf("none") + GamesOf("off") + GamesOf("unknown"), "");
  const auto log = game.TakeLog();
  EXPECT_THAT(log, Contains("Could not get game info! missing"));
  EXPECT_THAT(log, Contains("Won t show off group because its disabled"));
}

TEST_F(Groups, ANewListTakesTheOldOnesPlaceAndLeavesItsGamesToWhoeverHoldsThem) {
  // The group reads a, b, c, new, so this is b. It is a copy of the entry and has to stay usable
  // after the view has turned to other games.
  const ResolvedGameInfo held = game.Get<GroupLoader>("many")->ShownGames()[1];
  const auto early = Core()->Tracker().UpdateConfigAsync("town.json", {});
  // The first update has to be over before the second is started, so that later.json is the list
  // that remains.
  ASSERT_TRUE(game.WaitUntil([&] { return early.IsOver(); }));
  Core()->Tracker().UpdateConfigAsync("later.json", {});
  game.Wait(0.5f);
  EXPECT_EQ(GamesOf("many"), "d ");
  EXPECT_EQ(held.Info->BundleIdentifier, "b");
  EXPECT_EQ(held.Reference->GameInfoKey, "b");
}

}  // namespace
