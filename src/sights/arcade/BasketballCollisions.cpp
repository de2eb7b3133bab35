/*
 * Recognises basketballs by their stored text and handles what happens where balls pass or land. A
 * pass below the hoop is handed to the game, which decides whether it counts.
 */
#include "sights/arcade/BasketballCollisions.h"

#include "engine/physics/Collider2D.h"
#include "engine/physics/ContactReport.h"
#include "engine/physics/Rigidbody2D.h"
#include "engine/time/Time.h"
#include "framework/actions/DataHolders.h"
#include "framework/interaction/Draggable.h"

bool IsBasketball(const SceneObject* object) {
  auto* kind = object->Get<DataHolderString>();
  return kind && kind->GetValue() == "basketball";
}

void BasketballCollision2::OnTriggerEnter(const ContactReport& contact) {
  // The collider may sit on a part below the ball. Any Draggable counts here, not only a
  // basketball.
  auto* ball = contact.collider->object->GetAbove<Draggable>();
  if (!ball) return;
  const auto last = _lastPasses.find(ball);
  // With a cooldown of 1, a pass at 10 blocks one at 11 but not one at 11.5. A blocked pass does
  // not renew the time.
  if (last != _lastPasses.end() && Time::Now() <= last->second + cooldownForBall) return;
  _lastPasses[ball] = Time::Now();
  basketballArcadeGameScript->Triggered();
}

void ColliderSetBallVelocityZero::OnContactBegin(const ContactReport& contact) {
  auto* ball = IsBasketball(contact.object) ? contact.object->Get<Draggable>() : nullptr;
  if (ball) ball->draggableRigidbody2D->velocity = {};
}
