#pragma once

#include "market/advertising/networks/KidsNetKit.h"
#include "market/advertising/networks/KidsSafeKit.h"
#include "market/advertising/networks/simulated/TestAd.h"

// Two kits that always have a TestAd to show.

class SimulatedKidsNetKit : public KidsNetKit {
 public:
  void Start(const std::string&, const std::string&) override {}
  // Start has nothing to do, so the kit counts as ready from the beginning.
  bool IsInitialized() const override { return true; }

  void LoadBanner(BannerPosition) override { Tell(banner.loaded); }
  void ShowBanner() override;
  void HideBanner() override;
  void LoadInterstitial() override { Tell(interstitial.loaded); }
  void ShowInterstitial() override;
  void LoadRewarded() override { Tell(rewarded.loaded); }
  void ShowRewarded() override;

 private:
  static void Tell(const Event<const std::string&>& answer);

  TestStrip _strip;
};

class SimulatedKidsSafeKit : public KidsSafeKit {
 public:
  void Initialize(bool) override {}
  std::unique_ptr<Banner> CreateBanner() override;
  Interstitials& AllInterstitials() override { return _interstitials; }
  Videos& AllVideos() override { return _videos; }

 private:
  template <class Kind>
  struct Simulated : Kind {
    void Load(int placementId) override;
    void Play(int placementId) override;
  };
  struct SimulatedBanner : Simulated<Banner> {
    void Play(int) override;
    void Close() override { _strip.Hide(); }
    // Belongs to one banner, so closing that banner hides no other's strip.
    TestStrip _strip;
  };
  struct SimulatedInterstitials : Simulated<Interstitials> {
    bool HasAdAvailable(int) const override { return false; }
  };

  // Handed out by reference, so callers share these two objects and must not outlive the kit.
  SimulatedInterstitials _interstitials;
  Simulated<Videos> _videos;
};
