#include "framework/identity/IdentifiersHolder.h"

#include "framework/utility/ListExtensions.h"

const std::vector<Ref<StickerIdentifier>>* IdentifiersHolder::GetIdentifierByRarity(
    StickerRarity::RarityType rarity) const {
  const auto* group = First(SortedIdentifiers, &RaritySortedIdentifiers::Rarity, rarity);
  return group ? &group->identifiers : nullptr;
}
