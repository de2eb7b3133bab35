#pragma once

#include "framework/screens/TemplateProvider.h"
#include "market/promotion/screens/ICrossPromoScreen.h"

// Opens one large view at a time.
class RUNTIME PromotionScreenSystem {
 public:
  // The view ends with its owner.
  PromotionScreenSystem(Component* owner, CrossPromoServices services, TemplateProvider* provider);
  PromotionScreenSystem(const PromotionScreenSystem&) = delete;
  ~PromotionScreenSystem();

  using Prepare = std::function<void(ICrossPromoScreen* view)>;
  // Does nothing while a view is open or on its way. `prepare` is called before the view shows anything.
  void Open(Prepare prepare = {});

 private:
  Task<> ShowAsync(Component* owner, Prepare prepare, CancellationToken token);

  Ref<Component> _owner;
  CrossPromoServices _services;
  Ref<TemplateProvider> _templateProvider;
  Ref<SceneObject> _copy;  // of the template
  std::optional<Task<>> _showView;
  CancellationSource _loading;
};
