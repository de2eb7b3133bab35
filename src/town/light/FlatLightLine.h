#pragma once

#include "engine/drawing/LineRenderer.h"
#include "town/light/FlatLightMaterial.h"

namespace Framework::Core {

// Shows the light on ropes and strings.
class FlatLightLine : public FlatLightMaterial<LineRenderer> {};

}  // namespace Framework::Core
