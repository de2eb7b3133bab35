#include "engine/drawing/Sprite.h"
#include "framework/rooms/RoomTooltip.h"

#include <gmock/gmock.h>

#include <fstream>

#include "engine/objects/World.h"
#include "engine/scenes/Resources.h"
#include "tests/engine/device/TestFolder.h"
#include "tests/support/Heard.h"

namespace {

TEST(RoomTooltip, ShowsItsPicturesInTurn) {
  const TestFolder content;
  std::filesystem::create_directories(content / "pictures");
  RoomTooltip hints;
  for (const std::string name : {"a", "b", "c"}) {
    std::ofstream(content / "pictures/" + name + ".svg")
        << R"(<svg xmlns="http://www.w3.org/2000/svg" width="4" height="4"><rect width="4" height="4"/></svg>)";
    hints.spriteResources.emplace_back("Resources/" + name + ".svg");
  }
  Resources::Open(content.path);
  const auto next = [&](int count) {
    std::string names;
    while (count-- > 0) names += hints.GetNextTooltip()->name;
    return names;
  };

  hints.showRandomTooltips = false;
  EXPECT_EQ(next(4), "abca");
  hints.UnloadAllSprites();
  EXPECT_EQ(next(1), "b") << "the next time it goes on";

  hints.showRandomTooltips = true;
  for (int i = 0; i < 5; ++i) {
    std::string all = next(3);
    std::ranges::sort(all);
    EXPECT_EQ(all, "abc") << "none twice before the others";
  }

  RoomTooltip wrong;
  wrong.spriteResources = {ObjectPath("pictures/a.svg"), ObjectPath("pictures/d.svg")};
  const Heard log;
  EXPECT_EQ(wrong.GetNextTooltip()->name, "a");
  EXPECT_THAT(log.Lines(), testing::ElementsAre(testing::HasSubstr("no picture \"pictures/d.svg\"")));

  RoomTooltip none;
  none.AddTemporaryTooltip(hints.GetNextTooltip());
  EXPECT_EQ(none.GetNextTooltip(), nullptr) << "only together with a room's own";
  EndGame();
}

}  // namespace
