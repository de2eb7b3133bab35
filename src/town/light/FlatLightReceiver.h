#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "town/light/FlatLightColor.h"

// Shows the light on the sprites of a thing.
class FlatLightReceiver : public FlatLightColor<SpriteRenderer> {};
