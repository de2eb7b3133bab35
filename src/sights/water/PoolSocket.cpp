#include "sights/water/PoolSocket.h"

#include "engine/physics/Collider2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"

void PoolSocket::OnStart() {
  if (socket->Count() == 0) ResetSocketBehaviour();
  socket->onReceivedHandlerBase += {this, &PoolSocket::Receive};
  socket->onRemovedHandlerBase += {this, &PoolSocket::Lose};
}

bool PoolSocket::IsFree() const { return isEmpty && socket->Count() == 0; }

void PoolSocket::AddDraggable(DraggableSocketHandler* draggableSocketHandler, int sortingOrder) {
  _speed = draggableSocketHandler->Get<Rigidbody2D>()->velocity;
  socket->TryToReceive(draggableSocketHandler);
  if (auto* group = Get<SortingGroup>()) group->sortingOrder = sortingOrder;
}

void PoolSocket::ResetSocketBehaviour() {
  rigidbody2d->bodyType = BodyType::Kinematic;
  rigidbody2d->velocity = {};
  isEmpty = true;
}

// Who has just come back to the room is still growing.
void PoolSocket::Receive(SocketHandlerBase* handler) {
  auto* draggable = handler->Get<Draggable>();
  if (!draggable) return;
  const Transform* looks = draggable->transform->FirstChild();
  if (looks && looks->LocalScale().y < 1) {
    draggable->onRespawned += {this, &PoolSocket::ReceiveGrown};
  } else {
    SetSocketBehaviour(draggable);
  }
}

void PoolSocket::ReceiveGrown(Draggable* draggable) {
  draggable->onRespawned -= {this, &PoolSocket::ReceiveGrown};
  if (socket->HasElement(draggable->Get<SocketHandlerBase>())) SetSocketBehaviour(draggable);
}

void PoolSocket::SetSocketBehaviour(Draggable* draggable) {
  rigidbody2d->bodyType = BodyType::Dynamic;
  rigidbody2d->velocity = std::exchange(_speed, {});
  rigidbody2d->mass = draggable->draggableCollider->WorldBounds().extents.y * massTransfere;
  isEmpty = false;
}
