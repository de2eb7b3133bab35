#pragma once

#include "engine/maths/Vector.h"
#include "engine/objects/Ref.h"
#include "sights/travel/TransferDraggableWithSpawnPoint.h"

class Draggable;
class Socket;
class SocketHandlerBase;

// A chute: what is put into it slides away to another room, and the child comes after it.
class DraggableTransferIn : public TransferDraggableWithSpawnPoint {
 public:
  // At the end of a thing's name as long as it is on its way. Other games read it.
  static constexpr std::string_view TransferSufix = "_DraggableTransfered";

  Ref<Socket> socket;
  int moveSpeed = 1;                               // seconds that a thing slides
  Vector2 moveOffset;                              // from the socket
  std::vector<Ref<Draggable>> draggablesInSocket;  // that slide
  float roomPosition = 0;                          // of the camera there, in widths of the room

 private:
  void OnStart() override;
  void DrawIn(SocketHandlerBase* handler);
  void GiveBack(SocketHandlerBase* handler);
  void Send(Draggable* draggable);
  void EnableAndTransferDraggable(Draggable* draggable);
  void Rest();
};
