#pragma once

#include "framework/screens/TemplateProvider.h"
#include "market/promotion/banners/BaseBanner.h"

// Holds one banner, whose template is loaded when somebody first wants to see it.
class RUNTIME BannerSystem {
 public:
  // `provider` may be nullptr until SetProvider is called. The banner is gone when its owner is.
  BannerSystem(Component* owner, CrossPromoServices services, TemplateProvider* provider);
  BannerSystem(const BannerSystem&) = delete;
  ~BannerSystem() { UnloadBanner(); }

  Event<bool> Display;        // see BaseBanner
  Event<BaseBanner*> Loaded;  // there is a new one

  void SetShow(bool show);
  void SetProvider(TemplateProvider* provider);   // another look
  BaseBanner* Screen() const { return _screen; }  // nullptr until it is there
  const CrossPromoServices& Services() const { return _services; }

 private:
  Task<> LoadBannerAsync(Component* owner, CancellationToken token);
  void UnloadBanner();

  Ref<Component> _owner;
  CrossPromoServices _services;
  Ref<TemplateProvider> _templateProvider;
  Ref<SceneObject> _copy;  // of the template
  Ref<BaseBanner> _screen;
  bool _show = false;
  bool _loadBanner = false;  // it was wanted at least once
  CancellationSource _loading;
};
