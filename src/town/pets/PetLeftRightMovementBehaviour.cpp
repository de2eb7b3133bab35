/*
 * Turns a pet by mirroring its first child and walks it along a ground collider. Move settles the
 * direction, ground and speed, and repeated calls of Step then use them until one returns false.
 */
#include "town/pets/PetLeftRightMovementBehaviour.h"

#include "engine/time/Time.h"
#include "framework/utility/space/Physics2DExtensions.h"

namespace {

constexpr float kMoveTolerance = 0.1f;  // world units; a finger trembles

}  // namespace

bool PetLeftRightMovementBehaviour::GoingLeft() const {
  const Transform* picture = _pet->transform->FirstChild();
  return picture && picture->LocalScale().x < 0;
}

void PetLeftRightMovementBehaviour::Face(float side) {
  if (Transform* picture = _pet->transform->FirstChild()) picture->SetLocalScale({side, 1, 1});
}

void PetLeftRightMovementBehaviour::BeginCarry() { _turnedAt = _pet->transform->Position().XY(); }

void PetLeftRightMovementBehaviour::CheckPositionAndFlip() {
  const float moved = _pet->transform->Position().x - _turnedAt.x;
  // Below the tolerance _turnedAt stays where it was, so small moves add up: three of 0.04 make
  // 0.12 and turn the pet.
  if (std::abs(moved) < kMoveTolerance) return;
  moved < 0 ? FlipLeft() : FlipRight();
  BeginCarry();
}

void PetLeftRightMovementBehaviour::Move(Collider2D* ground, float speed) {
  // Face comes before GoingLeft, which reads the new side back from the picture's scale.
  if (std::exchange(_hasMoved, true)) _wentLeft ? FlipRight() : FlipLeft();
  _wentLeft = GoingLeft();
  _ground = ground;
  _speed = speed;
}

bool PetLeftRightMovementBehaviour::Step() {
  const Transform* paws = _pet->collisionDetector ? _pet->collisionDetector.Get() : _pet->transform;
  if (!_ground || !GoesOn(_ground, paws->Position().XY(), _wentLeft)) return false;
  const float distance = _speed * Time::Thirtieths();
  _pet->transform->Move({_wentLeft ? -distance : distance, 0, 0});
  return true;
}
