/*
 * Open starts a task that copies the template, hands over the services, lets the caller prepare
 * the view and then shows it. Destruction cancels a copy that is still on its way and destroys one
 * that is there.
 */
#include "market/promotion/screens/PromotionScreenSystem.h"

PromotionScreenSystem::PromotionScreenSystem(Component* owner, CrossPromoServices services,
                                             TemplateProvider* provider)
    : _owner(owner), _services(std::move(services)), _templateProvider(provider) {}

PromotionScreenSystem::~PromotionScreenSystem() {
  _loading.Cancel();
  Destroy(_copy);
}

void PromotionScreenSystem::Open(Prepare prepare) {
  // While the template is being copied _copy is still empty, so the task is asked as well.
  if (_copy || (_showView && !_showView->IsOver())) return;
  _showView = ShowAsync(_owner, std::move(prepare), _loading);
}

Task<> PromotionScreenSystem::ShowAsync(Component*, Prepare prepare, CancellationToken token) {
  const auto copying =
      _templateProvider->CopyAsync<ICrossPromoScreen>("ICrossPromoScreen", "integrated view", token);
  const auto [copy, view] = co_await copying;
  if (!view) co_return;
  _copy = copy;
  view->Services = _services;
  if (prepare) prepare(view);
  view->Show();
}
