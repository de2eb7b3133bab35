#pragma once

#include "framework/events/FrameworkEvent.h"
#include "framework/identity/KeyTag.h"

class Draggable;
class SocketHandlerBase;

// Things of some kinds belong to the socket already while they are held over it: a ladle dips into the pot,
// behind its front.
class SocketOnHoverParentDraggable : public Component {
 public:
  std::vector<Ref<KeyTag>> keyTags;
  FrameworkEventTransform DraggableBecameChild, DraggableLeft;  // with the thing's transform

  bool KeyTagMatches(const KeyTag* tag) const;
  void UnParentCurrentDraggables();
  void RemoveDraggableFromChilds(Draggable* item);

 private:
  void OnStart() override;
  void CarryAlong(SocketHandlerBase* handler);
  void LetGo(SocketHandlerBase* handler);
  Draggable* RiderIn(const SocketHandlerBase* handler) const;  // nullptr for what doesn't ride along

  std::vector<Ref<Draggable>> _hoveringDraggables;
};
