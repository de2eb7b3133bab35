#pragma once

#include <array>

#include "engine/maths/Rect.h"
#include "engine/objects/Transform.h"

// The place of a control: a rectangle that follows the one above it. Its anchors are points of that
// rectangle, 0..1 from its lower left corner; with two different ones the control grows with it. Lengths are
// layout units, which the canvas scales to the screen.
class RectTransform : public Transform {
 public:
  static inline unsigned changes = 0;  // counts how often any of them got another place or size

  Vector2 AnchorMin() const { return _anchorMin; }
  Vector2 AnchorMax() const { return _anchorMax; }
  Vector2 Pivot() const { return _pivot; }  // the point that is placed, 0..1 of its own rectangle
  void SetAnchorMin(Vector2 anchor);
  void SetAnchorMax(Vector2 anchor);
  void SetAnchors(Vector2 min, Vector2 max);
  void SetPivot(Vector2 pivot);

  // Of the pivot, from the anchors.
  Vector2 AnchoredPosition() const { return _anchoredPosition; }
  Vector3 AnchoredPosition3D() const;
  void SetAnchoredPosition(Vector2 position);
  void SetAnchoredPosition3D(const Vector3& position);

  // How much larger it is than what its anchors span.
  Vector2 SizeDelta() const { return _sizeDelta; }
  void SetSizeDelta(Vector2 sizeDelta);

  // Of its lower left and upper right corners, from the anchors.
  Vector2 OffsetMin() const { return _anchoredPosition - _sizeDelta * _pivot; }
  Vector2 OffsetMax() const { return OffsetMin() + _sizeDelta; }
  void SetOffsetMin(Vector2 offset);
  void SetOffsetMax(Vector2 offset);

  // Keep the anchors.
  Vector2 Size() const { return _size; }
  void SetSize(Vector2 size);
  void SetWidth(float width) { SetSize({width, _size.y}); }
  void SetHeight(float height) { SetSize({_size.x, height}); }

  Rect Area() const;  // as seen from itself: the pivot is at 0, 0
  // In the world, from the lower left one clockwise. On the screen's canvases these are pixels.
  std::array<Vector3, 4> Corners() const;
  // The rectangle around all of it, as an object above it sees it, whatever that is scaled to; without one in
  // the world.
  Rect AreaIn(const Transform* above) const;
  bool ContainsScreenPoint(Vector2 pixels) const;  // never while it is scaled to 0

 private:
  void OnCreate() override { Place(); }
  void OnMoved() override;
  void OnParentChanged() override { Place(); }

  Rect AreaAbove() const;
  Vector2 AnchorPoint(const Rect& above) const;
  void Place();

  STORED NAMED("anchorMin") Vector2 _anchorMin{0.5f, 0.5f};
  STORED NAMED("anchorMax") Vector2 _anchorMax{0.5f, 0.5f};
  STORED NAMED("anchoredPosition") Vector2 _anchoredPosition;
  STORED NAMED("sizeDelta") Vector2 _sizeDelta{100, 100};
  STORED NAMED("pivot") Vector2 _pivot{0.5f, 0.5f};

  Vector2 _size;
  Vector2 _placedPivot;
  bool _isPlaced = false;
};
