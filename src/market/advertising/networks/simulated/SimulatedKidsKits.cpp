/*
 * Plays the part of two kits with test ads in place of real ones. Loads are answered with success
 * through MainThread::Post, while pages and films answer when their TestAd closes. Strips are
 * shown and hidden through a TestStrip instead.
 */
#include "market/advertising/networks/simulated/SimulatedKidsKits.h"

#include "engine/time/MainThread.h"
#include "market/advertising/ads/AdSystem.h"

using AdNetworkNames::KidsNet;
using AdNetworkNames::KidsSafeAds;

void SimulatedKidsNetKit::Tell(const Event<const std::string&>& answer) {
  // Holds the event by reference, so the kit that owns it must still exist when the posted call
  // runs.
  MainThread::Post([&answer] { answer(""); });
}

void SimulatedKidsNetKit::ShowBanner() { _strip.Show(KidsNet); }

void SimulatedKidsNetKit::HideBanner() {
  _strip.Hide();
  Tell(banner.closed);
}

void SimulatedKidsNetKit::ShowInterstitial() {
  TestAd::Show("testAd", KidsNet)->onClosed += {this, [this] { interstitial.closed(""); }};
}

void SimulatedKidsNetKit::ShowRewarded() {
  TestAd::Show("testAd", KidsNet)->onClosed += {this, [this](bool isSeen) {
                                                  // The reward is told before the closing, and only if
                                                  // the ad was seen; one that was left early tells of
                                                  // the closing alone.
                                                  if (isSeen) rewarded.rewardReceived("");
                                                  rewarded.closed("");
                                                }};
}

template <class Kind>
void SimulatedKidsSafeKit::Simulated<Kind>::Load(int placementId) {
  MainThread::Post([this, placementId] { this->onAnswer(placementId, Answer::Loaded); });
}

template <class Kind>
void SimulatedKidsSafeKit::Simulated<Kind>::Play(int placementId) {
  TestAd::Show("testAd", KidsSafeAds)->onClosed += {this, [this, placementId](bool isSeen) {
                                                      // An ad that was seen gives two answers, Ended and
                                                      // then Closed, so a listener that follows the states
                                                      // finishes on Closed.
                                                      if (isSeen) this->onAnswer(placementId, Answer::Ended);
                                                      this->onAnswer(placementId, Answer::Closed);
                                                    }};
}

// Replaces the test page of Simulated with a strip, which has no closing to wait for and so gives
// no answer.
void SimulatedKidsSafeKit::SimulatedBanner::Play(int) { _strip.Show(KidsSafeAds); }

std::unique_ptr<KidsSafeKit::Banner> SimulatedKidsSafeKit::CreateBanner() {
  return std::make_unique<SimulatedBanner>();
}
