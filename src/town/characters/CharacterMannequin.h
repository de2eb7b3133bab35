/*
 * Declares a body for showing clothes, with switches for the kinds of outfit that it takes.
 */
#pragma once

#include "framework/utility/SerializableDictionary.h"
#include "town/characters/CharacterBase.h"

class Outfit;
class Socket;
class SocketHandlerBase;

// Shows clothes in a shop or bedroom. Fingers can take them off again.
class CharacterMannequin : public CharacterBase {
 public:
  class STORED OutfitDictionary : public SerializableDictionary<Ref<Outfit>, Vector4> {};

  bool acceptOutfitShirt = true;
  bool acceptOutfitJacket = true;
  bool acceptOutfitPants = true;
  bool acceptOutfitBabies = false;
  // Read when an outfit is received, so a later change does not reach clothes that are already on.
  bool canUndress = true;

 private:
  void OnCreate() override;
  std::vector<Socket*> SocketsDrawnWithBody() const override;
  // What the base does at a change of clothes does not run here.
  void Socket_OutfitChange() override {}

  bool ShouldReceiveOutfit(SocketHandlerBase* handler) const;
  bool ShouldHandReceive(SocketHandlerBase* handler) const;
  void HoldOutfit(SocketHandlerBase* item);

 public:
  // Kept for files.
  KEPT_BEFORE(acceptOutfitShirt) OutfitDictionary outfitDictionary;
};
