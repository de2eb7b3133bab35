#pragma once

#include "engine/drawing/Sprite.h"
#include "engine/objects/Component.h"
#include "engine/objects/DataAsset.h"

// Notes of designers about a room, and a mark on their menus. Nothing in the game reads them.
class RoomInfo : public DataAsset {
 public:
  NOT_STORED std::string roomName;
  NOT_STORED bool isStreet = false;
  NOT_STORED int roomNavigators = 0;
  NOT_STORED std::vector<Ref<Sprite>> backgrounds;
};
// Kept for files.
class HidePrivacyButton : public Component {};
