/*
 * Keeps the game's one MediationKit and turns it into ads that the game can show. Use stores the
 * kit and registers an installer with AdSystem. InitializeAsync then loads the configuration,
 * gives the kit its metadata, starts it and polls a flag until the kit says that it is ready.
 * CreateAds comes last, as the ads subscribe to the kit's events when they are made.
 */
#include "market/advertising/networks/MediationKitAdSystemInstaller.h"

#include "engine/device/Device.h"
#include "engine/time/Time.h"
#include "framework/utility/Debug.h"
#include "market/advertising/networks/MediationKitAds.h"
#include "market/advertising/networks/NetworkConfiguration.h"

namespace {

constexpr double kMostSeconds = 180;  // until the kit is ready
constexpr float kCheckSeconds = 0.1f;

PerGame<std::unique_ptr<MediationKit>> mediationKit;

}  // namespace

MediationKit* MediationKit::Get() { return mediationKit->get(); }

void MediationKit::Use(std::unique_ptr<MediationKit> kit) {
  *mediationKit = std::move(kit);
  AdSystem::Instance().Register(AdNetworkNames::MediationKit,
                                std::make_unique<MediationKitAdSystemInstaller>());
}

const std::string& MediationKitAdsConfig::Key() const {
  // Each platform but iPhone gets the Android key.
  return Device::Get().platform == Device::Platform::Iphone ? _iosKey : _androidKey;
}

void MediationKitMediationNetwork::Integrate(MediationKit& kit, bool isChildDirected) const {
  for (const MediationNetworkFlag& flag : _flags) {
    // A flag without a value of its own gets "true" or "false" from isChildDirected; one whose
    // value is "1" passes "1" whatever the game says.
    const std::string value = !flag.Value.empty() ? flag.Value : isChildDirected ? "true" : "false";
    Debug::LogInfoCat("MediationNetwork - ", flag.Key, " - ", value);
    kit.SetMetadata(flag.Key, value);
  }
}

Task<std::vector<std::shared_ptr<IAd>>> MediationKitAdSystemInstaller::InitializeAsync(
    CancellationToken token) {
  const MediationKitAdsConfig* config = co_await LoadNetworkConfiguration<MediationKitAdsConfig>();
  // The flag belongs to the game and not to one installer, so a later call makes new ads without
  // starting the kit again.
  if (*_isMediationKitInitialized) {
    Debug::LogInfo("### MediationKit SDK is already initialized. Skipping initialization.");
    co_return CreateAds(*config);
  }
  token.ThrowIfCancelled();
  MediationKit& kit = *MediationKit::Get();
  const double start = Time::Now();
  // Subscribed before Initialize, so that a kit which answers at once is heard too; otherwise the
  // loop below would wait until it times out.
  kit.onInitialized +=
      {&kit, [start] {
         *_isMediationKitInitialized = true;
         Debug::LogInfoCat("### MediationKitSDK initialized in: ", int((Time::Now() - start) * 1000), "ms");
       }};
  for (const auto& network : config->_mediationNetworks) network.Integrate(kit, config->_isChildDirected);
  kit.Initialize(config->Key(), {"rewarded_video", "interstitial", "banner"});
  kit.TrackNetworkState(true);
  while (!*_isMediationKitInitialized) {
    if (Time::Now() - start > kMostSeconds) {
      throw std::runtime_error("MediationKit SDK initialization timed out after 3 minutes.");
    }
    co_await Delay(kCheckSeconds, token);
  }
  co_return CreateAds(*config);
}

std::vector<std::shared_ptr<IAd>> MediationKitAdSystemInstaller::CreateAds(
    const MediationKitAdsConfig& config) {
  std::vector<std::shared_ptr<IAd>> ads;
  if (config._enableRewarded) ads.push_back(std::make_shared<MediationKitRewardedAd>());
  if (config._enableBanner) ads.push_back(std::make_shared<MediationKitBannerAd>(config));
  if (config._enableInterstitial) ads.push_back(std::make_shared<MediationKitInterstitialAd>());
  return ads;
}

void MediationKitUtilBehaviour::AfterFirstScene() {
  // OnPause uses the kit without a check, so the object must not exist in a game that has none.
  if (!MediationKit::Get()) return;
  SceneObject* object = SceneObject::Create("MediationKitApplicationFocus");
  Scenes::Survive(object);
  object->Add<MediationKitUtilBehaviour>();
}
