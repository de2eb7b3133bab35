/*
 * Slides whatever lands in the socket to moveOffset, marks its name, hands it to another room and
 * then takes the player there. DrawIn lists the thing and starts its tween, whose end runs Send
 * and then the change of room. GiveBack takes a thing off the list and stops its slide. Before a
 * save, Rest sends what is still listed without changing rooms.
 */
#include "sights/travel/DraggableTransferIn.h"

#include "engine/tween/Tweens.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/rooms/RoomManager.h"

void DraggableTransferIn::OnStart() {
  BeforeSave({this, &DraggableTransferIn::Rest});
  socket->onReceivedHandlerBase += {this, &DraggableTransferIn::DrawIn};
  socket->onRemovedHandlerBase += {this, &DraggableTransferIn::GiveBack};
  draggablesInSocket.clear();
  if (!LeadsSomewhere()) return;
  for (SocketHandlerBase* handler : GuestsOf(*socket)) {  // an older game has left them there
    if (auto* draggable = handler->Get<Draggable>()) Send(draggable);
  }
}

void DraggableTransferIn::DrawIn(SocketHandlerBase* handler) {
  const Ref<Draggable> draggable = handler->Get<Draggable>();
  if (!draggable || !LeadsSomewhere()) return;
  draggablesInSocket.push_back(draggable);
  Tweens::MoveLocal(draggable->transform, Vector3(moveOffset), float(moveSpeed))->onComplete +=
      {this, [this, draggable] { EnableAndTransferDraggable(draggable); }};
}

// Whoever takes it out again keeps it.
void DraggableTransferIn::GiveBack(SocketHandlerBase* handler) {
  auto* draggable = handler->Get<Draggable>();
  // erase returns how many entries went, so the tween is killed just for a thing that DrawIn had
  // listed.
  if (draggable && std::erase(draggablesInSocket, Ref<Draggable>(draggable)))
    Tweens::Kill(draggable->transform);
}

void DraggableTransferIn::Send(Draggable* draggable) {
  draggable->object->name += TransferSufix;
  TransferDraggableInRoom(draggable);
}

void DraggableTransferIn::EnableAndTransferDraggable(Draggable* draggable) {
  Send(draggable);
  Find<RoomManager>()->SaveUnloadAndGoToRoom(goToRoom, roomPosition);
}

// What still slides gets there. The child stays.
void DraggableTransferIn::Rest() {
  // The list is emptied before the first thing is sent, so a GiveBack during the loop finds
  // nothing.
  for (Draggable* draggable : Existing(std::exchange(draggablesInSocket, {}))) Send(draggable);
}
