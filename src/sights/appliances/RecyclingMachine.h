#pragma once

#include "town/things/SpriteCompare.h"

class Draggable;
class Socket;
class SocketHandlerBase;

// Makes something new of old things, which it knows by their pictures. What it doesn't know it throws out.
class RecyclingMachine : public Component {
 public:
  class RecyclePack {
   public:
    std::string recyclableName;  // in small letters: a part of the picture's name
    Ref<SceneObject> result;
  };

  std::vector<RecyclePack> recyclePacks;
  MAYBE Ref<Socket> recyclableItemsSocket, socketToSpawn;
  MAYBE NAMED("_currentItemDraggable") Ref<Draggable> currentItemDraggable;
  FrameworkEvent OnRecyclableItemReceived, OnRecyclableItemRemoved, OnItemRecycled;

  void TyToDestroyRecycledItem();  // when it has rattled enough

 private:
  void OnStart() override;
  void Receive(SocketHandlerBase* item);
  void TellRemoved(SocketHandlerBase* item);
  void TellRecycled(SocketHandlerBase*) { OnItemRecycled.Invoke(); }

 public:
  // Kept for files.
  KEPT_BEFORE(currentItemDraggable) MAYBE Ref<SpriteCompare> spriteCompare;
};
