#include "market/advertising/ads/ScriptableAdNetworks.h"

#include "engine/json/Json.h"

void CloudAdsPriority::FromJson(const std::string& jsonData) { Json::Read(jsonData, *scriptableAdNetworks); }
