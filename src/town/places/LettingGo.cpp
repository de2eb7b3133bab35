/*
 * Carries out the sinking, falling and throwing that surfaces ask for. Sinking is a routine
 * started on the thing itself: it rests, moves by the given way, at once or with a tween, and then
 * falls past the place. A hand that takes it before the fall ends the routine.
 */
#include "town/places/LettingGo.h"

#include "engine/physics/Collider2D.h"
#include "engine/physics/Rigidbody2D.h"
#include "engine/tween/TweenTask.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Draggable.h"

namespace {

Routine Sink(Ref<Draggable> item, Ref<Collider2D> place, Vector2 way, float seconds) {
  co_await EndOfFrame();
  if (item->IsInHand()) co_return;
  item->Rest();
  const Vector2 goal = item->transform->Position().XY() + way;
  if (seconds > 0) {
    const TweenHandle sinking = Tweens::Move(item->transform, goal, seconds);
    while (sinking && !item->IsInHand()) co_await NextFrame();
    sinking->Kill();
    if (item->IsInHand()) co_return;
  } else {
    item->transform->SetPosition({goal.x, goal.y, item->transform->Position().z});
  }
  // A place destroyed during the wait gives an empty span instead of a null entry.
  Collider2D* const passed[] = {place};
  item->BeginFall(std::span(passed, place ? 1 : 0));
}

}  // namespace

Overhang::Overhang(const Draggable* item, const Collider2D* place) {
  // The sum of both sides is the width of the thing less that of the place. A thing from 3.5 to
  // 4.5 on a place from 0 to 4 has left -3.5 and right 0.5: it sticks out, but -3 says that it
  // fits.
  const Bounds thing = item->draggableCollider->WorldBounds(), room = place->WorldBounds();
  left = room.Min().x - thing.Min().x;
  right = thing.Max().x - room.Max().x;
}

void LetThrough(Draggable* item, Collider2D* place, Vector2 sinking, float seconds) {
  item->Start(Sink(item, place, sinking, seconds));
}

void Throw(Draggable* item, Vector2 strength, Push push) {
  if (item->ignoreGravity) return;
  item->BeginFall();  // it knows where it may come down
  Rigidbody2D* body = item->draggableRigidbody2D;
  body->bodyType = BodyType::Dynamic;
  // Clears the speed it had, so that only the push counts.
  body->velocity = {};
  if (push == Push::Velocity) {
    body->velocity = strength;
  } else {
    body->AddForce(strength, push == Push::Impulse ? ForceMode::Impulse : ForceMode::Continuous);
  }
}
