#pragma once

#include "engine/physics/Collider2D.h"

class Rigidbody2D;

// What the games have in common in which things fly up and are sliced.

constexpr float kFirstThrow = 1;  // seconds after the beginning
bool IsTimeToThrow();             // asked again and again: three times in ten

// Towards the middle, and up by that force.
void ThrowUp(Rigidbody2D* thing, bool toTheRight, float force);

// A blade that follows a finger. It cuts what lies where the finger comes down, for small children tap, and
// then what lies on its way while it is quick. What it has met in one stroke counts together; a stroke ends
// where the blade turns back, rests for a moment or is lifted.
class RUNTIME BladeStroke {
 public:
  void Begin(Collider2D* blade, Vector2 place);
  void End() { _blade = nullptr; }
  bool IsOn() const { return _blade; }

  // Asked before it goes on to a place.
  bool EndsBefore(Vector2 place);

  // Brings the blade there, and calls cut(Target&) for all on its way. Quickness is what it moves in a
  // thirtieth of a second, in units, times that second; the first call, at the place where it begins, needs
  // none.
  template <class Target, class Cut>
  void CutTo(Vector2 place, float leastQuickness, Cut&& cut) {
    for (const Physics::Hit& hit : MoveTo(place, leastQuickness)) {
      auto* target = hit.collider->object->template GetAbove<Target>();
      if (target && !IsBeingDestroyed(target->object)) cut(*target);
    }
  }

 private:
  Vector2 WayTo(Vector2 place) const { return place - _blade->transform->Position().XY(); }
  Physics::Hits MoveTo(Vector2 place, float leastQuickness);

  Ref<Collider2D> _blade;
  float _direction = 0;  // along x, of its last step
  float _rest = 0;       // seconds for which it has stood still
  bool _isNew = false;   // it has just come down
};
