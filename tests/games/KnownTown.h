#pragma once

#include <memory>

#include "tests/games/RandomGame.h"
#include "tests/games/Scripts.h"
#include "tests/games/TownState.h"

// Games in a town in which every room has been opened once, so that it is known how all things are there.
class KnownTown : public testing::TestWithParam<int> {
 protected:
  static void SetUpTestSuite();

  // Lets a child play in a copy of the town, and tells what is wrong afterwards, with the story of the game.
  using Play = std::function<void(RandomGame&)>;
  Faults FaultsOf(const std::string& room, const Play& play, std::string& story);
  // What would be wrong for a child that now stops, or that has stopped and comes back. Ends the story.
  virtual Faults FaultsAfter(std::unique_ptr<RandomGame> child, const Folder& played, std::string& story) = 0;

  // Whatever has changed. What is lost, or cannot be had any more, is a fault.
  static TownState ComeBackTo(const std::filesystem::path& data, Faults& faults, int looks = kLooks);
  static std::vector<std::string> ChangedRooms(const std::filesystem::path& data);

  struct Town {
    Folder folder;
    std::vector<std::string> rooms;
    TownState state;
    SavedRooms files;
  };
  static inline std::unique_ptr<Town> _town;

 private:
  static bool HasCopies(const std::string& person);
};
