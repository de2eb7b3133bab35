/*
 * Guides a basketball through the hoop's trigger, one at a time. Catch takes the ball over: it
 * loses its parent, its Draggable is switched off, and it shares a layer with the detector.
 * Release undoes this when the ball's collider leaves the trigger. A ball that is still inside
 * after two seconds gets a push and its Draggable back, but counts as caught until it leaves.
 * Before a save Rest puts it below the hoop and releases it at once.
 */
#include "sights/arcade/BallDetector.h"

#include "engine/drawing/SortingGroup.h"
#include "engine/objects/Layers.h"
#include "engine/physics/Collider2D.h"
#include "engine/physics/ContactReport.h"
#include "engine/physics/Rigidbody2D.h"
#include "engine/time/Random.h"
#include "framework/actions/ActionSceneObjectActivator.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/utility/space/LayerMaskNames.h"
#include "sights/arcade/BasketballCollisions.h"

namespace {

constexpr float kPatience = 2;   // seconds until a ball that hangs in the net is pushed
constexpr int kMostPush = 50;    // to each side
constexpr float kBelowHoop = 2;  // units

void SetLayer(SceneObject* object, const char* name) { object->layer = Layers::Find(name); }

void SetHeight(Collider2D* support, float height) {
  if (support) support->SetOffset({support->Offset().x, height});
}

}  // namespace

void BallDetector::OnStart() { BeforeSave({this, &BallDetector::Rest}); }

void BallDetector::OnTriggerEnter(const ContactReport& contact) {
  auto* ball = contact.collider->Get<Draggable>();
  // A second ball is ignored while one is inside. Only the draggableCollider counts, since
  // OnTriggerExit waits for that same one; another collider of the ball must not start a catch.
  if (_ball || !ball || contact.collider != ball->draggableCollider) return;
  // A ball that sits below a Socket still belongs to that place and is not caught.
  if (IsBasketball(ball->object) && !ball->object->GetAbove<Socket>()) Catch(ball);
}

void BallDetector::OnTriggerExit(const ContactReport& contact) {
  if (_ball && contact.collider == _ball->draggableCollider) Release();
}

void BallDetector::Catch(Draggable* ball) {
  _ball = ball;
  if (ball->sortingGroup) ball->sortingGroup->sortingOrder = ballSortingOrder;
  ball->transform->SetParent(nullptr);
  ball->SetEnabled(false);
  if (auto* hidden = ball->Get<ActionSceneObjectActivator>()) hidden->Revert();
  // Release does not restore the earlier layers but sets fixed ones: L_FLOOR for the detector,
  // L_OBJECT_INTERACTIVE for the ball.
  for (SceneObject* one : {object, ball->object}) SetLayer(one, LayerMaskNames::L_OBJECT_WITH_SELF);
  // Must be read before the next line overwrites it. An offset of -0.4 becomes 0 inside the hoop
  // and -0.4 again on release.
  if (ball->supportCollider) _supportHeight = ball->supportCollider->Offset().y;
  SetHeight(ball->supportCollider, 0);
  // The timer of an earlier ball may still run and would push this one too soon.
  CancelInvoke(&BallDetector::ReactivateDraggableIfStuck);
  Invoke(&BallDetector::ReactivateDraggableIfStuck, kPatience);
}

// While it was off the ball has forgotten what it stands on, so it falls anew.
void BallDetector::Release() {
  // Emptied first, so that an exit reported later, as after Rest has moved the ball, does not
  // release it twice.
  Draggable* ball = std::exchange(_ball, nullptr);
  if (auto* shown = ball->Get<ActionSceneObjectActivator>()) shown->Execute();
  ball->SetEnabled(true);
  SetLayer(object, LayerMaskNames::L_FLOOR);
  SetLayer(ball->object, LayerMaskNames::L_OBJECT_INTERACTIVE);
  SetHeight(ball->supportCollider, _supportHeight);
  if (!ball->IsInHand()) ball->BeginFall();
}

void BallDetector::ReactivateDraggableIfStuck() {
  const Vector2 push{float(Random::Range(-kMostPush, kMostPush)),
                     float(Random::Range(-kMostPush, kMostPush))};
  // The ball may have dropped out in time, and then there is nothing to push.
  if (!_ball || _ball->IsEnabled()) return;
  _ball->draggableRigidbody2D->AddForce(push);
  // _ball stays set, so leaving the trigger still runs Release and restores layer and support.
  _ball->SetEnabled(true);
}

void BallDetector::Rest() {
  if (!_ball) return;
  // A ball at height 3 goes to 1. Release follows directly instead of waiting for the exit
  // contact, so the save does not keep a ball with its Draggable off.
  _ball->transform->SetPosition(_ball->transform->Position() - Vector3{0, kBelowHoop, 0});
  Release();
}
