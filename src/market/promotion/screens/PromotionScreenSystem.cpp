#include "market/promotion/screens/PromotionScreenSystem.h"

PromotionScreenSystem::PromotionScreenSystem(Component* owner, CrossPromoServices services,
                                             TemplateProvider* provider)
    : _owner(owner), _services(std::move(services)), _templateProvider(provider) {}

PromotionScreenSystem::~PromotionScreenSystem() {
  _loading.Cancel();
  Destroy(_copy);
}

void PromotionScreenSystem::Open() {
  if (!_copy && (!_showView || _showView->IsOver())) _showView = ShowAsync(_owner, _loading);
}

Task<> PromotionScreenSystem::ShowAsync(Component*, CancellationToken token) {
  const auto copying =
      _templateProvider->CopyAsync<ICrossPromoScreen>("ICrossPromoScreen", "integrated view", token);
  const auto [copy, view] = co_await copying;
  if (!view) co_return;
  _copy = copy;
  view->Services = _services;
  Loaded(view);
  view->Show();
}
