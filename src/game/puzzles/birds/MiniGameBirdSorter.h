#pragma once

#include "game/puzzles/birds/BirdController.h"
#include "game/puzzles/frame/FreemiumMinigameBase.h"

// Birds that want to sit with their like. Each level has one colour and one branch more, up to the sixth.
class MiniGameBirdSorter : public FreemiumMinigameBase {
 public:
  Ref<BirdController> _controller;
  std::vector<Ref<AudioClip>> newBirdCirps;  // of a power-up
  Ref<AudioClip> oldBirdCirp;

  // Called by power-ups.
  void AddExtra5Moves();
  bool CanAddBranch() const;
  void AddBranch();
  void AddBirdTrashSound();
  void ResetBirdsSound();

 private:
  void OnCreate() override;
  void SetupBranches();
  void SetupBirds();
  void ChangeMovesLeft(int count);
  void MoveWasMade() { ChangeMovesLeft(_controller->movesLeft); }
  void ShowAddMovesPopUp();
  void WinLevel();
  void GoToNextLevelAndSetup();
};

// Keeps something in the middle of the screen, on the floor.
class ScreenCenterMover : public Component {
 public:
  NAMED("-995894699") Ref<SceneObject> centered;  // files know it by the key of its first name

 private:
  void OnEnable() override;
};
