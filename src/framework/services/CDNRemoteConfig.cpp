/*
 * Reads into a fresh record first, so a read that throws changes neither address nor readiness.
 */
#include "framework/services/CDNRemoteConfig.h"

#include "engine/json/Json.h"

void CDNRemoteConfig::FromJson(const std::string& jsonData) {
  RemoteConfigCDN record;
  Json::Read(jsonData, record);
  _remoteConfigCdn = std::move(record);
  _isReady = true;
}
