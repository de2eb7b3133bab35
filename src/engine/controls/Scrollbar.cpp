#include "engine/controls/Scrollbar.h"

void Scrollbar::SetValue(float newValue) {
  newValue = Clamp01(newValue);
  if (steps > 1) newValue = Round(newValue * float(steps - 1)) / float(steps - 1);
  if (newValue == value) return;
  value = newValue;
  onValueChanged(value);
}

void Scrollbar::OnLateUpdate() {
  Selectable::OnLateUpdate();
  if (!handle) return;
  const float length = Clamp01(size);
  const float start = (IsReversed() ? 1 - Clamp01(value) : Clamp01(value)) * (1 - length);
  const Vector2 min = IsVertical() ? Vector2{0, start} : Vector2{start, 0};
  const Vector2 max = IsVertical() ? Vector2{1, start + length} : Vector2{start + length, 1};
  if (handle->AnchorMin() != min || handle->AnchorMax() != max) handle->SetAnchors(min, max);
}

// 0..1 along the bar.
float Scrollbar::PlaceOf(const PointerEvent& event) const {
  const auto* bar = handle ? As<RectTransform>(handle->Parent()) : nullptr;
  if (!bar) return 0;
  const Rect area = bar->Area();
  const Vector2 point = bar->ToLocal(event.position).XY() - area.Min();
  const float place = IsVertical() ? point.y / area.height : point.x / area.width;
  return IsReversed() ? 1 - place : place;
}

void Scrollbar::OnPointerDown(const PointerEvent& event) {
  Selectable::OnPointerDown(event);
  Grip(event);
  if (std::abs(_grip) <= size / 2) return;
  _grip = 0;  // beside the handle: it comes to the finger
  OnDrag(event);
}

void Scrollbar::Grip(const PointerEvent& event) { _grip = PlaceOf(event) - (value * (1 - size) + size / 2); }

// What the finger has moved so far was only trembling.
void Scrollbar::OnBeginDrag(const PointerEvent& event) { Grip(event); }

void Scrollbar::OnDrag(const PointerEvent& event) {
  if (interactable && size < 1) SetValue((PlaceOf(event) - _grip - size / 2) / (1 - size));
}
