#include "framework/shell/HandleList.h"

#include <gmock/gmock.h>

#include "engine/time/PerGame.h"

using testing::ElementsAre;

namespace {

TEST(HandleList, GivesBackThoseOfAValue) {
  RefCounter banner, gift;
  std::vector<unsigned> counts;
  banner.CountChanged += {&counts, [&](RefCounter*, unsigned count) { counts.push_back(count); }};
  HandleList<std::string> handles;
  for (const char* who : {"menu", "shop", "menu"}) handles.Add(banner.GetHandle(), who);
  handles.Add(gift.GetHandle(), "menu");
  handles.Dispose("menu", false);
  EXPECT_EQ(gift.RefCount(), 0u);
  EXPECT_THAT(counts, ElementsAre(1, 2, 3, 2, 1));

  // Whoever takes a new handle when the last is given back keeps it.
  banner.CountChanged += {&counts, [&](RefCounter*, unsigned count) {
                            if (count == 0) handles.Add(gift.GetHandle(), "late");
                          }};
  handles.DisposeHandles();
  EXPECT_EQ(banner.RefCount(), 0u);
  EXPECT_EQ(gift.RefCount(), 1u);
  handles.Dispose("late", true);
  EXPECT_EQ(gift.RefCount(), 0u);
}

}  // namespace
