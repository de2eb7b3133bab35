#pragma once

#include <cstddef>

// Counts what is taken from the heap, for promises such as "no allocation per frame":
//
//   const Allocations allocations;
//   FrameLoop::Step();
//   EXPECT_EQ(allocations.Count(), 0u);
class Allocations {
 public:
  Allocations();
  std::size_t Count() const;

 private:
  std::size_t _before;
};

// Of the whole heap, whoever looks after it.
std::size_t BytesInUse();
