#pragma once

#include <span>

#include "engine/drawing/SpriteRenderer.h"
#include "framework/utility/Framework.h"

// How much room things take. Objects are measured as if their own scale was 1.
namespace Framework::Utility {

// Around the sprites of an object and all active ones below it, and where these objects are. What lies on the
// layer "L_IGNOREBOUNDS" or on layer 1 does not count. All 0 when there is nothing to measure.
Bounds CalculateBoundsFromRenderers(const Component* component);
// Without disabled renderers.
Bounds CalculateBoundsFromRenderers(const SceneObject* object);
// Around some sprites only.
Bounds CalculateBoundsFromRenderers(const Component* component, std::span<SpriteRenderer* const> renderers);
// Around a single one, whatever its layer.
Bounds CalculateBoundsFromRenderers(const Component* component, const SpriteRenderer* customSpriteRenderer);

// What the main camera sees.
Rect CalculateMainCameraBounds();

}  // namespace Framework::Utility
