#pragma once

#include "engine/drawing/Sprite.h"

// What trucks bring.
enum class LoadType {
  Gifts = 0,     // looks from another game of the family
  Bought = 1,    // looks that children have got in the town
  Unlocked = 2,  // things
};

// A box with looks, for SkinsManager::GoToRoomAndCollectSkins.
struct SkinTruckBoxInfo {
  std::string unboxTruckSkinID;                  // the game that sends it
  std::string unboxTruckSkinRoom;                // where the looks go
  Ref<Sprite> unboxTruckSkinIcon;                // the box
  std::vector<Ref<Sprite>> unboxTruckSkinIcons;  // what comes out of it
  LoadType unboxTruckSkinLoadType = LoadType::Gifts;
};
