/*
 * Hands looks and fruit to the plant before growth may begin.
 */
#include "town/plants/SeedBase.h"

#include "town/plants/SeedPlant.h"

void SeedBase::SetupPlant() const {
  if (!seedPlant) return;
  seedPlant->SetupPlant(plantStates, fruit, fruitPositions);
  if (startPlantGrowth) seedPlant->StartGrowth();
}
