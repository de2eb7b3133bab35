#pragma once

#include "framework/actions/ActionBaseAnimator.h"
#include "framework/interaction/Clickable.h"

class Draggable;
struct DraggableEventData;
class Socket;
class SocketHandlerBase;
struct ZoneEventData;

// Makes a box of a socket. What lies in it cannot be seen; each press takes one thing out and puts it into
// the finger, and what comes back vanishes in it again. An animator on the same object shows how full it is.
class SocketCustomDisplay : public Component {
 public:
  enum class ShouldReceiveOptions { ByDrop = 0, ByRespawn = 1, None = 2, All = 3 };

  MAYBE Ref<Socket> socket;
  bool refillWhenAllDestroyed =
      true;  // it gives again when all are back; otherwise each one as soon as it is
  ShouldReceiveOptions shouldReceive = ShouldReceiveOptions::ByDrop;  // everything else is pushed out
  bool generateAtPointer = true;
  MAYBE Ref<Transform> generateAtTransform;  // what it gives hangs there, if not at the pointer
  bool beginFallAfter = false;
  bool spawnRandom = false;  // otherwise what came last
  FrameworkEvent socketEmpty, socketFull, itemGenerated, itemReceived;
  int initialItemsCount = -1;    // when it is full; -1 until it has been counted
  int availableItemsCount = -1;  // that it may still give

  Event<> OnSocketEmpty, OnSocketFull, OnItemGenerated, OnItemReceived;

  bool CanSpawn() const;
  SocketHandlerBase* Spawn();  // without a finger; nullptr when there is nothing to give
  Draggable* GenerateDraggable();
  SocketHandlerBase* GenerateSocketItem();

 private:
  void OnStart() override;
  void HideContent();
  void GiveItem(DownInputData pointer);
  void PutDown(Draggable* item);
  void TellIfEmpty();

  bool NoteHeldOver(SocketHandlerBase* handler, ZoneEventData* zone, DraggableEventData* event);
  bool Accepts(bool wasDropped) const;
  void Receive(SocketHandlerBase* handler);
  Routine Vanish(Ref<SocketHandlerBase> handler);
  void TellGenerated(SocketHandlerBase*);
  void ShowReturn(bool wasDropped, bool isFull);

  Ref<Clickable> _clickable;
  Ref<ActionBaseAnimator> _animator;
  std::vector<Ref<SocketHandlerBase>> _heldOver;  // the last question about them came from a finger
  bool _isPushingOut = false;
};
