#include "game/puzzles/birds/Bird.h"

namespace {

constexpr float kFlightTime = 2;  // seconds

}  // namespace

void Bird::OnCreate() { birdClickable->onPointerDown += {this, &Bird::OnPointerDown}; }

void Bird::OnPointerDown() {
  birdTap->Execute();
  OnTapped(this);
}

// The bird becomes a child of the place at once, so that it also gets to a branch that still slides into
// view.
void Bird::FlyTo(Transform* place) {
  _flight->Kill();
  transform->SetParent(place, true);
  ResetSize();
  birdFlying->Execute();
  startStopFly->Execute();
  _flight = Tweens::MoveLocal(transform, Vector3{}, kFlightTime);
  _flight->onComplete += {this, &Bird::Land};
}

void Bird::Land() {
  _flight = {};
  birdFlying->Revert();
  startStopFly->Revert();
  transform->SetLocalScale({1, 1, 1});
  OnBirdArived(this);
}

// A bird that comes from a mirrored branch has a negative x scale until it lands, and keeps that.
void Bird::SetSize(float size) {
  transform->SetLocalScale({std::copysign(size, transform->LocalScale().x), size, 1});
}
