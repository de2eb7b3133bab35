/*
 * Carries the stored settings over to the kit's formats. Each Apply first sets what all formats
 * share, then what its own format adds; the ads call it when they are made.
 */
#include "market/advertising/networks/SaAdsConfig.h"

#include "engine/device/Device.h"
#include "framework/utility/Debug.h"

namespace {

// Indexed by SABannerSize, so both must keep the same order: Size728X90 is 2 and gives 728 by 90.
constexpr int kBannerSizes[][2] = {{300, 50}, {320, 50}, {728, 90}, {300, 250}};

void ApplyToAll(KidsSafeKit::Format& format, bool parentalGate) {
  format.UseProductionConfiguration();
  // The gate can only be switched on, so a false setting leaves the format as it is.
  if (parentalGate) format.EnableParentalGate();
  format.SetTestMode(Debug::IsDebugBuild());
}

}  // namespace

void SaBannerAdsConfig::Apply(KidsSafeKit::Banner& banner) const {
  ApplyToAll(banner, _parentalGate);
  banner.SetPosition(_position);
  const auto& [width, height] = kBannerSizes[int(_size)];
  banner.SetSize(width, height);
}

void SaInterstitialAdsConfig::Apply(KidsSafeKit::Interstitials& interstitials) const {
  ApplyToAll(interstitials, _parentalGate);
  interstitials.SetBackButton(_enableBackButton);
  const Device& device = Device::Get();
  // Read once, when the settings are applied. A screen of 1080 by 1920 gives Portrait; a square
  // one counts as Landscape.
  interstitials.SetOrientation(device.screenWidth < device.screenHeight
                                   ? KidsSafeKit::Orientation::Portrait
                                   : KidsSafeKit::Orientation::Landscape);
}

void SaRewardedAdsConfig::Apply(KidsSafeKit::Videos& videos) const {
  ApplyToAll(videos, _parentalGate);
  videos.SetBackButton(_enableBackButton);
  videos.SetCloseButton(_enableCloseButton);
  videos.SetCloseAtEnd(_enableCloseAtEnd);
  if (_enableCloseButtonNoDelay) videos.EnableCloseButtonWithoutDelay();
}
