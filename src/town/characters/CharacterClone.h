#pragma once

#include "engine/objects/Ref.h"
#include "framework/rooms/ShareableClone.h"

// Of a copy of somebody, what was in her hands stays in the room.
class CharacterClone : public ShareableClone {
 public:
  Ref<CharacterTag> characterTag;  // that of the Shareable, unless it is set

  void FillReferences();

  const ::ShareableTag* ShareableTag() const override { return characterTag; }
  void LetGo() override;
};
