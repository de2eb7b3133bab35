/*
 * Sends a random set of colours out to the branches, moves groups between branches on taps, and
 * flies full families home. Where a bird sits is not recorded: it is read from the object tree,
 * which FlyTo changes at once, so a place is taken as soon as a bird sets off. SelectBirds must
 * fill selectedBirds before SendTo moves anything, and the end of a level is judged when a bird
 * lands, not on the tap.
 */
#include "game/puzzles/birds/BirdController.h"

#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"
#include "game/puzzles/birds/MiniGameBirdSorter.h"

namespace {

using BirdColor = Bird::BirdColor;

constexpr int kFamily = 4;
// Yellow ones stay at home.
constexpr BirdColor kPlayingColors[] = {BirdColor::Blue,     BirdColor::Green, BirdColor::Brown,
                                        BirdColor::DarkBlue, BirdColor::Pink,  BirdColor::Red,
                                        BirdColor::Grey};

}  // namespace

void BirdController::OnCreate() {
  // If birdDatabase was set beforehand, nothing is collected, so both lists of branches must have
  // been set too.
  if (birdDatabase.empty()) {
    for (Bird* bird : object->AllBelow<Bird>()) birdDatabase.push_back(bird);
    for (TreeBranch* branch : object->AllBelow<TreeBranch>()) {
      (branch->IsHome() ? defaultBranches : branches).push_back(branch);
    }
  }
  for (Bird* bird : birdDatabase) {
    bird->OnTapped += {this, &BirdController::SelectBirds};
    bird->OnBirdArived += {this, &BirdController::SendFullBranchesAway};
  }
  for (TreeBranch* branch : branches) branch->OnTapped += {this, &BirdController::SendTo};
}

// --- from home ---

void BirdController::SetupBirds() {
  std::vector<BirdColor> colors(std::begin(kPlayingColors), std::end(kPlayingColors));
  Shuffle(colors);
  colors.resize(std::min(std::size_t(currentLevel), colors.size()));
  inGameBirds.clear();
  for (Bird* bird : birdDatabase) {
    if (Contains(colors, bird->color)) inGameBirds.push_back(bird);
  }
  Shuffle(inGameBirds);
  for (Bird* bird : inGameBirds) {
    if (const TreeBranch* branch = FindBirdRandomPlace(bird->color)) {
      // The bird takes this place at once, so the next call of FreePlaces no longer lists it.
      bird->FlyTo(branch->FreePlaces().front());
    } else {
      Debug::LogErrorCat("There is no place for ", bird->object->name);
    }
  }
}

// Not the last branch, not one that still slides into view, and none where the bird would complete a family.
TreeBranch* BirdController::FindBirdRandomPlace(BirdColor color) const {
  std::vector<TreeBranch*> places;
  for (TreeBranch* branch : branches) {
    const auto isAlike = [=](const Bird* bird) { return bird->color == color; };
    const bool isFree = branch->isEnabled && !branch->FreePlaces().empty() && branch != branches.back();
    // Alike birds count anywhere on the branch, not just at its outer end: with three blue ones
    // there, a fourth goes elsewhere.
    if (isFree && std::ranges::count_if(branch->Birds(), isAlike) < kFamily - 1) places.push_back(branch);
  }
  return places.empty() ? nullptr : Random::Pick(places);
}

// --- from branch to branch ---

void BirdController::SelectBirds(Bird* bird) {
  const TreeBranch* home = TreeBranch::Of(bird);
  const std::vector<Bird*> group = home->OuterGroup();
  if (!sorter->IsPlaying() || home->IsHome() || !Contains(group, bird)) return;
  EndSelection();
  selectedBirds.assign(group.begin(), group.end());
  for (Bird* selected : group) selected->IncreaseSize();
  for (TreeBranch* branch : branches) {
    branch->Call(branch != home && branch->FreePlaces().size() >= group.size());
  }
}

void BirdController::EndSelection() {
  for (Bird* bird : std::exchange(selectedBirds, {})) bird->ResetSize();
  for (TreeBranch* branch : branches) branch->Call(false);
}

void BirdController::SendTo(TreeBranch* branch) {
  const std::vector<Transform*> places = branch->FreePlaces();
  if (!sorter->IsPlaying() || selectedBirds.empty() || movesLeft == 0 || places.size() < selectedBirds.size())
    return;
  if (TreeBranch::Of(selectedBirds.front()) == branch) return;
  // A copy, because EndSelection empties selectedBirds. The places were also read before the first
  // bird left, so each index is a different one.
  const std::vector<Ref<Bird>> birds = selectedBirds;
  EndSelection();
  for (std::size_t i = 0; i < birds.size(); ++i) birds[i]->FlyTo(places[i]);
  // One move whatever the size of the group, taken off before the event because its listener reads
  // movesLeft.
  --movesLeft;
  OnMoveDone();
}

// --- and home ---

// All branches are looked at: birds that left one may have uncovered a family there.
void BirdController::SendFullBranchesAway(Bird* bird) {
  // Birds sent home land as well, and without this each of them could announce the finished level
  // again.
  if (TreeBranch::Of(bird)->IsHome()) return;
  for (const TreeBranch* branch : branches) {
    const std::vector<Bird*> group = branch->OuterGroup();
    // Birds in the air count as sitting here, so the first one to land can send off the whole
    // family.
    if (group.size() == kFamily) SendBirdsAway(group.front()->color);
  }
  const bool isFlying = std::ranges::any_of(inGameBirds, [](const Bird* other) { return other->IsFlying(); });
  // Tested before the moves, so that a family completed with the last move still wins.
  if (inGameBirds.empty()) {
    OnLevelComplete();
  } else if (movesLeft == 0 && !isFlying) {
    OnMovesUsedUp();
  }
}

void BirdController::SendBirdsAway(BirdColor color) {
  EndSelection();
  const auto isOfColor = [=](const Bird* bird) { return bird->color == color; };
  std::erase_if(inGameBirds, isOfColor);
  const auto home =
      std::ranges::find(defaultBranches, color, [](const TreeBranch* branch) { return branch->branchColor; });
  for (Bird* bird : birdDatabase) {
    if (isOfColor(bird)) bird->FlyTo((*home)->FreePlaces().front());
  }
}
