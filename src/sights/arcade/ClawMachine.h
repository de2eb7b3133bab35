#pragma once

#include "engine/drawing/SortingGroup.h"
#include "engine/objects/Routine.h"
#include "engine/tween/Tween.h"
#include "framework/actions/ActionAudioControl.h"
#include "framework/actions/ActionSceneObjectAnimator.h"
#include "framework/actions/ActionSpriteAnimator.h"
#include "framework/actions/ActionSpriteSwap.h"
#include "framework/interaction/Clickable.h"

class Socket;
class SocketHandlerBase;

// A claw above a heap of toys. The stick moves it sideways; for a coin the button lets it down. What lies
// below its tip comes along, and falls where the claw rests.
class ClawMachine : public Component {
 public:
  // Places of the claw are those below its parent.
  Ref<Transform> claw;
  MAYBE Ref<Transform> clawArm, clawHand1, clawHand2;  // parts of the claw, for designers
  Ref<Transform> raycastOrigin;                        // its tip
  Ref<Socket> clawSocket;
  Ref<Socket> coinSocket;
  Ref<Socket> wonToySocket;      // gets what still hangs there when the child leaves
  Ref<Clickable> clawMovingArm;  // the stick; its first child is the lever
  Ref<Clickable> goDownButton;
  MAYBE Ref<SortingGroup> edgeColliderSorting;     // what a falling prize is behind first, and then before
  MAYBE Ref<ActionSpriteAnimator> lightAnimation;  // hidden until somebody wins
  Ref<ActionSceneObjectAnimator> coinDisplay;      // on while there is a coin to play
  std::vector<Ref<ActionSpriteSwap>> smileyFaces;  // won, lost
  MAYBE Ref<ActionAudioControl> clawMovingLoopSound;
  MAYBE Ref<ActionAudioControl> dropPrizeSound;
  Vector2 minMaxClawXPosition;                // leftmost, rightmost
  Vector2 minMaxClawYPosition;                // lowest; nothing asks for y
  Vector2 minMaxSortingForEdgeCollider;       // its orders after a prize fell: at once, and a moment later
  Vector2 dropPrizeClawPosition;              // where it rests
  LayerMask raycastLayerMask;                 // of prizes
  float moveSpeed = 0.02f;                    // units in a thirtieth of a second, sideways and down
  float timeToMoveToDropDownPosition = 0.5f;  // seconds
  float winLoseAnimationDuration = 0;         // seconds
  bool canMoveRight = true, canMoveLeft = true;
  bool hasCoin = false;
  bool hasToRotateStickRight = true, hasToRotateStickLeft = true;  // the lever does not lean there yet

  void AddCoin();
  void UseCoin();
  void ResetMachine();
  void MoveArmToDropDownPosition();  // takes its time
  void SetArmPositionToDropDownPosition();
  void ClawLetGoOfItem();  // into the wonToySocket
  void DisableAllAnimations();

 private:
  void OnStart() override;
  void Rest();

  void ClawMovingArmOnPointerDown();
  void ClawMovingArmOnPointerHold(HoldInputData finger);
  void ClawMovingArmOnPointerUp();
  void Lean(float degrees);
  void MoveArm(float side);  // -1 or 1

  void LetClawDown();
  Routine Play();
  bool Grab();
  void HandOver(SocketHandlerBase* prize, Socket* to);  // or it falls
  void DropPrize();
  void PutEdgeBehind();
  Routine ShowFace(int face);

  TweenHandle _return;
};
