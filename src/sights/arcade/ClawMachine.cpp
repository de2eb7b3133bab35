/*
 * Plays rounds of a claw game. A coin sets hasCoin and closes the slot, holding the stick moves
 * the claw sideways, and the button spends the coin and starts Play, which lowers the claw until
 * it grabs something or is at its lowest. From there two routines run side by side: Play brings
 * the prize back and drops it, while ShowFace shows the outcome and then makes the machine ready
 * again. The colliders of slot and stick decide what can be used at the moment, and _return is the
 * claw's way back, during which the stick does not move it.
 */
#include "sights/arcade/ClawMachine.h"

#include "engine/physics/Collider2D.h"
#include "engine/physics/Physics.h"
#include "engine/time/Time.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/interaction/Zone.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/utility/ListExtensions.h"
#include "framework/utility/space/TransformExtensions.h"
#include "sights/arcade/ArcadeEvents.h"

namespace {

constexpr float kLean = 40;          // degrees, of the lever
constexpr float kBehindEdge = 0.5f;  // seconds
constexpr int kHappy = 0, kSad = 1;  // of the faces

void SetOpen(const Component* part, bool isOpen) { ComponentSetActive<Collider2D>(part, isOpen); }

}  // namespace

void ClawMachine::OnStart() {
  BeforeSave({this, &ClawMachine::Rest});
  coinSocket->onReceivedHandlerBase += {this, &ClawMachine::AddCoin};
  clawMovingArm->onPointerDown += {this, &ClawMachine::ClawMovingArmOnPointerDown};
  clawMovingArm->onPointerHold += {this, &ClawMachine::ClawMovingArmOnPointerHold};
  clawMovingArm->onPointerUp += {this, &ClawMachine::ClawMovingArmOnPointerUp};
  goDownButton->onPointerTap += {this, &ClawMachine::LetClawDown};
  SetOpen(coinSocket, true);
}

// Nothing is saved in the claw, and after a pause it does not go on by itself.
void ClawMachine::Rest() {
  // Play and ShowFace have to end first, or they would go on moving a claw that has just been put
  // to rest. The prize is handed over while it still hangs in the claw.
  StopRoutines();
  DisableAllAnimations();
  ClawLetGoOfItem();
  SetArmPositionToDropDownPosition();
  ResetMachine();
}

void ClawMachine::ResetMachine() {
  coinDisplay->object->SetActive(true);
  SetOpen(coinSocket, true);
  SetOpen(clawMovingArm, true);
  MoveArmToDropDownPosition();
}

// --- coins ---

void ClawMachine::AddCoin() {
  hasCoin = true;
  coinDisplay->Execute();
  // One coin at a time: the slot stays closed through the game until ResetMachine opens it.
  SetOpen(coinSocket, false);
  SetOpen(clawMovingArm, true);  // the button has closed it if somebody tried that without a coin
}

void ClawMachine::UseCoin() {
  hasCoin = false;
  coinDisplay->Revert();
}

// --- the stick ---

void ClawMachine::ClawMovingArmOnPointerDown() { Switch(clawMovingLoopSound, true); }

void ClawMachine::ClawMovingArmOnPointerHold(HoldInputData finger) {
  const float side = finger.worldPosition.x - clawMovingArm->transform->Position().x;
  if (side == 0) return;
  Lean(side < 0 ? kLean : -kLean);
  hasToRotateStickLeft = side > 0;
  hasToRotateStickRight = side < 0;
  const auto* stick = clawMovingArm->Get<Collider2D>();
  // The lever has leaned by now, so it still follows the finger while the claw takes no orders.
  if (_return || (stick && !stick->IsEnabled())) return;  // it moves by itself
  MoveArm(side < 0 ? -1 : 1);
}

void ClawMachine::ClawMovingArmOnPointerUp() {
  Switch(clawMovingLoopSound, false);
  hasToRotateStickLeft = hasToRotateStickRight = true;
  Lean(0);
}

void ClawMachine::Lean(float degrees) {
  if (auto* stick = clawMovingArm->transform->FirstChild()) stick->SetLocalAngle(degrees);
}

void ClawMachine::MoveArm(float side) {
  // Multiplying by side makes one test do for both ends. With the left end at -2 and the claw at
  // -1.5, (-2 + 1.5) * -1 is 0.5, so it may go on. At -2.01 the result is -0.01, and the claw is
  // put back to exactly -2.
  const float end = side < 0 ? minMaxClawXPosition.x : minMaxClawXPosition.y;
  bool& canMove = side < 0 ? canMoveLeft : canMoveRight;
  if (!canMove) return;
  const Vector3 place = claw->LocalPosition();
  canMove = (end - place.x) * side > 0;
  if (!canMove) return claw->SetLocalPosition({end, place.y, 0});
  (side < 0 ? canMoveRight : canMoveLeft) = true;
  // At 0.02 for a thirtieth of a second this is 0.6 units a second, whatever the frame rate.
  claw->Move({side * moveSpeed * Time::Thirtieths(), 0, 0});
}

void ClawMachine::MoveArmToDropDownPosition() {
  // Two tweens must not pull at the claw at once. Both directions are free again because the claw
  // leaves its end without MoveArm.
  _return->Kill();
  _return = Tweens::MoveLocal(claw, Vector3(dropPrizeClawPosition), timeToMoveToDropDownPosition);
  canMoveLeft = canMoveRight = true;
}

void ClawMachine::SetArmPositionToDropDownPosition() {
  MoveArmToDropDownPosition();
  // Finishes the tween just started, so the claw is there at once.
  _return->Kill(true);
}

// --- down, and back ---

void ClawMachine::LetClawDown() {
  SetOpen(clawMovingArm, false);
  // The stick is closed even without a coin, and AddCoin opens it again. A second tap during a
  // game ends here too, as the coin is already used.
  if (!hasCoin) return;
  UseCoin();
  Start(Play());
}

Routine ClawMachine::Play() {
  bool hasWon = false;
  for (bool isLow = false; !hasWon && !isLow; co_await NextFrame()) {
    claw->Move({0, -moveSpeed * Time::Thirtieths(), 0});
    isLow = claw->LocalPosition().y <= minMaxClawYPosition.x;
    // At its lowest the claw no longer grabs, so a prize has to be met on the way down.
    hasWon = !isLow && Grab();
  }
  Start(ShowFace(hasWon ? kHappy : kSad));
  TellGameOver(this, hasWon);
  MoveArmToDropDownPosition();
  if (!hasWon) co_return;
  // As long as the way back takes, so that the prize does not fall on the way.
  co_await Seconds(timeToMoveToDropDownPosition);
  DropPrize();
}

// What lies below its tip, in a socket or not. True if there was something.
bool ClawMachine::Grab() {
  const auto found = Physics::AtPoint(raycastOrigin->Position().XY(), raycastLayerMask);
  // Just the first collider counts. If that is no prize, or one that its socket does not give
  // away, the claw goes on down.
  auto* prize = found.empty() ? nullptr : found[0].collider->Get<SocketHandlerBase>();
  if (!prize || !prize->DiscardFromCurrentSocket(false)) return false;
  HandOver(prize, clawSocket);
  return true;
}

void ClawMachine::HandOver(SocketHandlerBase* prize, Socket* to) {
  if (to->TryToReceive(prize)) return;
  prize->transform->SetParent(nullptr);
  // Falls in the zone of the claw, also when it was the wonToySocket that refused it.
  prize->DropInFront(clawSocket->zone);
}

void ClawMachine::DropPrize() {
  Switch(dropPrizeSound, true);
  clawSocket->TryToRemoveAll(true, true);
  if (!edgeColliderSorting) return;
  // Orders are whole numbers, rounded up: 2.3 becomes 3.
  edgeColliderSorting->sortingOrder = int(std::ceil(minMaxSortingForEdgeCollider.x));
  Invoke(&ClawMachine::PutEdgeBehind, kBehindEdge);
}

void ClawMachine::PutEdgeBehind() {
  // Needs no test for the edge, since DropPrize asks for this only when there is one.
  edgeColliderSorting->sortingOrder = int(std::ceil(minMaxSortingForEdgeCollider.y));
}

void ClawMachine::ClawLetGoOfItem() {
  SocketHandlerBase* prize = clawSocket->TryToRemove(Socket::RemoveItemOptions::First, false, true, false);
  if (prize) HandOver(prize, wonToySocket);
}

// --- faces ---

Routine ClawMachine::ShowFace(int face) {
  coinDisplay->object->SetActive(false);
  if (auto* shown = At(smileyFaces, face)) (*shown)->Execute();
  if (face == kHappy && lightAnimation) {
    lightAnimation->object->SetActive(true);
    lightAnimation->Execute();
  }
  co_await Seconds(winLoseAnimationDuration);
  DisableAllAnimations();
  // Starts the way back anew from wherever the claw is, for the full time.
  ResetMachine();
}

void ClawMachine::DisableAllAnimations() {
  for (ActionSpriteSwap* face : smileyFaces) face->Revert();
  if (!lightAnimation) return;
  lightAnimation->Pause();
  lightAnimation->object->SetActive(false);
}
