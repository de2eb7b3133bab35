#pragma once

#include "town/things/DraggableSlideOnCollider.h"

class DraggableSocketHandler;
class Socket;
class SocketHandlerBase;

// Rolls on with whoever stands on it. Nobody carries it away, shelves it or throws it out meanwhile.
class Skateboard : public DraggableSlideOnCollider {
 public:
  Vector3 socketScale{1, 1, 1};  // of the place on it, while the board looks left

  void FlipX() override;
  void ResetScale() override;

 private:
  void OnStart() override;
  void ReceivedBySocket() { SetPlaceOpen(false); }
  void RemovedFromSocket() { SetPlaceOpen(true); }
  void SetPlaceOpen(bool isOpen);
  void SocketReceived() { SetTags(false); }
  void SocketRemoved(SocketHandlerBase* rider);
  void SetTags(bool active);

  Ref<Socket> socket;  // that the rider stands in
  Ref<DraggableSocketHandler> socketHandler;
};
