#pragma once

#include "town/contextmenus/ContextMenuBase.h"

// A button that stands in the room, with a Clickable. It answers as soon as it is pressed.
class ContextMenuClickable : public ContextMenuBase {
 public:
  Bounds GetBounds() override;
  void SetActive(bool active) override;

 private:
  void OnCreate() override;
};
