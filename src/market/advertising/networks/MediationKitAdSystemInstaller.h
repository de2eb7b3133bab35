#pragma once

#include "market/advertising/ads/AdSystem.h"
#include "market/advertising/networks/MediationKitAdsConfig.h"

class MediationKitAdSystemInstaller : public IInitializeAdSystem {
 public:
  Task<std::vector<std::shared_ptr<IAd>>> InitializeAsync(CancellationToken token) override;
  static std::vector<std::shared_ptr<IAd>> CreateAds(const MediationKitAdsConfig& config);

 private:
  static inline PerGame<bool> _isMediationKitInitialized;
};

// Tells the kit when the app is put away, and when it is back.
class MediationKitUtilBehaviour : public Component {
 public:
  static void AfterFirstScene();

 private:
  void OnPause(bool paused) override { MediationKit::Get()->SetPaused(paused); }
};
