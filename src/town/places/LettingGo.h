#pragma once

#include "engine/objects/Routine.h"

class Collider2D;
class Draggable;

// What becomes of a thing that a place cannot hold, or does not want to. Whoever hears it land waits for the
// end of the frame first: until then the thing may still come to rest.

// How far a thing sticks out of a place on both sides; below 0 it does not.
struct Overhang {
  float left, right;  // world units

  Overhang(const Draggable* item, const Collider2D* place);

  bool IsTooWide() const { return left + right > kTolerance; }
  bool IsInside() const { return left <= kTolerance && right <= kTolerance; }

 private:
  static constexpr float kTolerance = 0.001f;
};

// It sinks that far, in the world, and falls past the place to whatever stands below.
void LetThrough(Draggable* item, Collider2D* place, Vector2 sinking, float seconds = 0);

enum class Push { Force, Impulse, Velocity };

// It flies up or aside, and comes down where it can. What hovers stays: nothing would bring it down.
void Throw(Draggable* item, Vector2 strength, Push push);
