#pragma once

#include <optional>

#include "framework/shell/ScriptableHandle.h"
#include "market/promotion/banners/BannerSystem.h"

// Shows a banner while somebody wants to see it and nobody wants it hidden. Both are counted.
class CrossPromoFeatureHandlerBehaviour : public Component {
 public:
  Ref<CrossPromoCoreBehaviour> _coreBehaviour;
  Ref<ScriptableCrossPromoEvents> _coreEvents;
  Ref<ScriptableHandle> _hideHandle, _showHandle;

  BannerSystem* System() { return _system ? &*_system : nullptr; }

 protected:
  void OnCreate() override;
  void OnDestroy() override { _system.reset(); }

  virtual TemplateProvider* BannerTemplate() const = 0;
  // One handle that wants the banner hidden leaves it as it is. It takes two to hide it.
  virtual void HandleFeatureVisibility(unsigned showCount, unsigned hideCount);

 private:
  CrossPromoServices FindServices() const;
  void RefCountChanged();

  std::optional<BannerSystem> _system;
};
