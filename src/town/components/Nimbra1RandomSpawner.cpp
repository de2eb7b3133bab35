/*
 * Picks a random place before each request; the spawner itself may still refuse.
 */
#include "town/components/Nimbra1RandomSpawner.h"

#include "engine/time/Random.h"

void Nimbra1RandomSpawner::Spawn() {
  if (!spawner || positions.empty()) return;
  spawner->spawnTransform = Random::Pick(positions);
  spawner->SpawnItem();
}
