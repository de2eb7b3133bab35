/*
 * Checks how options are read from JSON, looked up by key and type, and narrowed to one of several
 * weighted values by a number the device keeps. The last test covers the flat list of
 * customizations from which a report takes its index.
 */
#include <gmock/gmock.h>

#include "engine/json/Json.h"
#include "framework/services/Customizer.h"
#include "framework/services/ResolvedGameInfo.h"
#include "tests/TestGame.h"

using testing::ElementsAre;

namespace {

TEST(CrossPromoOptions, EachDeviceSeesOneOfSeveralValues) {
  // The expected indexes follow from adding offset and device number, starting over above 1 and
  // scaling to the total weight. With weights 1 and 3, 0.7 + 0.5 gives 0.2 * 4 = 0.8, within the
  // first entry's 1; 0.7 + 0.6 gives 1.2 and so the second. A bound belongs to the lower entry,
  // and a sum of exactly 1 does not start over.
  const struct {
    std::vector<int> weights;
    double offset, device;
    int index;
  } cases[] = {{{1, 1}, 0, 0.5, 0},   {{1, 1}, 0, 0.51, 1},  {{1, 3}, 0.7, 0.5, 0},
               {{1, 3}, 0.7, 0.6, 1}, {{0, 5}, 0, 0, 0},     {{2, 2, 0}, 0, 1, 1},
               {{0, 0}, 0.3, 0.3, 0}, {{1, 1}, 0.5, 0.5, 1}, {{5, -5, 5}, 0, 0.5, 0}};
  for (const auto& one : cases) {
    ABTextureAssetDynamicProperty option;
    option.Offset = one.offset;
    for (const int weight : one.weights) option.Values.push_back({weight, ""});
    EXPECT_EQ(option.GetEntry(one.device) - option.Values.data(), one.index)
        << one.offset << ' ' << one.device;
  }
  EXPECT_EQ(ABTextureAssetDynamicProperty().GetEntry(0.5), nullptr);
}

TEST(CrossPromoOptions, TheDeviceKeepsItsNumber) {
  TestGame game;
  const double number = ABIdentifier();
  EXPECT_GE(number, 0);
  EXPECT_LT(number, 1);
  game.Restart();
  EXPECT_EQ(ABIdentifier(), number);
}

TEST(CrossPromoOptions, AreFoundByKeyAndKind) {
  GameInfo game;
  Json::Read(R"({ "BooleanOptions": [{ "Key": "a", "Value": true }], "AssetOptions": [{ "Key": "icon" }],
                  "ABAssetOptions": [{ "Key": "icon", "Values": [{ "Weight": 1, "Value": "farm.png" }] },
                                     { "Key": "empty" }],
                  "StringOptions": [{ "Key": "a", "Value": "text" }], "Unknown": 1 })",
             game);
  std::string keys;
  for (const DynamicProperty* option : game.GetOptions()) keys += option->Key + ' ';
  // Strings come first although the JSON begins with booleans: the order goes by type, not by the
  // text.
  EXPECT_EQ(keys, "a a icon icon empty ");
  EXPECT_EQ(game.GetOptions()[0], game.TryGetProperty<StringDynamicProperty>("a"));
  EXPECT_TRUE(game.IsOn("a"));
  EXPECT_FALSE(game.IsOn("A"));
  // The second argument is the answer for a missing key, and keys are case-sensitive.
  EXPECT_TRUE(game.IsOn("A", true));

  TestGame device;
  EXPECT_EQ(TryGetAbTexture(game, "icon")->Key, "farm.png");
  EXPECT_FALSE(TryGetAbTexture(game, "empty")) << "as if it were not there";
}

TEST(CrossPromoOptions, ReportsTellWhichValueAPlaceShowed) {
  const auto part =
      std::make_shared<Customizer>(Customizer{"b", {{"q", "y", 1, false}, {"r", "z", 2, true}}});
  const Customizer view{"a", {{"p", "x", 3, false}}, part};
  std::vector<std::string> all;
  for (const auto& one : view.GetFullCustomizations()) all.push_back(one.Path + ' ' + one.Key + one.Value);
  EXPECT_THAT(all, ElementsAre("a px", "a.b qy", "a.b rz"));
  // Only r is marked true, with the number 2, and its path is a.b; the entry at a is unmarked,
  // hence -1 below.
  EXPECT_EQ(GetABIndex(view.GetFullCustomizations(), view.FullPath()), 2);
  EXPECT_EQ(GetABIndex(view.GetFullCustomizations(), "a"), -1);
}

}  // namespace
