/*
 * Binds the gate that isForReset selects to a system made on first use, so the flag has to be set
 * before OnStart.
 */
#include "market/grownups/ParentalViewLoader.h"

#include "framework/services/GamesData.h"

ParentalViewSystem& ParentalViewLoader::System() {
  if (!_system) _system = std::make_shared<ParentalViewSystem>(_templateProvider);
  return *_system;
}

void ParentalViewLoader::OnStart() {
  if (GamesData* games = GamesData::Instance()) {
    (isForReset ? games->ResetGate : games->ParentalGate) += {this, [this] { return System().Show(); }};
  }
}
