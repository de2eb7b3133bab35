/*
 * Finds a banner template by its variant name, with the first item as the default; an unknown name
 * or an empty list gives nullptr.
 */
#include "market/promotion/banners/TemplateVariantsScriptable.h"

#include "framework/rooms/RecordEntries.h"

TemplateProvider* TemplateVariantsScriptable::TryGetVariant(const std::string& variant) const {
  const auto* item = First(_items, &ProviderVariant::Variant, variant);
  return item ? item->Provider.Get() : nullptr;
}

TemplateProvider* TemplateVariantsScriptable::DefaultCornerBanner() const {
  return _items.empty() ? nullptr : _items.front().Provider.Get();
}
