#pragma once

#include "engine/scenes/Resources.h"
#include "framework/utility/Debug.h"

// The asset that tells how the game uses a network.
template <class Config>
Task<Config*> LoadNetworkConfiguration() {
  const Ref<Config> config = co_await Resources::LoadLater<Config>(Config::ResourcesConfigName);
  if (!config) {
    throw std::runtime_error(Debug::Format("Failed to load {0} make sure its in resources with name {1} !",
                                           {ClassOf<Config>::info.name, Config::ResourcesConfigName}));
  }
  co_return config.Get();
}
