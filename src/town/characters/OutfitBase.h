#pragma once

#include "framework/interaction/DraggableEventSubscriber.h"
#include "town/characters/CharacterBase.h"

class Socket;

// A thing that people and mannequins wear.
class OutfitBase : public DraggableEventSubscriber {
 public:
  bool isShirt = false, isJacket = false, isPants = false;  // one of each kind is worn at a time
  bool jacketHasSleeves = false, shirtHasSleeves = false;   // those of a jacket hide those of a shirt
  bool mirrorArms = false, mirrorLegs = false;              // the left one is dressed as the right one
  Vector4 originalDraggableCollider;   // offset and size, while it has others on a mannequin
  float yOffsetInHand = 0;             // of the item, which has none on a mannequin
  bool isPreview = false;              // only shows how it would look
  MAYBE Ref<CharacterBase> character;  // who wears it

  virtual void Equip(CharacterBase* characterBase, Socket* socket) = 0;
  virtual void Unequip() = 0;
  virtual void OnBodyStateChanged(CharacterBase* charBase, CharacterState state) = 0;
  virtual void OnHandStateChanged(CharacterBase* charBase, bool right, bool left) = 0;
  virtual bool ShouldBeReceived(Socket* socket) const = 0;
  virtual bool IsForBabies() const { return false; }
};
