#pragma once

#include "engine/controls/Pointer.h"
#include "town/contextmenus/ContextMenuBase.h"

// A button that stands on the screen, with a Button. It answers as soon as it is pressed.
class ContextMenuUIButton : public ContextMenuBase, public IPointerPress {
 public:
  float coolDown = 0;  // seconds after a tap in which it takes no other one

  void SetActive(bool active) override;

  void OnPointerDown(const PointerEvent& event) override;
  void OnPointerUp(const PointerEvent&) override {}

 private:
  void MakeButtonInteractable();
  void Update();

  bool _isActive = true;
  bool _isCoolingDown = false;
};
