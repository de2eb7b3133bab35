/*
 * A thing received in one socket is matched by its sprite's name to a pack and held fast, and the
 * pack's result is copied into the other socket. The old thing stays in currentItemDraggable until
 * TyToDestroyRecycledItem destroys it or it is removed.
 */
#include "sights/appliances/RecyclingMachine.h"

#include <cctype>

#include "engine/drawing/SpriteRenderer.h"
#include "engine/objects/Copy.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"

void RecyclingMachine::OnStart() {
  if (recyclableItemsSocket) {
    recyclableItemsSocket->onReceivedHandlerBase += {this, &RecyclingMachine::Receive};
    recyclableItemsSocket->onRemovedHandlerBase += {this, &RecyclingMachine::TellRemoved};
  }
  if (socketToSpawn) socketToSpawn->onReceivedHandlerBase += {this, &RecyclingMachine::TellRecycled};
}

void RecyclingMachine::Receive(SocketHandlerBase* item) {
  if (socketToSpawn) socketToSpawn->TryToRemoveAll(true, false);
  const auto* picture = item->object->GetBelow<SpriteRenderer>();
  if (!picture || !picture->sprite) return;
  std::string name = picture->sprite->name;
  // The letter is taken as unsigned, since tolower is undefined for negative char values.
  std::ranges::transform(name, name.begin(), [](unsigned char letter) { return std::tolower(letter); });
  // The first pack that fits wins, so with "can" before "candle" the picture "Candle_01" counts as
  // "can".
  const auto pack = std::ranges::find_if(
      recyclePacks, [&](const RecyclePack& one) { return name.find(one.recyclableName) != name.npos; });
  if (pack == recyclePacks.end()) {
    recyclableItemsSocket->TryToRemoveAll(true, false);
    return;
  }
  currentItemDraggable = item->Get<Draggable>();
  if (currentItemDraggable) currentItemDraggable->HoldFast(true);
  // Taken before the event, so the pack isn't needed any more once listeners have run.
  const Ref<SceneObject> result = pack->result;
  OnRecyclableItemReceived.Invoke();
  if (socketToSpawn) socketToSpawn->TryToReceive(Copy(result, Vector3(), {}));
}

// The next thing may push it out before it has become something new.
void RecyclingMachine::TellRemoved(SocketHandlerBase* item) {
  if (currentItemDraggable == item->Get<Draggable>()) currentItemDraggable = nullptr;
  OnRecyclableItemRemoved.Invoke();
}

void RecyclingMachine::TyToDestroyRecycledItem() {
  // Emptied first, so a second call finds nothing and returns.
  const Ref<Draggable> item = std::exchange(currentItemDraggable, nullptr);
  if (!item) return;
  item->HoldFast(false);
  item->DestroyMe(false, true, true);
}
