#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/time/PerGame.h"
#include "market/advertising/ads/IAd.h"

// The names of networks in settings.
namespace AdNetworkNames {
inline constexpr char MediationKit[] = "mediationkit";
inline constexpr char KidsNet[] = "kidsnet";
inline constexpr char KidsSafeAds[] = "kids_safe_ads";
}  // namespace AdNetworkNames

// Starts the kit of a network, and makes its ads.
class IInitializeAdSystem {
 public:
  virtual ~IInitializeAdSystem() = default;
  virtual bool ShouldUse() { return true; }  // on this device
  virtual Task<std::vector<std::shared_ptr<IAd>>> InitializeAsync(CancellationToken token) = 0;
};

// Knows the ads of all networks, and which of them comes first. Whoever hands in a kit registers its network;
// a game without one has no ads, and says nothing of it.
class AdSystem {
 public:
  enum class InitializeState { None, Initialized, NoActiveNetworks, NoSdks, Canceled, Failed };

  static AdSystem& Instance();

  void Register(std::string networkName, std::unique_ptr<IInitializeAdSystem> installer);
  bool HasNetworks() const { return !_networks.empty(); }

  void Initialize(CancellationToken token = {});  // once, and without waiting for any network
  InitializeState InitState = InitializeState::None;

  Event<> SubsystemAdded;  // a network is ready
  Event<> RefreshState;    // something is to be decided anew: an ad was loaded, shown or switched off

  // All of a kind, the one to take first in front.
  template <class T = IAd>
  std::vector<T*> Get() const;
  template <class T>
  T* TryGetLoaded() const;  // the first one that can be shown, or nullptr

  int GetPriority(const IAd* ad) const;  // lower ones come first; 0 unless set
  void SetPriority(IAd* ad, int value);
  void SetActive(IAd* ad, bool active);

 private:
  struct Network {
    std::string name;
    std::unique_ptr<IInitializeAdSystem> installer;
  };
  Task<> InitializeAsync(IInitializeAdSystem* installer, std::string networkName, CancellationToken token);

  std::vector<Network> _networks;
  std::vector<std::shared_ptr<IAd>> _ads;
  std::map<const IAd*, int> _priorityData;
};

template <class T>
std::vector<T*> AdSystem::Get() const {
  std::vector<T*> found;
  for (const auto& ad : _ads) {
    if (T* one = dynamic_cast<T*>(ad.get())) found.push_back(one);
  }
  std::ranges::stable_sort(found, {}, [this](const IAd* ad) { return GetPriority(ad); });
  return found;
}

template <class T>
T* AdSystem::TryGetLoaded() const {
  for (T* ad : Get<T>()) {
    if (ad->CanBeDisplayed()) return ad;
  }
  return nullptr;
}
