#pragma once

#include "framework/services/RemoteConfigHandler.h"
#include "market/advertising/ads/AdSystem.h"
#include "market/advertising/ads/ScriptableAdNetworks.h"

// Starts the ad system, and keeps its networks in the order that designers or the net want.
class AdNetworksConfiguration : public Component {
 public:
  MAYBE NOT_STORED Ref<RemoteConfigHandler> handler;  // the game's unless set
  NOT_STORED Ref<ScriptableAdNetworks> rewarded, interstitial, banner;

 private:
  void OnStart() override;
  void ApplyData();
  template <class T>
  void ApplyJson(const ScriptableAdNetworks* asset);
};
