#pragma once

#include "engine/drawing/SortingGroup.h"
#include "engine/objects/Routine.h"
#include "engine/physics/Collider2D.h"
#include "framework/actions/ActionSpriteAnimator.h"
#include "framework/actions/ActionSpriteSwap.h"
#include "framework/actions/ActionTransform.h"

// The panel of a helipad: its levers let the big helicopter lift off, fly about, and land again. What makes
// no sense meanwhile takes no fingers.
class HelipadPanel : public Component {
 public:
  Ref<ActionSpriteAnimator> helicopterFlyingProgressDisplay;  // taken back, it asks for the landing
  Ref<ActionSpriteSwap> greenLight;
  Ref<ActionSpriteAnimator> helipadAnimation;
  Ref<ActionTransform> flyAwayLever;
  MAYBE Ref<ActionTransform> leverLightMask;
  MAYBE Ref<Collider2D> startHelicopterLever;
  MAYBE Ref<Collider2D> changeToGolfLever;  // in flight only; its ActionTransform is on a child
  MAYBE Ref<Collider2D> bladesButton;       // on the ground only
  std::vector<Ref<Collider2D>> customizationButtons;
  Ref<SceneObject> smallHelicopter;  // a model beside the pad
  Ref<Transform> bigHelicopter;
  float waitBetweenAnimations = 0;  // seconds from the start of one flight to the next
  // The flights, each with its order, start and size.
  std::vector<Ref<ActionTransform>> flyingAnimations;
  std::vector<int> flyingAnimationSorting;
  std::vector<Vector2> flyingAnimationStartPositions;
  std::vector<Vector2> flyingAnimationStartScale;
  Ref<ActionTransform> liftOffAnimation, landingAnimation;
  Vector2 landingStartPosition;

  void LiftOff();
  void EnableLiftOff() { SetLiftOffEnabled(true); }
  void DisableLiftOff() { SetLiftOffEnabled(false); }

 private:
  STORED int defaultBigHelicopterSorting = 0;  // on the pad
  STORED bool firstStart = true;
  STORED bool isOnGround = true;

  void OnStart() override;
  void ResetHelicopter();
  void SetLiftOffEnabled(bool isEnabled);
  void SetCustomizationEnabled(bool isEnabled);

  void FinishedLiftoff();
  void FlyNext();
  Routine Fly();
  void ExecuteFlyingAnimation(int index);
  void StopFlying();

  void AskForLanding() { hasToLand = true; }
  void LandIfNeeded();
  Routine Land();
  void PutOnPad(Vector2 place);
  void ResetFlightControls();
  void FinishedLanding();

  RoutineHandle flyingRoutine, landingRoutine;
  bool hasToLand = false;

 public:
  // Kept for files.
  KEPT_BEFORE(landingStartPosition) Vector2 liftOffStartPosition;
};
