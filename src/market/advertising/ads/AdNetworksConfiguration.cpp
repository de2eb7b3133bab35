/*
 * Matches ad networks by name with the entries of three assets, one for each kind of ad, and
 * passes on their priority and whether they are enabled. ApplyData does this anew whenever a
 * subsystem is added or remote data is set.
 */
#include "market/advertising/ads/AdNetworksConfiguration.h"

void AdNetworksConfiguration::OnStart() {
  AdSystem& ads = AdSystem::Instance();
  // Subscribed before Initialize, so that a subsystem added during that call is not missed.
  ads.SubsystemAdded += {this, &AdNetworksConfiguration::ApplyData};
  if (!handler) handler = RemoteConfigHandler::Instance();
  if (handler) handler->OnDataSet += {this, &AdNetworksConfiguration::ApplyData};
  ads.Initialize();
  // Data that was there before the subscription may raise no further event, so it is applied here.
  if (handler && handler->HasValidRemoteData) ApplyData();
}

void AdNetworksConfiguration::ApplyData() {
  ApplyJson<IRewardedAd>(rewarded);
  ApplyJson<IInterstitialAd>(interstitial);
  ApplyJson<IBannerAd>(banner);
}

template <class T>
void AdNetworksConfiguration::ApplyJson(const ScriptableAdNetworks* asset) {
  AdSystem& ads = AdSystem::Instance();
  for (T* ad : ads.Get<T>()) {
    const auto info = std::ranges::find(asset->info, ad->NetworkName, &AdNetworkInfo::network);
    // A network that the asset does not list keeps the priority and state it has.
    if (info == asset->info.end()) continue;
    ads.SetPriority(ad, info->priority);
    ads.SetActive(ad, info->enabled);
  }
}
