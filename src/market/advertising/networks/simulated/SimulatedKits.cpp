/*
 * Hands in a simulated kit for each of three networks; call it before the first scene loads, as
 * for real ones.
 */
#include "market/advertising/networks/simulated/SimulatedKits.h"

#include "market/advertising/networks/simulated/SimulatedKidsKits.h"
#include "market/advertising/networks/simulated/SimulatedMediationKit.h"

void UseSimulatedKits() {
  MediationKit::Use(std::make_unique<SimulatedMediationKit>());
  KidsNetKit::Use(std::make_unique<SimulatedKidsNetKit>());
  KidsSafeKit::Use(std::make_unique<SimulatedKidsSafeKit>());
}
