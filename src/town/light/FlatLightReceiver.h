#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "town/light/FlatLightColor.h"

namespace Framework::Core {

// Shows the light on the sprites of a thing.
class FlatLightReceiver : public FlatLightColor<SpriteRenderer> {};

}  // namespace Framework::Core
