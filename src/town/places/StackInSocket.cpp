/*
 * Lays the things in a socket one above the other, in the order in which they came. The whole pile
 * is laid out anew when a room has loaded and whenever something arrives or leaves, so places are
 * never adjusted singly. LayOut sets drawing order, position and simulation together and then
 * brings the masks into line with the number of guests.
 */
#include "town/places/StackInSocket.h"

#include "engine/drawing/SortingGroup.h"
#include "engine/maths/Lists.h"
#include "engine/physics/Rigidbody2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/rooms/RoomManager.h"

namespace {

std::vector<Draggable*> ItemsOf(const Socket& socket) {
  std::vector<Draggable*> items;
  for (const SocketHandlerBase* handler : GuestsOf(socket)) {
    // Guests that are no Draggable are left out, so the pile has no empty steps.
    if (auto* item = handler->Get<Draggable>()) items.push_back(item);
  }
  return items;
}

}  // namespace

void StackInSocket::OnCreate() {
  if (auto* rooms = Find<RoomManager>())
    rooms->OnRoomLoaded += {this, &StackInSocket::SetUpDraggablePositions};
}

void StackInSocket::OnStart() {
  socket->onReceivedHandlerBase += {this, &StackInSocket::SetUpDraggablePositions};
  socket->onRemovedHandlerBase += {this, &StackInSocket::CloseGap};
}

// Its foot stands one step higher than that of the one below.
Vector3 StackInSocket::PlaceOf(const Draggable* item, int index) const {
  // How far the origin is above the foot. With 0.3 and a yDistance of 0.05, the third thing gets
  // 0.3 + 0.05 * 2 = 0.4.
  const float height = item->transform->Position().y - item->GetLowestPoint();
  return {0, height + yDistance * float(index), 0};
}

void StackInSocket::DisableRigidbodys() {
  for (const Draggable* item : ItemsOf(*socket)) item->draggableRigidbody2D->simulated = false;
}

void StackInSocket::EnableMasks() {
  const int count = Count(GuestsOf(*socket));
  for (int i = 0; i < Count(maskRenderers); ++i) {
    if (maskRenderers[i]) maskRenderers[i]->SetEnabled(i < count);
  }
}

void StackInSocket::SetUpDraggablePositions() { LayOut(ItemsOf(*socket)); }

void StackInSocket::LayOut(const std::vector<Draggable*>& pile) {
  for (int i = 0; i < Count(pile); ++i) {
    Draggable* item = pile[i];
    if (item->sortingGroup) item->sortingGroup->sortingOrder = i;
    item->transform->SetLocalPosition(PlaceOf(item, i));
    item->draggableRigidbody2D->simulated = i + 1 == Count(pile);  // only then it can be touched
  }
  EnableMasks();
}

// It may have lain below others.
void StackInSocket::CloseGap(SocketHandlerBase* handler) {
  // LayOut reaches only what lies in the socket, so a thing that leaves must be switched on here.
  if (auto* item = handler->Get<Draggable>()) item->draggableRigidbody2D->simulated = true;
  SetUpDraggablePositions();
}
