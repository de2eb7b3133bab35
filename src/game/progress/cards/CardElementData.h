#pragma once

#include "engine/drawing/Sprite.h"
#include "engine/maths/Lists.h"
#include "engine/objects/DataAsset.h"

// What has a rarity: kinds of cards, and kinds of packs.
class AlbumElement : public DataAsset {
 public:
  enum class RarityType { NONE = 0, COMMON = 1, RARE = 2, ULTRA_RARE = 3 };

  RarityType Rarity = RarityType::NONE;
};

// What the cards of one kind have in common.
class CardInfoData : public AlbumElement {
 public:
  int starCount = 1;  // Stars for a card that the player has already
  int price = 150;    // Stars for a sticker that is missing
  Ref<Sprite> cardFront, cardBack;
};

// Names an album.
class AlbumIdentifier : public DataAsset {
 public:
  int index = 0;  // its place in the AlbumDataHolder, which tells it
};

// A card with the sticker that is on it.
class CardElementData : public DataAsset {
 public:
  int identifier = 0;  // saves know the card by it: no other card has it, in any album
  Ref<CardInfoData> cardInfoData;
  Ref<Sprite> stickerSprite, stickerOnCardSprite;
  Ref<AlbumIdentifier> albumIdentifier;

  void CheckContent() const;
  AlbumElement::RarityType Rarity() const { return cardInfoData->Rarity; }
};

// The cards of an album.
class CardElementsHolder : public DataAsset {
 public:
  std::vector<Ref<CardElementData>> cardElementDatas;

  bool CheckIfListContainsCard(const CardElementData* card) const { return Contains(cardElementDatas, card); }
};
