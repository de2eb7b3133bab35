/*
 * Plays the part of an ad network with TestAd templates and the events of the kit. The opening
 * event is raised before the ad is created, the closing one from its onClosed.
 */
#include "market/advertising/networks/simulated/SimulatedMediationKit.h"

#include "engine/time/MainThread.h"
#include "market/advertising/ads/AdSystem.h"

// The lambda holds a reference, so the event has to live until the posted call has run.
void SimulatedMediationKit::Tell(Event<>& event) {
  MainThread::Post([&event] { event(); });
}

void SimulatedMediationKit::DisplayBanner() { _strip.Show(AdNetworkNames::MediationKit); }

void SimulatedMediationKit::ShowInterstitial() {
  onInterstitialShown();
  TestAd::Show("testAd", AdNetworkNames::MediationKit)->onClosed +=
      {this, [this] { onInterstitialClosed(); }};
}

void SimulatedMediationKit::ShowRewardedVideo() {
  onRewardedOpened();
  TestAd::Show("testAd", AdNetworkNames::MediationKit)->onClosed += {this, [this](bool isSeen) {
                                                                       // The reward is told before the closing, so whoever
                                                                       // hears of the closing can already know whether it
                                                                       // was earned.
                                                                       if (isSeen) onRewarded();
                                                                       onRewardedClosed();
                                                                     }};
}
