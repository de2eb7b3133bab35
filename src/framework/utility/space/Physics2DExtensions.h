#pragma once

#include <span>

#include "engine/physics/Collider2D.h"

bool BoundsIsEncapsulated(const Bounds& encapsulator, const Bounds& encapsulating);
bool IsInsideCollider(const Collider2D* a, const Collider2D* b);
// In one of them, not in all of them together. Those that are switched off do not count.
bool IsColliderAInsideColliders(const Collider2D* a, std::span<Collider2D* const> colliders);
// Each of the first in one of the others.
bool AreCollidersAInsideCollidersB(std::span<Collider2D* const> collidersA,
                                   std::span<Collider2D* const> collidersB);
// Whether the surface still lies before the feet of somebody who goes that way. One that is seen from above,
// a trigger, has to contain them; of one that is seen from its edge only the two ends count.
bool GoesOn(const Collider2D* surface, Vector2 feet, bool goingLeft);
