#pragma once

#include "engine/physics/Collider2D.h"
#include "town/pets/PetBase.h"

// Where a pet looks, and how it gets there: to the left and to the right, as far as its ground goes.
//
// It looks where its first child does, which is drawn looking to the right.
class RUNTIME PetLeftRightMovementBehaviour {
 public:
  explicit PetLeftRightMovementBehaviour(const PetBase* pet) : _pet(pet) {}

  bool GoingLeft() const;
  void FlipLeft() { Face(-1); }
  void FlipRight() { Face(1); }

  // While a child carries it: to where it is moved.
  void BeginCarry();
  void CheckPositionAndFlip();

  // The first time it goes where it looks, then each time the other way than the last, however it was turned
  // meanwhile. The speed is in world units in a thirtieth of a second.
  void Move(Collider2D* ground, float speed);
  bool Step();  // false at the end of the ground

 private:
  void Face(float side);

  const PetBase* _pet;
  Vector2 _turnedAt;  // while it is carried
  Ref<Collider2D> _ground;
  float _speed = 0;
  bool _wentLeft = false;
  bool _hasMoved = false;
};
