#include "market/advertising/ads/ScriptableAdNetworks.h"

#include "engine/json/Json.h"
#include "engine/maths/Lists.h"

void CloudAdsPriority::FromJson(const std::string& jsonData) {
  auto& networks = scriptableAdNetworks->info;
  const auto before = networks;
  Json::Read(jsonData, *scriptableAdNetworks);
  for (const AdNetworkInfo& old : before) {  // what the net does not name stays as it was
    if (!Contains(networks, old.network, &AdNetworkInfo::network)) networks.push_back(old);
  }
}
