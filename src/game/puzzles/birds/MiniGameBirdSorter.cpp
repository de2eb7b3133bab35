/*
 * Leads the bird game through its levels: it shows branches, lets the controller send out the
 * birds, and answers the controller's events with a new count, a panel or a win. A win starts a
 * timer that adds a branch and sets up the next level. The number of moves lives in the
 * controller, and changes made here go through ChangeMovesLeft so that the display agrees.
 */
#include "game/puzzles/birds/MiniGameBirdSorter.h"

#include "engine/drawing/Camera.h"
#include "engine/drawing/Screen.h"
#include "framework/utility/ListExtensions.h"
#include "game/puzzles/frame/MinigameUIController.h"

namespace {

constexpr int kFirstLevel = 2, kLastLevel = 6;
constexpr int kMovesPerLevel = 6;
constexpr int kMovesPerFuel = 5, kMostFuelForMoves = 5;
// Seconds.
constexpr float kBranchSlide = 0.69f, kNewBranchSlide = 1, kSlowBranchSlide = 1.25f;
constexpr float kBeforeBirds = 1;  // the slow branch is not in place by then, and stays empty
constexpr float kBeforeNextLevel = 5;

}  // namespace

void MiniGameBirdSorter::OnCreate() {
  Frame()->OnExtraMovesAddWatched += {this, &MiniGameBirdSorter::AddExtra5Moves};
  _controller->OnMoveDone += {this, &MiniGameBirdSorter::MoveWasMade};
  _controller->OnMovesUsedUp += {this, &MiniGameBirdSorter::ShowAddMovesPopUp};
  _controller->OnLevelComplete += {this, &MiniGameBirdSorter::WinLevel};
  _controller->currentLevel = kFirstLevel;
  ChangeMovesLeft(kMovesPerLevel * kFirstLevel);
  SetupBranches();
  Invoke(&MiniGameBirdSorter::SetupBirds, kBeforeBirds);
}

void MiniGameBirdSorter::SetupBranches() {
  auto& branches = _controller->branches;
  // This shuffles the controller's own list, and the order stays in use: the first three branches
  // are shown now, AddBranch takes later ones in turn, and the last gets no birds at setup.
  Shuffle(branches);
  for (int i = 0; i <= kFirstLevel; ++i) branches.at(i)->Show(i == 0 ? kSlowBranchSlide : kBranchSlide);
}

void MiniGameBirdSorter::SetupBirds() {
  _controller->SetupBirds();
  LevelBegins();
}

// --- moves ---

void MiniGameBirdSorter::ChangeMovesLeft(int count) {
  _controller->movesLeft = count;
  Frame()->ShowRemaining(count);
}

void MiniGameBirdSorter::AddExtra5Moves() {
  ChangeMovesLeft(_controller->movesLeft + kExtraMoves);
  AddMultiplier(kExtraMovesFuel);
}

void MiniGameBirdSorter::ShowAddMovesPopUp() { Frame()->ActivateExtraMovesPanel(); }

// --- levels ---

void MiniGameBirdSorter::WinLevel() {
  // Whole fives of unused moves add to the level, up to five: level 3 with 11 moves left gives 3 +
  // 2 = 5.
  Win(_controller->currentLevel + std::min(_controller->movesLeft / kMovesPerFuel, kMostFuelForMoves));
  Invoke(&MiniGameBirdSorter::GoToNextLevelAndSetup, kBeforeNextLevel);
}

void MiniGameBirdSorter::GoToNextLevelAndSetup() {
  int& level = _controller->currentLevel;
  if (level < kLastLevel) {
    // The new branch is still sliding when SetupBirds runs below, so it starts empty and gives
    // room for sorting.
    AddBranch();
    ++level;
  }
  ChangeMovesLeft(kMovesPerLevel * level);
  SetupBirds();
}

// --- help ---

bool MiniGameBirdSorter::CanAddBranch() const {
  return _controller->currentLevel < kLastLevel &&
         !std::ranges::all_of(_controller->branches,
                              [](const TreeBranch* branch) { return branch->isEnabled; });
}

void MiniGameBirdSorter::AddBranch() {
  for (TreeBranch* branch : _controller->branches) {
    // Show marks the branch at once, so a second call during the slide picks the next one. With
    // none hidden, nothing happens.
    if (branch->IsHidden()) return branch->Show(kNewBranchSlide);
  }
}

void MiniGameBirdSorter::AddBirdTrashSound() {
  for (const Bird* bird : _controller->birdDatabase) bird->birdTap->SetAudioClip(Random::Pick(newBirdCirps));
}

void MiniGameBirdSorter::ResetBirdsSound() {
  for (const Bird* bird : _controller->birdDatabase) bird->birdTap->SetAudioClip(oldBirdCirp);
}

// --- the middle ---

void ScreenCenterMover::OnEnable() {
  const Camera* camera = Camera::Main();
  if (camera)
    centered->transform->SetPosition({camera->ScreenToWorld({float(Screen::Width()) / 2, 0}).x, 0, 0});
}
