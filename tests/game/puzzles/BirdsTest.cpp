#include <filesystem>
#include <fstream>
#include <string>

#include "game/puzzles/birds/MiniGameBirdSorter.h"
#include "tests/game/puzzles/PuzzleTest.h"

namespace {

std::string WithoutColors(std::string picture) {
  for (std::size_t color = picture.find('#'); color != picture.npos; color = picture.find('#', color)) {
    const std::size_t end = picture.find_first_not_of("0123456789abcdef", color + 1);
    picture.erase(color, end - color);
  }
  return picture;
}

// Some children do not tell red from green.
TEST(Sorting, NeedsNoColors) {
  std::map<std::string, std::string> drawings;  // without their colours
  for (const auto& file : std::filesystem::directory_iterator(PROJECT_FOLDER / "content/pictures/puzzles")) {
    const std::string name = file.path().stem();
    const bool isSorted = name.starts_with("bird_") || name.starts_with("ball_");
    if (!isSorted || name.find('_') != name.rfind('_')) continue;  // a wing is only a part
    std::ifstream stream(file.path());
    const std::string picture(std::istreambuf_iterator<char>(stream), {});
    const auto [other, isNew] = drawings.emplace(WithoutColors(picture), name);
    EXPECT_TRUE(isNew) << name << " differs from " << other->second << " by nothing but its colours";
  }
  EXPECT_GE(drawings.size(), 12u);
}

class BirdsTest : public PuzzleTest {
 protected:
  BirdsTest() {
    birds = Open<MiniGameBirdSorter>(kBirds)->_controller;
    game.Wait(2.5f);
    for (Bird* bird : birds->inGameBirds) colors.insert(bird->color);
    for (TreeBranch* branch : birds->branches) {
      if (branch->isEnabled) shown.push_back(branch);
    }
  }
  std::vector<Bird*> OfColor(Bird::BirdColor color) const {
    std::vector<Bird*> found;
    for (Bird* bird : birds->inGameBirds) {
      if (bird->color == color) found.push_back(bird);
    }
    return found;
  }

  BirdController* birds;
  std::set<Bird::BirdColor> colors;
  std::vector<TreeBranch*> shown;
};

TEST_F(BirdsTest, EachLevelBeginsWithAnEmptyBranch) {
  EXPECT_EQ(colors.size(), 2u);
  EXPECT_FALSE(colors.contains(Bird::BirdColor::Yellow));
  EXPECT_EQ(birds->inGameBirds.size(), 8u);
  ASSERT_EQ(shown.size(), 3u);
  EXPECT_EQ(std::ranges::count_if(shown, [](const TreeBranch* branch) { return branch->Birds().empty(); }),
            1);
}

// Four of one colour sit behind one of the other colour, which is sent to its like, and on while it flies.
TEST_F(BirdsTest, OnlyTheOuterGroupIsAFamily) {
  const std::vector<Bird*> inner = OfColor(*colors.begin()), outer = OfColor(*colors.rbegin());
  for (Bird* bird : birds->inGameBirds) bird->transform->SetParent(nullptr, true);
  for (std::size_t i = 0; i < 4; ++i) inner[i]->FlyTo(shown[0]->birdSockets[i]->transform);
  outer[0]->FlyTo(shown[0]->birdSockets[4]->transform);
  for (std::size_t i = 1; i < 4; ++i) outer[i]->FlyTo(shown[1]->birdSockets[i - 1]->transform);
  game.Wait(2.5f);
  EXPECT_EQ(birds->inGameBirds.size(), 8u);

  int arrivals = 0;
  outer[0]->OnBirdArived += {birds, [&] { ++arrivals; }};
  for (const int branch : {2, 1}) {
    game.Tap(outer[0]->object);
    EXPECT_THAT(birds->selectedBirds, testing::ElementsAre(outer[0]));
    game.Tap(shown[branch]->birdSockets[5]->transform->Position().XY());
    game.Wait(1);
  }
  EXPECT_EQ(Counter(), "10");
  EXPECT_EQ(arrivals, 0) << "it was sent on";
  game.Wait(1);
  EXPECT_EQ(arrivals, 1);
  EXPECT_EQ(Fuel(), 2 + 10 / 5) << "now both families are free";
}

}  // namespace
