#pragma once

#include "game/puzzles/birds/TreeBranch.h"

class MiniGameBirdSorter;

// Brings birds from home to the branches of the game, and from one branch to another. Four of a colour at the
// end of a branch are a family, and fly home.
class BirdController : public Component {
 public:
  std::vector<Ref<Bird>> selectedBirds;
  std::vector<Ref<Bird>> inGameBirds;            // that are not home again
  std::vector<Ref<Bird>> birdDatabase;           // all birds. These three are what lies below unless set
  std::vector<Ref<TreeBranch>> branches;         // of the game
  std::vector<Ref<TreeBranch>> defaultBranches;  // homes, one for each colour
  int movesLeft = 0;
  int currentLevel = 0;  // so many colours take part
  Ref<MiniGameBirdSorter> sorter;

  Event<> OnMoveDone, OnLevelComplete, OnMovesUsedUp;

  void SetupBirds();

 private:
  void OnCreate() override;
  TreeBranch* FindBirdRandomPlace(Bird::BirdColor color) const;
  void SelectBirds(Bird* bird);
  void EndSelection();
  void SendTo(TreeBranch* branch);
  void SendFullBranchesAway(Bird* bird);
  void SendBirdsAway(Bird::BirdColor color);
};
