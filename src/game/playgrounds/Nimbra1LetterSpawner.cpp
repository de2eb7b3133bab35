/*
 * Spawn takes origamiSpawners 0, then 1, and from the third time draws one of the two lists and a
 * spawner from it.
 */
#include "game/playgrounds/Nimbra1LetterSpawner.h"

#include "engine/time/Random.h"
#include "framework/utility/ListExtensions.h"

void Nimbra1LetterSpawner::Spawn() {
  const Ref<SimpleSpawner>* first = timesSpawned < 2 ? At(origamiSpawners, timesSpawned) : nullptr;
  auto& any = Random::Range(0, 2) ? origamiSpawners : simpleLetterSpawners;
  if (SimpleSpawner* spawner = first ? first->Get() : Random::Pick(any)) spawner->SpawnItem();
  ++timesSpawned;
}
