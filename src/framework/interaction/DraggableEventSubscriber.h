#pragma once

#include "framework/input/IInput.h"
#include "framework/interaction/DraggableSocketHandler.h"

class Draggable;
class DraggableBase;
class PlacementCollider;
class Socket;

// Base of what gives an item more behaviour, on the item itself or below it: derived classes override what
// they want to hear. They hear it while they are enabled, and nobody has to subscribe.
class DraggableEventSubscriber : public Component {
 public:
  bool forceNextEvent = false;  // hears once more, though disabled

  Draggable* Owner();
  DraggableSocketHandler* Handler();  // the owner's, or nullptr

 protected:
  void OnCreate() override;

  virtual void OnPointerDown(DownInputData) {}
  virtual void OnPointerUp(UpInputData) {}
  virtual void OnPointerTap(UpInputData) {}
  virtual void OnPointerHold(HoldInputData) {}
  virtual void OnPointerDrag(DragInputData) {}
  virtual void OnPointerMoved(DragInputData) {}
  virtual void OnZoneEnter(ZoneEventData*) {}
  virtual void OnZoneExit(ZoneEventData*) {}
  virtual void OnZoneStay(ZoneEventData*) {}
  virtual void OnZoneDrag(ZoneEventData*) {}
  virtual void OnZoneDrop(ZoneEventData*) {}
  virtual void OnSocketEnter(Socket*) {}  // is held over it
  virtual void OnSocketExit(Socket*) {}
  virtual void OnSocketReceiving(Socket*) {}
  virtual void OnSocketReceived(Socket*) {}
  virtual void OnSocketRemove(Socket*) {}
  virtual void OnSnappedToSocket(Transform* /*anchor*/) {}
  virtual void OnTryBeforeReceiving(Socket*) {}
  virtual void OnTryAfterReceiving(Socket*) {}
  virtual void OnGroundDropped(const ContactReport&) {}  // not what it only brushes in its fall
  virtual void OnGroundPlaced(PlacementCollider*) {}
  virtual void OnDroppedInAir(DraggableBase*) {}
  virtual void OnBegunFall(DraggableBase*) {}

 private:
  template <class... Args>
  void Hear(void (DraggableEventSubscriber::*hook)(Args...), std::type_identity_t<Args>... args);
  template <class... Told, class... Args>
  void Subscribe(Event<Told...>& event, void (DraggableEventSubscriber::*hook)(Args...));

  Ref<Draggable> _owner;
  Ref<DraggableSocketHandler> _handler;
};
