#include "market/advertising/networks/simulated/SimulatedMediationKit.h"

#include "engine/time/MainThread.h"
#include "market/advertising/ads/AdSystem.h"

void SimulatedMediationKit::Tell(Event<>& event) {
  MainThread::Post([&event] { event(); });
}

void SimulatedMediationKit::DisplayBanner() {
  if (!_strip) _strip = TestAd::Show("testBanner", AdNetworkNames::MediationKit);
}

void SimulatedMediationKit::HideBanner() {
  if (_strip) DestroyNow(_strip->object);
}

void SimulatedMediationKit::ShowInterstitial() {
  onInterstitialShown();
  TestAd::Show("testAd", AdNetworkNames::MediationKit)->onClosed +=
      {this, [this] { onInterstitialClosed(); }};
}

void SimulatedMediationKit::ShowRewardedVideo() {
  onRewardedOpened();
  TestAd::Show("testAd", AdNetworkNames::MediationKit)->onClosed += {this, [this](bool isSeen) {
                                                                       if (isSeen) onRewarded();
                                                                       onRewardedClosed();
                                                                     }};
}
