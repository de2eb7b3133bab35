#include "engine/controls/ScrollViewControl.h"

#include "engine/objects/SceneObject.h"
#include "engine/time/Time.h"

namespace {

constexpr float kSlowest = 1;         // layout units per second; less is standing still
constexpr float kFollowing = 10;      // per second: how quickly its speed becomes the finger's
constexpr float kStretching = 0.55f;  // of the finger's way beyond the end, at first

// The further out, the less it follows; never by more than the size of the view.
float Stretched(float beyond, float size) {
  return size > 0 ? beyond * kStretching / (std::abs(beyond) * kStretching / size + 1) : 0;
}

// As a spring does that never swings past its rest: answers how far it goes in this time.
float SpringBack(float distance, float& speed, float wholeTime, float seconds) {
  const float stiffness = 2 / std::max(wholeTime, 1e-3f);
  const float pull = (speed - stiffness * distance) * seconds;
  const float left = std::exp(-stiffness * seconds);
  speed = (speed - stiffness * pull) * left;
  const float rest = (pull - distance) * left;
  return std::abs(rest) < 0.01f ? distance : distance + rest;
}

Vector2 SizeOf(const Component& control) { return static_cast<RectTransform*>(control.transform)->Size(); }

}  // namespace

void ScrollViewControl::OnCreate() { object->GetOrAdd<RectTransform>(); }

void ScrollViewControl::OnEnable() {
  if (content) _lastPosition = content->AnchoredPosition();
  if (horizontalScrollbar) {
    horizontalScrollbar->onValueChanged += {this, &ScrollViewControl::SetHorizontalPosition};
  }
  if (verticalScrollbar) verticalScrollbar->onValueChanged += {this, &ScrollViewControl::SetVerticalPosition};
}

void ScrollViewControl::OnDisable() {
  _isDragging = false;
  velocity = {};
  if (horizontalScrollbar) {
    horizontalScrollbar->onValueChanged -= {this, &ScrollViewControl::SetHorizontalPosition};
  }
  if (verticalScrollbar) verticalScrollbar->onValueChanged -= {this, &ScrollViewControl::SetVerticalPosition};
}

RectTransform* ScrollViewControl::Viewport() const {
  return viewport ? viewport.Get() : static_cast<RectTransform*>(transform);
}

// As the viewport sees it. What is smaller than the view counts as large: there is nothing to scroll.
Rect ScrollViewControl::ContentArea() const {
  const Rect area = content->AreaIn(Viewport());
  const Vector2 room = Viewport()->Size() - area.Size(), pivot = content->Pivot();
  const Vector2 missing{std::max(room.x, 0.0f), std::max(room.y, 0.0f)};
  return Rect::FromMinMax(area.Min() - missing * pivot, area.Max() + missing * (Vector2::kOne - pivot));
}

// From where it would be after a movement to the nearest place where it fills the view.
Vector2 ScrollViewControl::WayBack(Vector2 movement) const {
  if (movementType == MovementType::Unrestricted) return {};
  const Rect view = Viewport()->Area(), area = ContentArea();
  const Vector2 low = view.Min() - area.Min() - movement, high = view.Max() - area.Max() - movement;
  return {low.x < 0 ? low.x : std::max(high.x, 0.0f), low.y < 0 ? low.y : std::max(high.y, 0.0f)};
}

void ScrollViewControl::Move(Vector2 movement) {
  if (!horizontal) movement.x = 0;
  if (!vertical) movement.y = 0;
  if (movement.x != 0 || movement.y != 0) {
    content->SetAnchoredPosition(content->AnchoredPosition() + movement);
  }
}

Vector2 ScrollViewControl::NormalizedPosition() const {
  if (!content) return {};
  const Rect view = Viewport()->Area(), area = ContentArea();
  const Vector2 hidden = area.Size() - view.Size(), before = view.Min() - area.Min();
  return {hidden.x > 0 ? before.x / hidden.x : 0, hidden.y > 0 ? before.y / hidden.y : 0};
}

void ScrollViewControl::SetNormalizedPosition(Vector2 position) {
  if (!content) return;
  const Vector2 hidden = ContentArea().Size() - Viewport()->Size();
  Move((NormalizedPosition() - position) * hidden);
}

// --- fingers ---

void ScrollViewControl::OnBeginDrag(const PointerEvent& event) {
  if (!content) return;
  _isDragging = true;
  _finger = event.finger;
  _fingerStart = Viewport()->ToLocal(event.position).XY();
  _contentStart = content->AnchoredPosition();
  velocity = {};
}

void ScrollViewControl::OnDrag(const PointerEvent& event) {
  if (!_isDragging || event.finger != _finger || !content) return;
  const Vector2 finger = Viewport()->ToLocal(event.position).XY();
  Vector2 movement = _contentStart + finger - _fingerStart - content->AnchoredPosition();
  const Vector2 back = WayBack(movement), size = Viewport()->Size();
  movement += back;
  if (movementType == MovementType::Elastic) {
    movement -= {Stretched(back.x, size.x), Stretched(back.y, size.y)};
  }
  Move(movement);
}

void ScrollViewControl::OnEndDrag(const PointerEvent& event) {
  if (event.finger == _finger) _isDragging = false;
}

// --- by itself ---

void ScrollViewControl::OnLateUpdate() {
  if (!content) return;
  const float seconds = Time::Frame();
  if (!_isDragging) {
    Drift(seconds);
  } else if (inertia) {
    const Vector2 speed = (content->AnchoredPosition() - _lastPosition) / seconds;
    velocity = Lerp(velocity, speed, kFollowing * seconds);
  }
  ShowScrollbars();
  const Vector2 position = content->AnchoredPosition();
  if (std::exchange(_lastPosition, position) != position) onValueChanged(NormalizedPosition());
}

void ScrollViewControl::Drift(float seconds) {
  const Vector2 back = WayBack();
  if (back == Vector2{} && velocity == Vector2{}) return;
  const auto drift = [&](float distance, float& speed) {
    if (distance != 0 && movementType == MovementType::Elastic) {
      return SpringBack(distance, speed, elasticity, seconds);
    }
    speed *= inertia ? std::pow(decelerationRate, seconds) : 0;
    if (std::abs(speed) < kSlowest) speed = 0;
    return speed * seconds;
  };
  Vector2 movement{drift(back.x, velocity.x), drift(back.y, velocity.y)};
  if (movementType == MovementType::Clamped) movement += WayBack(movement);
  Move(movement);
}

void ScrollViewControl::ShowScrollbars() {
  const Vector2 seen = Viewport()->Size(), all = ContentArea().Size(), position = NormalizedPosition();
  const auto show = [](Scrollbar* bar, ScrollbarVisibility visibility, float length, float whole,
                       float value) {
    if (!bar) return false;
    const float part = whole > 0 ? length / whole : 1;
    bar->size = Clamp01(part);
    bar->value = Clamp01(value);
    const bool isNeeded = part < 0.999f;
    if (visibility != ScrollbarVisibility::Permanent) bar->object->SetActive(isNeeded);
    return isNeeded;
  };
  const bool hasHorizontal = show(horizontalScrollbar, horizontalVisibility, seen.x, all.x, position.x);
  const bool hasVertical = show(verticalScrollbar, verticalVisibility, seen.y, all.y, position.y);
  if (!viewport) return;
  // The bars lie below and to the right of it.
  if (horizontalVisibility == ScrollbarVisibility::AutoHideAndExpandViewport) {
    const float room = hasHorizontal ? SizeOf(*horizontalScrollbar).y + horizontalSpacing : 0;
    viewport->SetOffsetMin({viewport->OffsetMin().x, room});
  }
  if (verticalVisibility == ScrollbarVisibility::AutoHideAndExpandViewport) {
    const float room = hasVertical ? SizeOf(*verticalScrollbar).x + verticalSpacing : 0;
    viewport->SetOffsetMax({-room, viewport->OffsetMax().y});
  }
}
