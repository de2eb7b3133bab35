#include "framework/reactions/DraggableActionBase.h"

#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/Zone.h"

Transform* DraggableActionBase::Target() {
  if (!target) {
    const bool isOnItem = Owner() && Owner()->object == object;
    target = isOnItem && transform->ChildCount() > 0 ? transform->Child(0) : transform;
  }
  return target;
}

// --- what happens to the item ---

void DraggableActionBase::OnPointerDown(DownInputData) { Trigger(TriggerType::PointerDownUp, Way::Execute); }
void DraggableActionBase::OnPointerUp(UpInputData) { Trigger(TriggerType::PointerDownUp, Way::Revert); }

void DraggableActionBase::OnPointerTap(UpInputData data) {
  if (!IsEnabled()) return;
  isActivated = false;
  if (triggerType == TriggerType::SimpleTap) {
    if (data.isTap) Execute();
    isOn = false;
  } else if (triggerType == TriggerType::TapToggle && data.isTap) {
    isOn ? Revert() : Execute();
  }
}

void DraggableActionBase::OnZoneEnter(ZoneEventData* zone) {
  Trigger(TriggerType::ZoneEnterExit, Way::Execute, zone->Zone);
}
void DraggableActionBase::OnZoneExit(ZoneEventData* zone) {
  Trigger(TriggerType::ZoneEnterExit, Way::Revert, zone->Zone);
}

void DraggableActionBase::OnSocketEnter(Socket* socket) {
  TriggerAt(TriggerType::SocketEnterExit, Way::Execute, socket);
}
void DraggableActionBase::OnSocketExit(Socket* socket) {
  const bool isSnap = triggerType == TriggerType::SocketSnapUnsnap;
  TriggerAt(isSnap ? triggerType : TriggerType::SocketEnterExit, Way::Revert, socket);
}
void DraggableActionBase::OnSocketReceived(Socket* socket) {
  TriggerAt(TriggerType::SocketReceiveRemove, Way::Execute, socket);
}
void DraggableActionBase::OnSocketRemove(Socket* socket) {
  TriggerAt(TriggerType::SocketReceiveRemove, Way::Revert, socket);
}

bool DraggableActionBase::HasTag(const Socket* socket) const { return socket->HasTag(triggeringSocketTags); }

// Here no tags mean no socket, but any other anchor.
void DraggableActionBase::OnSnappedToSocket(Transform* anchor) {
  const auto* socket = anchor->Get<Socket>();
  if (!socket || HasTag(socket)) Trigger(TriggerType::SocketSnapUnsnap, Way::Execute, anchor);
}

// --- what follows ---

void DraggableActionBase::TriggerAt(TriggerType type, Way way, const Socket* socket) {
  if (way == Way::Revert && IsEnabled()) isActivated = false;
  if (triggeringSocketTags.empty() || HasTag(socket)) Trigger(type, way, socket);
}

void DraggableActionBase::Trigger(TriggerType type, Way way, const Component* place) {
  if (!IsEnabled()) return;
  if (way == Way::Revert) isActivated = false;
  if (type != triggerType) return;
  if (place) {
    if (!rawConditions.Check(Owner()->object, place->object)) return;
    SendDynamicTarget.Invoke(place->transform);
  }
  if (way == Way::Execute) isActivated = true;
  way == Way::Execute ? Execute() : Revert();
}
