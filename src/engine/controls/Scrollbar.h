#pragma once

#include "engine/controls/Selectable.h"

class ScrollEvent : public EngineEventOf<float> {};

// A handle that slides along the rectangle above it.
class Scrollbar : public Selectable, public IPointerDrag {
 public:
  enum class Direction { LeftToRight, RightToLeft, BottomToTop, TopToBottom };

  NAMED("m_HandleRect") Ref<RectTransform> handle;
  NAMED("m_Direction") Direction direction = Direction::LeftToRight;
  NAMED("m_Value") float value = 0;        // 0..1 of the way
  NAMED("m_Size") float size = 0.2f;       // of the handle, 0..1 of the bar
  NAMED("m_NumberOfSteps") int steps = 0;  // that the value takes; less than two: all
  NAMED("m_OnValueChanged") ScrollEvent onValueChanged;

  void SetValue(float newValue);  // and tells others

  void OnPointerDown(const PointerEvent& event) override;
  void OnBeginDrag(const PointerEvent& event) override;
  void OnDrag(const PointerEvent& event) override;
  void OnEndDrag(const PointerEvent&) override {}

 private:
  void OnLateUpdate() override;
  bool IsVertical() const { return direction >= Direction::BottomToTop; }
  bool IsReversed() const {
    return direction == Direction::RightToLeft || direction == Direction::TopToBottom;
  }
  float PlaceOf(const PointerEvent& event) const;
  void Grip(const PointerEvent& event);

  float _grip = 0;  // where the finger holds the handle, from its middle
};
