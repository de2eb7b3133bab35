#pragma once

#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>
#include <functional>
#include <type_traits>

#include "tests/games/Ideas.h"
#include "tests/games/TownState.h"

// What all tests with random games share.

using Faults = std::vector<std::string>;  // empty when a game went well
using Gestures = std::vector<Gesture>;

// For the files of a game, or a copy of them.
struct Folder {
  Folder();
  explicit Folder(const Folder& other);
  ~Folder();
  std::filesystem::path path;
};

// All in which a child can play.
std::vector<std::string> InhabitedRooms();

// Whatever was logged as an error.
void AddErrors(const TestGame& game, Faults& faults);

// Leaves out all that the fault does not need.
template <class List>
List Shrink(List whole, const std::function<bool(const std::type_identity_t<List>&)>& fails) {
  if (std::getenv("WHOLE")) return whole;  // it takes long, and many games may have the same fault
  for (std::size_t size = whole.size() / 2; size > 0; size /= 2) {
    for (std::size_t at = 0; at + size <= whole.size();) {
      List shorter = whole;
      const auto first = shorter.begin() + std::ptrdiff_t(at);
      shorter.erase(first, first + std::ptrdiff_t(size));
      if (fails(shorter)) {
        whole = std::move(shorter);
      } else {
        at += size;
      }
    }
  }
  return whole;
}

// So many games, or as tests/random asks for.
testing::internal::ParamGenerator<int> Seeds(int count);

// The same of those that have an order: others on each DAY, which is a number. No day may be red without a
// new fault: whoever adds such a kind, or changes what its games do, plays all of them once with
// tests/random.
testing::internal::ParamGenerator<int> Turns(int count);

// Which of so many it is. One after the other lies far apart, so that a few of them see much of the town, and
// after the last one they begin again.
std::size_t TurnOf(int turn, std::size_t count);
