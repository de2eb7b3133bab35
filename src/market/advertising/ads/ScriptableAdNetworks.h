#pragma once

#include "framework/services/CustomRemoteConfig.h"

// One network's part in the order for one kind of ads.
struct AdNetworkInfo {
  int priority = 0;  // lower ones come first
  std::string network;
  bool enabled = false;
};

// Which networks serve one kind of ads. A network that is not in the list stays as it was.
class ScriptableAdNetworks : public DataAsset {
 public:
  NOT_STORED std::vector<AdNetworkInfo> info;
};

// Gets such a list from the net. It replaces the one in content until the end of the game.
class CloudAdsPriority : public CustomRemoteConfig {
 public:
  NOT_STORED Ref<ScriptableAdNetworks> scriptableAdNetworks;

  void FromJson(const std::string& jsonData) override;
};
