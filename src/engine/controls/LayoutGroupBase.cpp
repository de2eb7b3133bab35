/*
 * Picks the children that a group places and writes the places it works out into their rectangles.
 * Arrange runs the group's ArrangeChildren, which calls Put for one child after the other; Put
 * remembers each result by axis and writes only what differs from the last time.
 */
#include "engine/controls/LayoutGroupBase.h"

#include "engine/controls/LayoutElementControl.h"
#include "engine/objects/SceneObject.h"

void LayoutGroupBase::Arrange(Axis axis) {
  // Put finds the remembered place by the number of the call, so each run has to begin at 0.
  _next = 0;
  ArrangeChildren(axis);
}

void LayoutGroupBase::Forget() {
  for (auto& places : _places) places.clear();
}

const std::vector<RectTransform*>& LayoutGroupBase::Children() const {
  // Calls on one group share this list: a new call refills what an earlier one returned.
  _children.clear();
  for (Transform* child : transform->Children()) {
    auto* control = As<RectTransform>(child);
    if (!control || !child->object->IsActive()) continue;
    const auto* element = child->object->Get<LayoutElementControl>();
    if (!element || !element->IsEnabled() || !element->ignoreLayout) _children.push_back(control);
  }
  return _children;
}

void LayoutGroupBase::Put(RectTransform* child, Axis axis, float start, float size) {
  auto& places = _places[std::size_t(axis)];
  const bool keepsSize = size < 0;
  if (keepsSize) size = Along(axis, child->Size());
  const Place place{child->InstanceId(), start, size};
  if (_next == places.size()) places.emplace_back();
  if (std::exchange(places[_next++], place) == place) return;

  const bool isAcross = axis == Axis::Horizontal;
  // Both anchors go to the left or top edge, so the position counts from there to the pivot:
  // downwards, a start of 10, a size of 40 and a pivot of 0.5 give -30.
  Vector2 min = child->AnchorMin(), max = child->AnchorMax(), position = child->AnchoredPosition();
  (isAcross ? min.x : min.y) = (isAcross ? max.x : max.y) = isAcross ? 0 : 1;
  (isAcross ? position.x : position.y) =
      isAcross ? start + size * child->Pivot().x : -start - size * (1 - child->Pivot().y);
  child->SetAnchors(min, max);
  child->SetSize(isAcross ? Vector2{size, child->Size().y} : Vector2{child->Size().x, size});
  child->SetAnchoredPosition(position);
}

float LayoutGroupBase::Padding(Axis axis) const {
  return float(axis == Axis::Horizontal ? padding.left + padding.right : padding.top + padding.bottom);
}

float LayoutGroupBase::Alignment(Axis axis) const {
  // Anchors count row by row in threes: 5 is column 2 and row 1, so 1 across and 0.5 down.
  return float(axis == Axis::Horizontal ? int(childAlignment) % 3 : int(childAlignment) / 3) / 2;
}

float LayoutGroupBase::StartOf(Axis axis, float length) const {
  const float room = Along(axis, Rectangle()->Size()) - Padding(axis);
  return PaddingBefore(axis) + (room - length) * Alignment(axis);
}
