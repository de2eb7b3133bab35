/*
 * Starts the registered ad networks and keeps the ads they deliver. Registration has to come
 * before Initialize(), which goes through the list a single time. Each network then finishes by
 * itself: its ads are stored, connected to RefreshState and given a loader, and SubsystemAdded
 * fires once they are all in place.
 */
#include "market/advertising/ads/AdSystem.h"

#include "framework/utility/Debug.h"
#include "market/advertising/ads/LoadAdSystem.h"

AdSystem& AdSystem::Instance() {
  static PerGame<AdSystem> instance;
  return *instance;
}

void AdSystem::Register(std::string networkName, std::unique_ptr<IInitializeAdSystem> installer) {
  _networks.push_back({std::move(networkName), std::move(installer)});
}

void AdSystem::Initialize(CancellationToken token) {
  if (InitState != InitializeState::None) return;
  InitState = InitializeState::NoSdks;
  for (const Network& network : _networks) {
    if (!network.installer->ShouldUse()) continue;
    InitializeAsync(network.installer.get(), network.name, token);
    // Set as soon as one network has been started, not when its ads have arrived. Until then Get()
    // finds none of them.
    InitState = InitializeState::Initialized;
  }
  if (HasNetworks() && InitState == InitializeState::NoSdks) Debug::LogError("No valid ad systems!");
}

Task<> AdSystem::InitializeAsync(IInitializeAdSystem* installer, std::string networkName,
                                 CancellationToken token) {
  Debug::LogInfoCat("Initializing ", networkName);
  const auto ads = co_await installer->InitializeAsync(token);
  token.ThrowIfCancelled();
  for (const auto& ad : ads) {
    ad->NetworkName = networkName;
    // The shared pointer kept here holds the ad alive for the loader, which gets only a raw one.
    _ads.push_back(ad);
    ad->LoadStateChanged += {this, [this] { RefreshState(); }};
    LoadAdSystem::Initialize(ad.get());
  }
  SubsystemAdded();
  Debug::LogInfoCat("Initialized ", networkName);
}

int AdSystem::GetPriority(const IAd* ad) const {
  const auto found = _priorityData.find(ad);
  return found == _priorityData.end() ? 0 : found->second;
}

void AdSystem::SetPriority(IAd* ad, int value) {
  if (!ad) return;
  _priorityData[ad] = value;
  RefreshState();
}

void AdSystem::SetActive(IAd* ad, bool active) {
  // Without a change there is no refresh, so listeners may call this from their own RefreshState
  // handler.
  if (!ad || ad->Enabled() == active) return;
  ad->SetEnabled(active);
  RefreshState();
}
