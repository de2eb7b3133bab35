/*
 * Answers the calls of a MediationKit without a network. Initializing and loading are answered
 * with their success event, which Tell posts to the main thread, and showing puts up a TestAd.
 * Metadata, network tracking and pausing have no effect.
 */
#pragma once

#include "market/advertising/networks/MediationKit.h"
#include "market/advertising/networks/simulated/TestAd.h"

// A kit that always has a TestAd to show.
class SimulatedMediationKit : public MediationKit {
 public:
  void SetMetadata(const std::string&, const std::string&) override {}
  void Initialize(const std::string&, const std::vector<std::string>&) override { Tell(onInitialized); }
  void TrackNetworkState(bool) override {}
  void SetPaused(bool) override {}
  void LaunchTestSuite() override { TestAd::Show("testAd", "test suite"); }

  void LoadBanner(const BannerSize&, BannerPosition) override { Tell(onBannerLoaded); }
  void DisplayBanner() override;
  void HideBanner() override { _strip.Hide(); }

  void LoadInterstitial() override { Tell(onInterstitialReady); }
  bool IsInterstitialReady() const override { return false; }
  void ShowInterstitial() override;

  bool IsRewardedVideoAvailable() const override { return true; }
  void ShowRewardedVideo() override;

 private:
  void Tell(Event<>& event);

  // Kept as a member so that HideBanner reaches the same strip that DisplayBanner put up.
  TestStrip _strip;
};
