#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/objects/Event.h"

// Shows the ads of many networks, the best paid one first. A game has it when somebody hands it in, before
// the first scene loads. Whoever wraps a real one tells everything on the main thread.
class MediationKit {
 public:
  enum class BannerPosition { None, Top, Bottom };

  // Either a size that the kit knows by name, or a width and a height.
  struct BannerSize {
    std::string description;  // "BANNER", "LARGE", "RECTANGLE", "SMART"
    int width = 0, height = 0;
    bool isAdaptive = false;
    int adaptiveWidth = -1;  // none
  };

  virtual ~MediationKit() = default;
  static MediationKit* Get();                          // nullptr in a game without it
  static void Use(std::unique_ptr<MediationKit> kit);  // until the end of the game

  Event<> onInitialized;
  virtual void SetMetadata(const std::string& key, const std::string& value) = 0;  // before it is initialised
  virtual void Initialize(const std::string& appKey, const std::vector<std::string>& adUnits) = 0;
  virtual void TrackNetworkState(bool isTracking) = 0;
  virtual void SetPaused(bool isPaused) = 0;  // the app
  virtual void LaunchTestSuite() = 0;         // a page of its own, for whoever sets the networks up

  Event<> onBannerLoaded;
  Event<const std::string&, int> onBannerFailedToLoad;  // with a description and a code
  virtual void LoadBanner(const BannerSize& size, BannerPosition position) = 0;
  virtual void DisplayBanner() = 0;
  virtual void HideBanner() = 0;

  Event<> onInterstitialReady, onInterstitialFailedToLoad;
  Event<> onInterstitialFailedToShow, onInterstitialShown, onInterstitialClosed;
  virtual void LoadInterstitial() = 0;
  virtual bool IsInterstitialReady() const = 0;
  virtual void ShowInterstitial() = 0;

  // Films, which the kit loads by itself.
  Event<> onRewardedOpened, onRewardedAvailable, onRewardedUnavailable;
  Event<> onRewarded, onRewardedClosed, onRewardedFailedToShow;
  virtual bool IsRewardedVideoAvailable() const = 0;
  virtual void ShowRewardedVideo() = 0;
};
