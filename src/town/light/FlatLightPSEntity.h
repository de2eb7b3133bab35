#pragma once

#include "engine/particles/ParticleSystem.h"
#include "town/light/FlatLightMaterial.h"
#include "town/particles/ParticleSystemEntity.h"

// The same for particles that are described by data, and made while the child plays.
class FlatLightPSEntity : public FlatLightMaterial<ParticleSystem> {
 private:
  void FindRenderers() override;
  void PSCreated(ParticleSystemEntity* entity, ParticleSystem* system,
                 const ParticleSystemEntity::Systems& others);
};
