#pragma once

#include "game/progress/cards/CardElementData.h"

// A kind of pack. Its first card has the rarity of the pack; the chances of the others are weights.
class PackInfoData : public AlbumElement {
 public:
  Ref<Sprite> full, strippedBottom, strippedTop;
  float commonChance = 55, rareChance = 30, ultraChance = 15;
};

// All kinds. Saves know a pack by its place here.
class PackInfoTypes : public DataAsset {
 public:
  std::vector<Ref<PackInfoData>> packInfoDatas;
};
