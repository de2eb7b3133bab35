/*
 * Sends a game through doors that need much or little memory and compares what the process holds
 * with the amount before. Memory that one of the last doors needed must stay; after a row of small
 * doors it must be returned.
 */
#include "engine/app/SpareMemory.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include <fstream>
#include <vector>

#include "engine/drawing/Drawing.h"
#include "engine/time/MainThread.h"
#include "tests/TestGame.h"

namespace {

long MemoryHeld() {  // MB
  long all = 0, resident = 0;
  std::ifstream("/proc/self/statm") >> all >> resident;
  return resident * sysconf(_SC_PAGESIZE) >> 20;
}

// Through a door whose pictures take so many parts of 10 MB for a moment; then the child plays there.
void GoThroughDoor(TestGame& game, std::size_t parts) {
  Drawing::ShowWorld(false);
  {
    const std::vector<std::vector<char>> pictures(parts, std::vector<char>(10 << 20, 'x'));
    game.Step();
  }
  Drawing::ShowWorld(true);
  game.Wait(15);
  Workers::WaitUntilIdle();
}

TEST(SpareMemoryTest, WhatDoorsNeedStaysAndWhatNoneOfTheLastNeededGoesBack) {
#ifdef __SANITIZE_ADDRESS__
  GTEST_SKIP() << "it has a memory of its own";
#endif
  TestGame game;
  const long before = MemoryHeld();
  // A single small door between large ones must not give the memory back.
  for (int i = 0; i < 3; ++i) {
    GoThroughDoor(game, 20);
    EXPECT_GT(MemoryHeld(), before + 150) << "the next door has to take it anew";
    GoThroughDoor(game, 1);
  }
  // With the small door that ended the loop, these make six in a row.
  for (int i = 0; i < 5; ++i) GoThroughDoor(game, 1);
  EXPECT_LT(MemoryHeld(), before + 50);
}

}  // namespace
