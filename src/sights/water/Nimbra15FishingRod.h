#pragma once

#include "sights/water/Angling.h"

class Draggable;
class KeyTag;
class Nimbra15FishHandler;
class Socket;
class SocketTag;

// Rods that fish as soon as they are in a hand or a stand. A rod's first socket holds the hook, a thing whose
// first child has the socket for the fish.
class Nimbra15FishingRod : public Angling {
 public:
  struct FishingRods {
    Ref<Draggable> rodDraggable;
  };

  std::vector<FishingRods> fishingRods;
  Ref<Nimbra15FishMovement> fishMovement;
  Ref<KeyTag> fishingRodKeyTag;
  Ref<SocketTag> rodHolderSocketTag;
  std::vector<Ref<SocketTag>> handSocketTags;  // the first two count

 private:
  void OnStart() override { Begin(fishingRodKeyTag, fishMovement); }
  void ListRods(std::span<const Ref<Draggable>> rods) override;
  Socket* HookOf(const Draggable* rod) const override;
  Socket* BaitPlaceOf(const Draggable* rod) const override;
  bool MayCast(const Draggable* rod) const override;
  void LineMoves(const Draggable* rod, bool isDown) override;

 public:
  // Kept for files.
  KEPT_BEFORE(fishMovement) MAYBE Ref<Nimbra15FishHandler> fishHandler;
};
