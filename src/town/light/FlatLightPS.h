#pragma once

#include "engine/particles/ParticleSystem.h"
#include "town/light/FlatLightMaterial.h"

// Shows the light on steam, smoke and splashes.
class FlatLightPS : public FlatLightMaterial<ParticleSystem> {};
