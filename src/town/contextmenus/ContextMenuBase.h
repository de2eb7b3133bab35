#pragma once

#include "engine/maths/Rect.h"
#include "engine/objects/Event.h"
#include "framework/events/FrameworkEvent.h"

// A button of a ContextMenu.
class ContextMenuBase : public Component {
 public:
  Event<ContextMenuBase*, int> OnTap;  // with its index
  STORED_LAST FrameworkEvent tapped;

  void Init(int newIndex) { _index = newIndex; }
  int Index() const { return _index; }

  virtual void Tap();
  virtual Bounds GetBounds() { return {}; }
  virtual void SetActive(bool active) = 0;  // whether it can be tapped

 private:
  int _index = 0;  // in its menu
};
