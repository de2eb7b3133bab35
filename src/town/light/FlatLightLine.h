#pragma once

#include "engine/drawing/LineRenderer.h"
#include "town/light/FlatLightMaterial.h"

// Shows the light on ropes and strings.
class FlatLightLine : public FlatLightMaterial<LineRenderer> {};
