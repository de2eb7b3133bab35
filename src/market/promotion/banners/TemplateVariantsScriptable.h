#pragma once

#include "framework/screens/TemplateProvider.h"

// Looks of a banner. The documents of the family's games choose one by its name.
class TemplateVariantsScriptable : public DataAsset {
 public:
  struct ProviderVariant {
    std::string Variant;
    Ref<TemplateProvider> Provider;
  };

  TemplateProvider* TryGetVariant(const std::string& variant) const;  // nullptr when there is none
  TemplateProvider* DefaultCornerBanner() const;                      // until one is chosen

 private:
  STORED std::vector<ProviderVariant> _items;
};
