#pragma once

#include "framework/events/FrameworkEvent.h"

namespace Assets::Framework::Scripts::Utility::Scripts {

// Lets designers wire what depends on whether the game has advertising. This one has.
class DoActionByAdsSymbols : public Component {
 public:
  ::Framework::Utility::FrameworkEvent eventsWhenAdsSymbolsExists;
  ::Framework::Utility::FrameworkEvent eventsWhenAdsSymbolsDontExists;

  void Process() { eventsWhenAdsSymbolsExists.Invoke(); }

 private:
  void OnCreate() override { Process(); }
};

}  // namespace Assets::Framework::Scripts::Utility::Scripts
