#pragma once

#include "engine/controls/Selectable.h"

class ToggleEvent : public EngineEventOf<bool> {};

// Is on or off, and changes with each tap.
class Toggle : public Selectable, public IPointerClick {
 public:
  NOT_STORED bool isOn = true;
  NOT_STORED Ref<Graphic> mark;  // only seen while it is on
  NOT_STORED ToggleEvent onValueChanged;

  void SetOn(bool on);  // and tells others

  void OnPointerClick(const PointerEvent& event) override;

 private:
  void OnLateUpdate() override;
};
