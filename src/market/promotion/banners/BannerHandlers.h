#pragma once

#include "market/grownups/ParentalViewLoader.h"
#include "market/promotion/banners/CrossPromoFeatureHandlerBehaviour.h"
#include "market/promotion/banners/TemplateVariantsScriptable.h"

// --- one for each kind of banner ---

// A badge, whose looks the configuration of the family's games may choose.
class CrossPromoCornerBannerHandlerBehaviour : public CrossPromoFeatureHandlerBehaviour {
 public:
  Ref<TemplateVariantsScriptable> _templateVariants;
  std::string _cornerVariantPropertyKey = "corner_variant";
  Ref<ParentalViewLoader> _parentalViewLoader;  // kept for files, as in the others

 private:
  void OnCreate() override;
  TemplateProvider* BannerTemplate() const override { return _templateVariants->DefaultCornerBanner(); }
  void HandleFeatureVisibility(unsigned showCount, unsigned hideCount) override;
  void LoadVariant(const AppConfigTracker::ConfigurationPointer& configuration);
};

class CrossPromoHorizontalBannerHandlerBehaviour : public CrossPromoFeatureHandlerBehaviour {
 public:
  Ref<TemplateProvider> _templateProvider;
  Ref<ParentalViewLoader> _parentalViewLoader;

 private:
  TemplateProvider* BannerTemplate() const override { return _templateProvider; }
};
