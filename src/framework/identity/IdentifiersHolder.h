#pragma once

#include <vector>

#include "engine/objects/DataAsset.h"
#include "engine/objects/Ref.h"

// One sticker of the album.
class StickerIdentifier : public DataAsset {
 public:
  bool isSticked = false;
};

struct StickerRarity {
  enum class RarityType { NONE, COMMON, RARE, ULTRA_RARE };
};

// All stickers of the album, and which of them are rare.
class IdentifiersHolder : public DataAsset {
 public:
  struct RaritySortedIdentifiers {
    StickerRarity::RarityType Rarity = StickerRarity::RarityType::NONE;
    std::vector<Ref<StickerIdentifier>> identifiers;
  };

  std::vector<Ref<StickerIdentifier>> identifiers;
  std::vector<RaritySortedIdentifiers> SortedIdentifiers;

  // nullptr when no group is so rare.
  const std::vector<Ref<StickerIdentifier>>* GetIdentifierByRarity(StickerRarity::RarityType rarity) const;
};
