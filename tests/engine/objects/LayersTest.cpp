/*
 * Checks that layers are found by name and number, which bits their masks hold, that a wrong table
 * is refused without harming the current one, and that the table ends with the game.
 */
#include "engine/objects/Layers.h"

#include <gmock/gmock.h>

#include "engine/objects/World.h"

TEST(Layers, KnowEachOtherByNameAndNumber) {
  Layers::Set({{{"floor", 1, {}}, {"zone", 31, {"zone", "floor"}}}});
  EXPECT_EQ(Layers::Find("zone"), 31);
  EXPECT_EQ(Layers::Find("cellar"), -1);
  EXPECT_THAT(Layers::AllNames(), testing::ElementsAre("Default", "floor", "zone"));
  EXPECT_EQ(Layers::Mask(0), -1);
  // The names listed with a layer are those it leaves out, and this works both ways: zone lists
  // floor, so floor lacks bit 31 and zone lacks bits 31 and 1.
  EXPECT_EQ(Layers::Mask(1), INT32_MAX);
  EXPECT_EQ(Layers::Mask(31), INT32_MAX & ~2);
  // In turn: a number above 31, a number used twice, a name used twice, and a name that no layer
  // has.
  for (const Layers::Table& wrong : std::vector<Layers::Table>{{{{"attic", 32, {}}}},
                                                               {{{"attic", 1, {}}, {"roof", 1, {}}}},
                                                               {{{"attic", 1, {}}, {"attic", 2, {}}}},
                                                               {{{"attic", 1, {"cellar"}}}}}) {
    EXPECT_THROW(Layers::Set(wrong), std::invalid_argument);
  }
  EXPECT_EQ(Layers::NameOf(1), "floor");
  EndGame();
  EXPECT_EQ(Layers::Find("floor"), -1) << "the next game has its own";
}
