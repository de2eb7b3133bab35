#pragma once

#include <functional>
#include <span>

#include "engine/drawing/SpriteRenderer.h"

class Collider2D;

// How much room things take. Objects are measured as if their own scale was 1.

// Around the sprites of an object and all active ones below it, and where these objects are. What lies on the
// layer "L_IGNOREBOUNDS" or on layer 1 does not count. All 0 when there is nothing to measure.
Bounds CalculateBoundsFromRenderers(const Component* component);
// Without disabled renderers.
Bounds CalculateBoundsFromRenderers(const SceneObject* object);
// Around some sprites only.
Bounds CalculateBoundsFromRenderers(const Component* component, std::span<SpriteRenderer* const> renderers);
// Around a single one, whatever its layer.
Bounds CalculateBoundsFromRenderers(const Component* component, const SpriteRenderer* customSpriteRenderer);

// Around the colliders of an object and all below it, as far as `isOk` accepts them. Next to nothing, where
// the object is, when there are none.
Bounds GetPhysicsBounds(const Component* component, const std::function<bool(const Collider2D*)>& isOk = {},
                        Inactive inactive = Inactive::Skip);
// At the scale that it has, with inactive ones.
Bounds GetPhysicsBounds(const SceneObject* object, const std::function<bool(const Collider2D*)>& isOk = {});

// What the main camera sees.
Rect CalculateMainCameraBounds();
