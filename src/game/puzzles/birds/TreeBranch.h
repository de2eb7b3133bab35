#pragma once

#include "engine/physics/Collider2D.h"
#include "framework/actions/ActionSceneObjectAnimator.h"
#include "game/puzzles/birds/Bird.h"

class BirdController;

// A branch with places for birds: one of the game, or the home of a colour.
class TreeBranch : public Component {
 public:
  MAYBE Ref<Clickable> branchClickable;                    // none at home
  std::vector<Ref<Collider2D>> birdSockets;                // places, from the trunk outwards
  bool isEnabled = false;                                  // it has slid into view
  Bird::BirdColor branchColor = Bird::BirdColor::DEFAULT;  // whose home it is
  float showPosition = 0, hidePosition = 0;                // x
  MAYBE Ref<ActionSceneObjectAnimator> branchAnimator;     // plays while the branch offers itself to birds

  Event<TreeBranch*> OnTapped;

  static TreeBranch* Of(const Bird* bird) { return bird->object->GetAbove<TreeBranch>(); }
  std::vector<Bird*> Birds() const;
  std::vector<Bird*> OuterGroup() const;  // those of one colour at the outer end: only they can leave
  std::vector<Transform*> FreePlaces() const;
  bool IsHome() const { return branchColor != Bird::BirdColor::DEFAULT; }

  void Show(float seconds);
  bool IsHidden() const { return !_isShown; }  // and not on its way
  void Call(bool isOn);  // shows birds that have been chosen that there is room for them

 private:
  void OnCreate() override;

  bool _isShown = false;

 public:
  // Kept for files.
  KEPT_BEFORE(isEnabled) std::vector<Ref<Bird>> birdGroupOnEdge;
  KEPT_BEFORE(branchColor) bool isExtra = false;
  KEPT_BEFORE(branchColor) MAYBE Ref<BirdController> birdController;
};
