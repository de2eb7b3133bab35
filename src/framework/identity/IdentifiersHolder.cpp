#include "framework/identity/IdentifiersHolder.h"

namespace Framework::Core {

const std::vector<Ref<StickerIdentifier>>* IdentifiersHolder::GetIdentifierByRarity(
    StickerRarity::RarityType rarity) const {
  const auto group = std::ranges::find(SortedIdentifiers, rarity, &RaritySortedIdentifiers::Rarity);
  return group == SortedIdentifiers.end() ? nullptr : &group->identifiers;
}

}  // namespace Framework::Core
