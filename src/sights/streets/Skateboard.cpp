/*
 * Gives the board two roles: it holds a rider in a socket of its own, and may itself be put into
 * another socket. While it is in one, the collider of the rider's place is off. While a rider
 * stands on it, four of its own socket tags are inactive, and they return when the rider leaves.
 */
#include "sights/streets/Skateboard.h"

#include "engine/physics/BoxCollider2D.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketTagValues.h"
#include "town/components/Limbs.h"

void Skateboard::OnStart() {
  socket = object->GetBelow<Socket>();  // first, since the base may turn the board at once
  DraggableSlideOnCollider::OnStart();
  socketHandler = Get<DraggableSocketHandler>();
  if (socketHandler) {
    socketHandler->onReceivedBySocket += {this, &Skateboard::ReceivedBySocket};
    socketHandler->onRemovedFromSocket += {this, &Skateboard::RemovedFromSocket};
  }
  if (!socket) return;
  socket->onReceivedHandlerBase += {this, &Skateboard::SocketReceived};
  socket->onRemovedHandlerBase += {this, &Skateboard::SocketRemoved};
  // Holds a rider who is already there at the start; SocketRemoved lets go again.
  if (auto* rider = socket->object->GetBelow<Limbs>()) rider->SetFreeze(true);
  SetTags(socket->Count() == 0);  // whoever stood on it may have been called to another room
}

void Skateboard::SetPlaceOpen(bool isOpen) {
  auto* place = socket ? socket->Get<BoxCollider2D>() : nullptr;
  if (place) place->SetEnabled(isOpen);
}

void Skateboard::SocketRemoved(SocketHandlerBase* rider) {
  SetTags(true);
  if (auto* limbs = rider->object->GetBelow<Limbs>()) limbs->SetFreeze(false);
}

void Skateboard::SetTags(bool active) {
  if (!socketHandler) return;
  for (SocketTag* tag : {SocketTagValues::CHARACTER_HAND_LEFT(), SocketTagValues::CHARACTER_HAND_RIGHT(),
                         SocketTagValues::SHELF(), SocketTagValues::SANITARY_TRASHCAN()}) {
    socketHandler->SetActiveTagData(tag, active);
  }
}

void Skateboard::FlipX() {
  DraggableSlideOnCollider::FlipX();
  // After the base call, so that the place copies the scale which that call leaves on the sprites,
  // and turns with them.
  if (socket && spritesTransform) socket->transform->SetLocalScale(spritesTransform->LocalScale());
}

void Skateboard::ResetScale() {
  DraggableSlideOnCollider::ResetScale();
  // Back to the place's own scale, which need not be that of the sprites.
  if (socket) socket->transform->SetLocalScale(socketScale);
}
