#pragma once

#include "town/plants/SeedPlant.h"

// Lets events clear the place beside it, whatever grows there.
class PlantReset : public Component {
 public:
  void TotalPlnatReset() {
    if (auto* plant = Get<SeedPlant>()) plant->ResetPlant();
  }
};
