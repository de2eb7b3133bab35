#pragma once

#include <optional>
#include <vector>

#include "engine/objects/Ref.h"
#include "framework/utility/ObjectPath.h"
#include "framework/utility/Randomizer.h"

class Sprite;

// The pictures with hints that the loading screen shows on the way into a room.
class STORED RoomTooltip {
 public:
  std::vector<ObjectPath> spriteResources;
  bool showRandomTooltips = true;  // or one after the other
  int currentIndex = 0;

  void CheckContent() const;

  // nullptr for a room without pictures of its own.
  Sprite* GetNextTooltip();
  void UnloadAllSprites();
  // Shown together with the room's own.
  void AddTemporaryTooltip(Sprite* sprite);

 private:
  void LoadAllSprites();

  std::vector<Ref<Sprite>> _allSprites;
  std::vector<Ref<Sprite>> _temporarySprites;
  std::optional<Randomizer> _randomizer;
};
