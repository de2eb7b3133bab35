/*
 * Compares the day of the year with the last one seen, and on a change copies a random template to
 * a random place as a kinematic body.
 */
#include "town/components/PoopGenerator.h"

#include "engine/maths/Lists.h"
#include "engine/objects/Copy.h"
#include "engine/physics/Rigidbody2D.h"
#include "engine/time/Date.h"
#include "engine/time/Random.h"
#include "framework/utility/Randomizer.h"

void PoopGenerator::UpdateDate() {
  const int today = Date::Local().ToParts().dayOfYear;
  // The new day is noted first, so a day on which a place was taken is skipped, not tried again.
  if (std::exchange(lastDay, today) != today) GeneratePoop();
}

void PoopGenerator::GeneratePoop() {
  const auto isTaken = [](const Transform* place) { return !place || place->ChildCount() > 0; };
  if (sceneObjectToSpawn.empty() || transformToSpawnArray.empty()) return;
  if (std::ranges::any_of(transformToSpawnArray, isTaken)) return;
  const int place = Randomizer(0, Count(transformToSpawnArray) - 1).GetRandom();
  const SceneObject* dropping = Copy(Random::Pick(sceneObjectToSpawn), transformToSpawnArray[place]);
  if (auto* body = dropping->Get<Rigidbody2D>()) body->bodyType = BodyType::Kinematic;
}
