/*
 * Carries a ball from one place to another, a step for each call of Move, and holds the helpers
 * that change its sorting and let it drop. Move is called once a frame until it returns false;
 * that last call puts the ball exactly on its goal, without any height.
 */
#include "sights/arcade/BallFlight.h"

#include "engine/drawing/SortingGroup.h"
#include "engine/time/Time.h"
#include "framework/interaction/Draggable.h"
#include "town/places/LettingGo.h"

namespace {

constexpr float kPushPerSpeed = 0.5f;
constexpr int kInAir = 31500;  // before all that stands, also for fingers

}  // namespace

BallFlight::BallFlight(Vector2 from, Vector2 to, const AnimationCurve& heights, float speed)
    : _from(from), _to(to), _heights(heights), _speed(speed) {}

bool BallFlight::Move(Transform* ball) {
  const float way = (_to - _from).Length();
  if (_gone > way) {
    ball->SetPosition({_to.x, _to.y, 0});
    return false;
  }
  // A way of length 0 counts as done, which avoids dividing by zero. On a way of 4 with 1 gone the
  // part is 0.25.
  const float part = way > 0 ? _gone / way : 1;
  const Vector2 place = Lerp(_from, _to, part);
  ball->SetPosition({place.x, place.y + _heights.Evaluate(part), 0});
  // Added after placing, so the first call shows the ball at its start.
  _gone += Time::Frame() * _speed;
  return true;
}

void SetInAir(const Draggable* ball, bool isInAir) {
  if (!ball->sortingGroup) return;
  ball->sortingGroup->sortingLayer = isInAir ? SortingLayer::S_DRAGGABLE : SortingLayer::S_INTERACTIVE;
  // On the way back only the layer changes; the order stays at kInAir until something else sets
  // it.
  if (isInAir) ball->sortingGroup->sortingOrder = kInAir;
}

void DropBall(Draggable* ball, bool toRight, float speed) {
  SetInAir(ball, false);
  ball->transform->SetParent(nullptr);
  // With no parent left, this stands the ball upright in the world.
  ball->transform->SetLocalRotation({});
  // A speed of 4 to the left gives an impulse of -2 along x.
  Throw(ball, {(toRight ? kPushPerSpeed : -kPushPerSpeed) * speed, 0}, Push::Impulse);
}
