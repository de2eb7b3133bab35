#pragma once

#include "engine/drawing/SortingGroup.h"
#include "engine/physics/Rigidbody2D.h"
#include "framework/interaction/DraggableSocketHandler.h"

class Draggable;
class Socket;

// What somebody floats in: empty it stands still, and with her in it the water carries it.
class PoolSocket : public Component {
 public:
  Ref<Socket> socket;
  Ref<Rigidbody2D> rigidbody2d;
  bool isEmpty = true;         // until she has slid in
  float massTransfere = 0.5f;  // its weight for each unit of half her height

  bool IsFree() const;
  void AddDraggable(DraggableSocketHandler* draggableSocketHandler, int sortingOrder);

 private:
  void OnStart() override;
  void ResetSocketBehaviour();
  void SetSocketBehaviour(Draggable* draggable);
  void Receive(SocketHandlerBase* handler);
  void Lose(SocketHandlerBase*) { ResetSocketBehaviour(); }
  void ReceiveGrown(Draggable* draggable);

  Vector2 _speed;  // of who slides in; no wall would stop the ring before she has
};
