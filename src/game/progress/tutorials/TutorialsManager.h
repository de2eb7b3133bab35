#pragma once

#include "engine/objects/SceneObject.h"
#include "framework/shell/ManagerBase.h"

class Tutorial;

// Knows how far the child has got with each thing that there is to learn. A hand shows the next step, and
// waits as long as something else has the child's attention.
class TutorialsManager : public ManagerBase {
 public:
  struct TutorialType {
    int stepIndex = 0;  // that is next; below 0 the first one does not begin by itself
    std::string name;   // settings have the progress under it
    std::vector<Ref<Tutorial>> steps;
  };

  std::vector<TutorialType> _tutorialsList;
  bool isAnimatingTruck = false, isAnimatingDailyGift = false, isAnimatingTutorial = false;
  MAYBE Ref<SceneObject> tutorialHand;  // of all steps that have none of their own; see TutorialHand

  bool IsBusy() const { return isAnimatingTruck || isAnimatingDailyGift || isAnimatingTutorial; }
  int SavedStep(int type) const;  // how far the child has got with it

  // Whether the hand has shown it once to its end.
  bool WasSeen(const Tutorial* step) const;
  void RememberSeen(const Tutorial* step);

  void AddTutorial(Tutorial* step);
  void TutorialStepFinished(Tutorial* step);  // the next one shows itself

  int Order() const override { return ManagerOrder::TUTORIAL_MANAGER; }

 private:
  TutorialType& TypeOf(const Tutorial* step);
  std::string SeenKey(const Tutorial* step) const;
};

// The hand of the main scene: it enters itself in the manager.
class TutorialHand : public Component {
 private:
  void OnCreate() override;
};
