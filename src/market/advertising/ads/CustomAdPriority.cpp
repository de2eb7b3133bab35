/*
 * Switches ForceShowCustomAds on when the received JSON asks for it, and then applies the
 * alternate settings. A local override, once made, wins over whatever is received later.
 */
#include "market/advertising/ads/CustomAdPriority.h"

#include "engine/json/Json.h"
#include "framework/services/RemoteConfigHandler.h"
#include "framework/utility/Debug.h"

void CustomAdPriority::FromJson(const std::string& jsonData) {
  NimbraCustomAdForce received;
  Json::Read(jsonData, received);
  if (!jsonData.empty()) Debug::LogInfoCat("forceCustomAd: ", received.forceCustomAd);
  // A 0 leaves an earlier true standing, so it does not switch the flag off.
  if (isLocallyOverwriten || received.forceCustomAd == 0) return;
  ForceShowCustomAds = true;
  RemoteConfigHandler* handler = RemoteConfigHandler::Instance();
  if (handler && _cloudAlternateRemoteConfigGame) {
    handler->SetRemoteConfigParameters(_cloudAlternateRemoteConfigGame);
  }
}

void CustomAdPriority::OverriteLocallyVaue(bool forceShow) {
  isLocallyOverwriten = true;
  ForceShowCustomAds = forceShow;
}
