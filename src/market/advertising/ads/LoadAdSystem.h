#pragma once

#include "engine/time/PerGame.h"
#include "market/advertising/ads/IAd.h"

// Keeps one ad loaded. What could not be loaded is tried again after a minute, after an error in two.
class LoadAdSystem : public Component {
 public:
  static void Initialize(IAd* ad);

  // All ads of that kind are tried again at once.
  template <class T = IAd>
  static void ResetAdSystemsRetryTimerValues() {
    for (LoadAdSystem* loader : *_loadAdSystems) {
      if (loader && dynamic_cast<T*>(loader->_ad)) loader->_retry = kAtOnce;
    }
  }

 private:
  static constexpr float kAtOnce = 9999;  // seconds, longer than any wait

  void OnStart() override;
  void OnUpdate() override;
  void OnDestroy() override;
  void UpdateState();
  Task<> Request();

  IAd* _ad = nullptr;
  float _retry = 0;  // seconds since the last attempt
  CancellationSource _cancellationTokenSource;
  std::optional<Task<>> _loadTask;

  static inline PerGame<std::vector<Ref<LoadAdSystem>>> _loadAdSystems;
};
