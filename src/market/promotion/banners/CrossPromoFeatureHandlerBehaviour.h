#pragma once

#include <optional>

#include "framework/shell/ScriptableHandle.h"
#include "market/grownups/ParentalViewLoader.h"
#include "market/promotion/banners/BannerSystem.h"

// Shows a banner while somebody wants to see it and nobody wants it hidden. Both are counted.
class CrossPromoFeatureHandlerBehaviour : public Component {
 public:
  Ref<CrossPromoCoreBehaviour> _coreBehaviour;
  Ref<ScriptableCrossPromoEvents> _coreEvents;
  Ref<Services::ScriptableHandle> _hideHandle, _showHandle;

 protected:
  void OnCreate() override;  // once the banner's holder is there
  virtual void HandleFeatureVisibility(unsigned showCount, unsigned hideCount) = 0;
  CrossPromoServices FindServices() const;

 private:
  void RefCountChanged();
};

class CrossPromoHorizontalBannerHandlerBehaviour : public CrossPromoFeatureHandlerBehaviour {
 public:
  Ref<TemplateProvider> _templateProvider;
  Ref<ParentalViewLoader> _parentalViewLoader;  // kept for files

  BannerSystem* System() { return _horizontalBannerSystem ? &*_horizontalBannerSystem : nullptr; }

 private:
  void OnCreate() override;
  void OnDestroy() override { _horizontalBannerSystem.reset(); }
  void HandleFeatureVisibility(unsigned showCount, unsigned hideCount) override;

  std::optional<BannerSystem> _horizontalBannerSystem;
};
