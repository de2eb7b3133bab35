#pragma once

#include "framework/events/FrameworkEvent.h"
#include "town/plants/SeedBase.h"

class Socket;

// Dropped into an empty place for seeds it becomes a plant. When that is pulled out, it comes back to where
// it belongs.
class Seed : public SeedBase {
 public:
  bool canTakeOut = false;  // of the earth
  bool hideOnReceive = true;
  FrameworkEvent Planted, PlantDestroyed;

  Event<> OnPlanted, OnPlantDestroyed;

  void GoHome();

 private:
  void OnStart() override;
  void PlantIn(Socket* socket);
};
