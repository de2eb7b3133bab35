#include "framework/rooms/StringRemapper.h"

#include <gtest/gtest.h>

namespace {

TEST(StringRemapper, FindsWhatHasBeenAdded) {
  EXPECT_EQ(StringRemapper::GetFromId(StringRemapper::GetHash("Kitchen")), std::nullopt);
  const std::int64_t kitchen = StringRemapper::Add("Kitchen");
  StringRemapper::Add("Playroom");
  EXPECT_EQ(kitchen, StringRemapper::GetHash("Kitchen"));
  EXPECT_EQ(StringRemapper::GetFromId(kitchen), "Kitchen");
}

}  // namespace
