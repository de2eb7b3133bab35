#include "town/places/SocketDestroyOnReceive.h"

#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/reactions/ActionConditions.h"
#include "framework/utility/Debug.h"

void SocketDestroyOnReceive::OnStart() {
  if (!socket) socket = object->GetBelow<Socket>(Inactive::Include);
  if (!socket) return Debug::LogErrorCat(Class().name, " missing socket component on ", Name());
  socket->onReceivedHandlerBase += {this, &SocketDestroyOnReceive::Receive};
}

void SocketDestroyOnReceive::Receive(SocketHandlerBase* handler) {
  std::vector<Draggable*> items;
  handler->object->GetAllBelow(items, Inactive::Include);
  // What lies in a bag that nobody has opened yet knows no other home, and stays in it.
  std::erase_if(items, [&](const Draggable* item) {
    return item->object != handler->object && !item->object->IsActiveInHierarchy() &&
           !item->originalParent.HasIdentifier();
  });
  draggables.insert(draggables.end(), items.begin(), items.end());
  Work();
}

// Also goes on with what it had not finished when the room was saved.
void SocketDestroyOnReceive::Work() {
  if (!draggables.empty() && !_working.IsRunning()) _working = Start(DestroyChildren());
}

Routine SocketDestroyOnReceive::DestroyChildren() {
  while (!draggables.empty()) {
    if (!destroyInstant) co_await Seconds(childrenDestroyInterval);
    if (draggables.empty()) break;
    const Ref<Draggable> item = draggables.front();
    draggables.erase(draggables.begin());
    if (item && socket && item->transform->IsBelow(socket->transform)) DestroyItem(item);
  }
}

void SocketDestroyOnReceive::DestroyItem(Draggable* item) {
  if (item->destroyOnlyIfActive && !item->object->IsActiveInHierarchy()) return;
  LeaveContentBehind(item);
  socket->TryToRemove(item, false, true);
  item->transform->SetParent(nullptr);  // a bin that is carried away would take it along
  Tell(OnItemBeforeDestroyed, ItemBeforeDestroyed, item);
  CutLoose(item);
  item->DestroyMe(destroyForever, true, true);
  // Without a place to come back to it stays, and would hang in the air.
  auto* handler = item->Get<SocketHandlerBase>();
  if (handler && !item->isRespawning && !IsBeingDestroyed(item->object)) handler->DropInFront(socket->zone);
}

// It has its own turn, and comes back to its own place.
void SocketDestroyOnReceive::LeaveContentBehind(const Draggable* item) {
  for (Draggable* waiting : Existing(draggables)) {
    if (waiting == item || !waiting->transform->IsBelow(item->transform)) continue;
    const Transform* holder = waiting->transform->Parent();
    if (holder->object->GetAbove<Draggable>(Inactive::Include) == item) {
      waiting->transform->SetParent(socket->transform);
    }
  }
}

// Whatever it does to its target would be done to the place from now on.
void SocketDestroyOnReceive::CutLoose(const Draggable* item) {
  std::vector<ActionBase*> actions;
  item->object->GetAllBelow(actions, Inactive::Include);
  for (ActionBase* action : actions) {
    if (action->Target() != socket->transform) continue;
    action->SetTarget(nullptr);
    if (auto* conditions = As<ActionConditions>(action)) conditions->result = nullptr;
  }
}
