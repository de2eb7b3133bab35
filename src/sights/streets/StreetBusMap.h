#pragma once

#include "framework/interaction/Clickable.h"
#include "town/errands/IStreetBusMap.h"

// A bus stop. Its sign calls the bus, which stops there whoever has called it.
class StreetBusMap : public Component, public IStreetBusMap {
 public:
  std::string taskId;  // the bus, as the phone knows it
  float busXPosition = 0;
  Ref<Clickable> openClickable;

  float XPosition() const override { return busXPosition; }

 private:
  void OnStart() override;
  void CallBus();
};
