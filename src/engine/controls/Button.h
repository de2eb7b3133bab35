#pragma once

#include "engine/controls/Selectable.h"

class ButtonClickedEvent : public EngineEvent {};

// Does something when it is tapped.
class Button : public Selectable, public IPointerClick {
 public:
  NAMED("m_OnClick") ButtonClickedEvent onClick;

  void OnPointerClick(const PointerEvent& event) override;
};
