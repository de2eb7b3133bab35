#pragma once

#include "framework/services/CustomRemoteConfig.h"

struct STORED NimbraCustomAdForce {
  int forceCustomAd = 0;
};

// Lets the game show a page of its own after every fourth advertisement. Once the net has asked for it, it
// stays so until the end of the game.
class CustomAdPriority : public CustomRemoteConfig {
 public:
  bool ForceShowCustomAds = false;
  bool isLocallyOverwriten = false;  // the net has no say any more

  void FromJson(const std::string& jsonData) override;
  void OverriteLocallyVaue(bool forceShow);

 private:
  STORED Ref<RemoteConfigParameters> _cloudAlternateRemoteConfigGame;  // the settings that count from then on
};
