#pragma once

#include "market/grownups/ParentalViewLoader.h"
#include "market/promotion/banners/CrossPromoFeatureHandlerBehaviour.h"
#include "market/promotion/banners/TemplateVariantsScriptable.h"
#include "market/promotion/screens/PromotionScreenSystem.h"

// --- one for each kind of banner ---

// A badge, whose looks the configuration of the family's games may choose.
class CrossPromoCornerBannerHandlerBehaviour : public CrossPromoFeatureHandlerBehaviour {
 public:
  Ref<TemplateVariantsScriptable> _templateVariants;
  std::string _cornerVariantPropertyKey = "corner_variant";
  MAYBE Ref<ParentalViewLoader> _parentalViewLoader;  // kept for files, as in the others

 private:
  void OnCreate() override;
  TemplateProvider* BannerTemplate() const override { return _templateVariants->DefaultCornerBanner(); }
  void HandleFeatureVisibility(unsigned showCount, unsigned hideCount) override;
  void LoadVariant(const AppConfigTracker::ConfigurationPointer& configuration);
};

// A panel, which leads to a page with all games.
class CrossPromoVerticalBannerHandlerBehaviour : public CrossPromoFeatureHandlerBehaviour {
 public:
  Ref<TemplateProvider> _promotionScreenProvider;
  MAYBE Ref<TemplateProvider> _panelProvider;
  MAYBE Ref<ParentalViewLoader> _parentalViewLoader;

 private:
  void OnCreate() override;
  void OnDestroy() override;
  TemplateProvider* BannerTemplate() const override { return _panelProvider; }

  std::optional<PromotionScreenSystem> _promotionScreen;
};

// A badge that opens a gallery.
class CrossPromoCarouselHandlerBehaviour : public CrossPromoFeatureHandlerBehaviour {
 public:
  Ref<TemplateProvider> _screenProvider;
  MAYBE Ref<TemplateProvider> _bannerProvider;
  MAYBE Ref<ParentalViewLoader> _parentalViewLoader;

 private:
  void OnCreate() override;
  void OnDestroy() override;
  TemplateProvider* BannerTemplate() const override { return _bannerProvider; }
  void Open(const ResolvedGameInfo& game);

  std::optional<PromotionScreenSystem> _carouselScreen;
};

class CrossPromoHorizontalBannerHandlerBehaviour : public CrossPromoFeatureHandlerBehaviour {
 public:
  MAYBE Ref<TemplateProvider> _templateProvider;
  MAYBE Ref<ParentalViewLoader> _parentalViewLoader;

 private:
  TemplateProvider* BannerTemplate() const override { return _templateProvider; }
};
