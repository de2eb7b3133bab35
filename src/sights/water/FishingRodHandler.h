#pragma once

#include "sights/water/Angling.h"

class Draggable;
class KeyTag;
class Nimbra15FishHandler;
class Socket;
class SocketTag;

// Rods that need a bait, and somebody or something that holds them at a fishing place, such as a pier. Their
// sockets have tags to tell them apart.
class FishingRodHandler : public Angling {
 public:
  struct FishingRods {
    Ref<Draggable> rodDraggable;
    MAYBE Ref<Draggable> _kayak;  // the last one that it was in
  };

  std::vector<FishingRods> fishingRods;
  Ref<Nimbra15FishMovement> fishMovement;
  Ref<SocketTag> fishSocketTag;  // the hook
  Ref<SocketTag> baitSocketTag;
  Ref<KeyTag> fishingRodKeyTag;
  Ref<KeyTag> kayakKeyTag;
  Ref<KeyTag> fishingPlaceKeyTag;

 private:
  void OnStart() override;
  void ListRods(std::span<const Ref<Draggable>> rods) override;
  Socket* HookOf(const Draggable* rod) const override { return FindSocketBySocketTag(rod, fishSocketTag); }
  Socket* BaitPlaceOf(const Draggable* rod) const override {
    return FindSocketBySocketTag(rod, baitSocketTag);
  }
  bool MayCast(const Draggable* rod) const override;
  void HasBitten(const Draggable* rod) override;
  std::vector<Draggable*> CarriersOf(const Draggable* rod) override;

  static Socket* FindSocketBySocketTag(const Draggable* rod, const SocketTag* tag);
  FishingRods* RecordOf(const Draggable* rod);
  bool IsAtFishingPlace(const Draggable* rod) const;

 public:
  // Kept for files.
  KEPT_BEFORE(fishMovement) MAYBE Ref<Nimbra15FishHandler> fishHandler;
  KEPT_BEFORE(fishingRodKeyTag) std::vector<Ref<SocketTag>> handSocketTags;
};
