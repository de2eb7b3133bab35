/*
 * Loads a banner from its template on the first wish to show it and passes later wishes on to the
 * copy. A change of template cancels a load under way, destroys the copy and loads again if a
 * banner was ever wanted, even if it is hidden now.
 */
#include "market/promotion/banners/BannerSystem.h"

BannerSystem::BannerSystem(Component* owner, CrossPromoServices services, TemplateProvider* provider)
    : _owner(owner), _services(std::move(services)), _templateProvider(provider) {}

void BannerSystem::SetShow(bool show) {
  _show = show;
  if (_screen) _screen->SetCanShow(show);
  if (show && !std::exchange(_loadBanner, true)) LoadBannerAsync(_owner, _loading);
}

void BannerSystem::SetProvider(TemplateProvider* provider) {
  UnloadBanner();
  _templateProvider = provider;
  if (_loadBanner) LoadBannerAsync(_owner, _loading);
}

void BannerSystem::UnloadBanner() {
  _loading.Cancel();
  // A new source, so that the next load does not start with the cancelled token.
  _loading = {};
  _screen = nullptr;
  Destroy(std::exchange(_copy, nullptr));
}

Task<> BannerSystem::LoadBannerAsync(Component*, CancellationToken token) {
  if (!_templateProvider) co_return;
  const auto copying = _templateProvider->CopyAsync<BaseBanner>("BaseBanner", "corner banner", token);
  const auto [copy, view] = co_await copying;
  if (!view) co_return;
  _copy = copy;
  _screen = view;
  view->Services = _services;
  // SetShow may have been called while there was no _screen to tell; _show kept the last wish.
  view->SetCanShow(_show);
  view->Display += {_owner.Get(), [this](bool hasGames) { Display(hasGames); }};
  Loaded(view);
}
