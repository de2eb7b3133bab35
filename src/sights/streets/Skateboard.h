#pragma once

#include "town/things/DraggableSlideOnCollider.h"

class BoxCollider2D;

// Rolls on with whoever stands on it. Nobody carries it away, shelves it or throws it out meanwhile.
class Skateboard : public Framework::Core::DraggableSlideOnCollider {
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
  void SocketRemoved(Framework::Core::SocketHandlerBase* rider);
  void SetTags(bool active);

  Ref<Framework::Core::Socket> socket;  // that the rider stands in
  Ref<Framework::Core::DraggableSocketHandler> socketHandler;
};
