#pragma once

#include "engine/particles/ParticleSystem.h"
#include "town/light/FlatLightMaterial.h"

namespace Framework::Core {

// Shows the light on steam, smoke and splashes.
class FlatLightPS : public FlatLightMaterial<ParticleSystem> {};

}  // namespace Framework::Core
