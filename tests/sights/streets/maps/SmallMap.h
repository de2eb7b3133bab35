#pragma once

#include "sights/streets/StreetsMap.h"

// A street map that remembers where the child wants to go.
class SmallMap : public StreetsMap {
 public:
  std::string chosen;

 private:
  void ChooseDestination(const std::string& bundleId) override {
    chosen = bundleId;
    StreetsMap::ChooseDestination(bundleId);
  }
};
