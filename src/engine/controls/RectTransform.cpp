#include "engine/controls/RectTransform.h"

#include <algorithm>

#include "engine/objects/SceneObject.h"

void RectTransform::SetAnchorMin(Vector2 anchor) { SetAnchors(anchor, _anchorMax); }
void RectTransform::SetAnchorMax(Vector2 anchor) { SetAnchors(_anchorMin, anchor); }

void RectTransform::SetAnchors(Vector2 min, Vector2 max) {
  _anchorMin = min;
  _anchorMax = max;
  Place();
}

void RectTransform::SetPivot(Vector2 pivot) {
  _pivot = pivot;
  Place();
}

Vector3 RectTransform::AnchoredPosition3D() const {
  return {_anchoredPosition.x, _anchoredPosition.y, LocalPosition().z};
}

void RectTransform::SetAnchoredPosition(Vector2 position) {
  _anchoredPosition = position;
  Place();
}

void RectTransform::SetAnchoredPosition3D(const Vector3& position) {
  PutAt({LocalPosition().x, LocalPosition().y, position.z});
  SetAnchoredPosition(position.XY());
}

void RectTransform::SetSizeDelta(Vector2 sizeDelta) {
  _sizeDelta = sizeDelta;
  Place();
}

void RectTransform::SetOffsetMin(Vector2 offset) {
  const Vector2 change = offset - OffsetMin();
  _sizeDelta -= change;
  _anchoredPosition += change * (Vector2::kOne - _pivot);
  Place();
}

void RectTransform::SetOffsetMax(Vector2 offset) {
  const Vector2 change = offset - OffsetMax();
  _sizeDelta += change;
  _anchoredPosition += change * _pivot;
  Place();
}

void RectTransform::SetSize(Vector2 size) {
  SetSizeDelta(size - AreaAbove().Size() * (_anchorMax - _anchorMin));
}

Rect RectTransform::Area() const { return {-_pivot.x * _size.x, -_pivot.y * _size.y, _size.x, _size.y}; }

std::array<Vector3, 4> RectTransform::Corners() const {
  const Rect area = Area();
  const Vector2 low = area.Min(), high = area.Max();
  return {ToWorld(low), ToWorld(Vector2{low.x, high.y}), ToWorld(high), ToWorld(Vector2{high.x, low.y})};
}

Rect RectTransform::AreaIn(const Transform* above) const {
  const Vector2 low = Area().Min(), high = Area().Max();
  Vector2 min{kInfinity, kInfinity}, max = -min;
  for (Vector3 point : {Vector3(low), Vector3(low.x, high.y), Vector3(high), Vector3(high.x, low.y)}) {
    for (const Transform* at = this; at && at != above; at = at->Parent()) {
      point = at->LocalPosition() + at->LocalRotation() * (point * at->LocalScale());
    }
    min = {std::min(min.x, point.x), std::min(min.y, point.y)};
    max = {std::max(max.x, point.x), std::max(max.y, point.y)};
  }
  return Rect::FromMinMax(min, max);
}

bool RectTransform::ContainsScreenPoint(Vector2 pixels) const {
  const Vector3 scale = Scale();
  return scale.x != 0 && scale.y != 0 && Area().Contains(ToLocal(pixels).XY());
}

Rect RectTransform::AreaAbove() const {
  const auto* above = As<RectTransform>(Parent());
  return above ? above->Area() : Rect();
}

Vector2 RectTransform::AnchorPoint(const Rect& above) const {
  return above.Min() + above.Size() * (_anchorMin + (_anchorMax - _anchorMin) * _pivot);
}

// Somebody moved it without thinking of anchors.
void RectTransform::OnMoved() {
  const Vector2 anchor = AnchorPoint(AreaAbove()), position = LocalPosition().XY();
  const Vector2 placed = anchor + _anchoredPosition;
  if (placed.x != position.x || placed.y != position.y) _anchoredPosition = position - anchor;
}

// Moves it to where its anchors want it, and all below that hangs on its edges.
void RectTransform::Place() {
  const Rect above = AreaAbove();
  const Vector2 place = AnchorPoint(above) + _anchoredPosition;
  const Vector2 size = above.Size() * (_anchorMax - _anchorMin) + _sizeDelta;
  const bool isThere = place.x == LocalPosition().x && place.y == LocalPosition().y;
  const bool isSame = _isPlaced && size == _size && _placedPivot == _pivot;
  if (!isThere) PutAt({place.x, place.y, LocalPosition().z});
  if (!isThere || !isSame) ++changes;
  _size = size;
  _placedPivot = _pivot;
  _isPlaced = true;
  if (isSame) return;
  for (Transform* child : Children()) {
    if (auto* control = As<RectTransform>(child)) control->Place();
  }
}
