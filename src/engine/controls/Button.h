#pragma once

#include "engine/controls/Selectable.h"
#include "engine/time/PerGame.h"

class ButtonClickedEvent : public EngineEvent {};

// Does something when it is tapped.
class Button : public Selectable, public IPointerClick {
 public:
  NAMED("m_OnClick") ButtonClickedEvent onClick;
  static PerGame<Event<Button*>> onAnyTap;  // also of one that is not interactable

  void OnPointerClick(const PointerEvent& event) override;
};
