#pragma once

#include "framework/events/FrameworkEvent.h"

// Lets designers wire what depends on whether the game has advertising. This one has.
class DoActionByAdsSymbols : public Component {
 public:
  FrameworkEvent eventsWhenAdsSymbolsExists;
  FrameworkEvent eventsWhenAdsSymbolsDontExists;

  void Process() { eventsWhenAdsSymbolsExists.Invoke(); }

 private:
  void OnCreate() override { Process(); }
};
