/*
 * Ties banner systems to what is around them: the configuration that picks a badge's look, and the
 * screens that a tap opens. The handlers let their base create the system first, then add their
 * own part. Clicks are wired in Loaded, since the banner does not exist at creation and a new look
 * brings another copy.
 */
#include "market/promotion/banners/BannerHandlers.h"

#include "market/promotion/banners/CarouselBanner.h"
#include "market/promotion/banners/VerticalBanner.h"
#include "market/promotion/screens/CarouselScreen.h"

// --- badge ---

void CrossPromoCornerBannerHandlerBehaviour::OnCreate() {
  CrossPromoFeatureHandlerBehaviour::OnCreate();
  AppConfigTracker& tracker = _coreBehaviour->Tracker();
  tracker.ConfigurationChanged += {this, &CrossPromoCornerBannerHandlerBehaviour::LoadVariant};
  // Subscribing alone would miss a configuration that came earlier, so it is applied here;
  // LoadVariant ignores a null one.
  LoadVariant(tracker.Configuration);
}

void CrossPromoCornerBannerHandlerBehaviour::LoadVariant(
    const AppConfigTracker::ConfigurationPointer& configuration) {
  if (!configuration) return;
  const auto* variant = configuration->TryGetProperty<StringDynamicProperty>(_cornerVariantPropertyKey);
  TemplateProvider* provider = variant ? _templateVariants->TryGetVariant(variant->Value) : nullptr;
  // An unknown or absent variant keeps the present look.
  if (provider) System()->SetProvider(provider);
}

void CrossPromoCornerBannerHandlerBehaviour::HandleFeatureVisibility(unsigned showCount, unsigned hideCount) {
  // Stricter than the base: one show and one hide handle give false here, where the base would
  // change nothing.
  System()->SetShow(showCount > 0 && hideCount == 0);
}

// --- panel ---

void CrossPromoVerticalBannerHandlerBehaviour::OnCreate() {
  CrossPromoFeatureHandlerBehaviour::OnCreate();
  _promotionScreen.emplace(this, System()->Services(), _promotionScreenProvider);
  System()->Loaded +=
      {this, [this](BaseBanner* panel) {
         As<VerticalBanner>(panel)->ClickedOnWebViewElement += {this, [this] { _promotionScreen->Open(); }};
       }};
}

void CrossPromoVerticalBannerHandlerBehaviour::OnDestroy() {
  // The screen goes before the base destroys the system whose services it was built with.
  _promotionScreen.reset();
  CrossPromoFeatureHandlerBehaviour::OnDestroy();
}

// --- gallery ---

void CrossPromoCarouselHandlerBehaviour::OnCreate() {
  CrossPromoFeatureHandlerBehaviour::OnCreate();
  _carouselScreen.emplace(this, System()->Services(), _screenProvider);
  System()->Loaded +=
      {this, [this](BaseBanner* badge) {
         As<CarouselBanner>(badge)->ClickedGame += {this, &CrossPromoCarouselHandlerBehaviour::Open};
       }};
}

void CrossPromoCarouselHandlerBehaviour::Open(const ResolvedGameInfo& game) {
  // `game` is only a reference, so the callback holds a copy of its own until the screen calls it.
  _carouselScreen->Open([games = System()->Screen()->ShownGames(), game](ICrossPromoScreen* gallery) {
    As<CarouselScreen>(gallery)->Setup(games, *game.Info);
  });
}

void CrossPromoCarouselHandlerBehaviour::OnDestroy() {
  _carouselScreen.reset();
  CrossPromoFeatureHandlerBehaviour::OnDestroy();
}
