#pragma once

#include "engine/objects/Ref.h"
#include "framework/rooms/ShareableClone.h"

class Draggable;

// Of a copy of somebody, what she held or wore stays in the room, unless it came with her.
class CharacterClone : public ShareableClone {
 public:
  MAYBE Ref<CharacterTag> characterTag;  // that of the Shareable, unless it is set

  void FillReferences();

  const ::ShareableTag* ShareableTag() const override { return characterTag; }
  void LetGo() override;

 private:
  bool IsHerOwn(Draggable* item) const;
  void Leave(Draggable* item) const;
};
