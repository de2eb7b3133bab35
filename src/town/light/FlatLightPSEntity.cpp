/*
 * Takes in the particle systems that are already below it, then those that each entity reports
 * when it creates them, and relights after each report.
 */
#include "town/light/FlatLightPSEntity.h"

void FlatLightPSEntity::FindRenderers() {
  FlatLightMaterial::FindRenderers();
  object->VisitBelow<ParticleSystemEntity>(
      [this](ParticleSystemEntity* entity) {
        entity->onCreated += {this, &FlatLightPSEntity::PSCreated};
        return false;
      },
      Inactive::Include);
}

void FlatLightPSEntity::PSCreated(ParticleSystemEntity*, ParticleSystem* system,
                                  const ParticleSystemEntity::Systems& others) {
  // Add skips a system that is listed already, which thus keeps its first unlit tint.
  if (system) Add(system);
  for (ParticleSystem* other : Existing(others)) Add(other);
  Refresh();
}
