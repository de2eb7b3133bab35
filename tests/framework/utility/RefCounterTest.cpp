/*
 * Checks that RefCounter reports each change in the number of live handles.
 */
#include "framework/utility/RefCounter.h"

#include <gmock/gmock.h>

#include "engine/objects/World.h"
#include "tests/framework/utility/actors/Actors.h"

using testing::ElementsAre;

namespace {

TEST(RefCounter, TellsHowManyHandlesThereAre) {
  std::vector<unsigned> counts;
  auto counter = std::make_unique<RefCounter>();
  counter->CountChanged += {&counts, [&](RefCounter*, unsigned count) { counts.push_back(count); }};
  RefCounter::Handle first = counter->GetHandle();
  {
    RefCounter::Handle second = counter->GetHandle();
    // The move swaps the two handles, so the count stays 2 until second leaves the scope with the
    // old one.
    first = std::move(second);
    EXPECT_EQ(counter->RefCount(), 2u);
  }
  first.Dispose();
  // A second Dispose changes nothing, so no further count is reported.
  first.Dispose();
  EXPECT_THAT(counts, ElementsAre(1, 2, 1, 0));
  first = counter->GetHandle();
  counter.reset();
  // A handle may outlive its counter, and disposing of it then must still work.
  first.Dispose();
}

}  // namespace
