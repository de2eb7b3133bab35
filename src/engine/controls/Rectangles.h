#pragma once

#include <algorithm>

#include "engine/controls/Canvas.h"
#include "engine/controls/RectTransform.h"

// Places a control by the edges of the one above it, whatever its own anchors are.

// Two anchors, always within the control above.
struct MinMax {
  constexpr MinMax(Vector2 low, Vector2 high) : min(Clamped(low)), max(Clamped(high)) {}
  constexpr MinMax(float minx, float miny, float maxx, float maxy) : MinMax({minx, miny}, {maxx, maxy}) {}

  constexpr Vector2 Origin() const { return (min + max) / 2; }

  Vector2 min, max;

 private:
  static constexpr Vector2 Clamped(Vector2 point) {
    return {std::clamp(point.x, 0.0f, 1.0f), std::clamp(point.y, 0.0f, 1.0f)};
  }
};

namespace Anchors {

inline constexpr MinMax TopLeft{0, 1, 0, 1}, TopCenter{0.5f, 1, 0.5f, 1}, TopRight{1, 1, 1, 1};
inline constexpr MinMax MiddleLeft{0, 0.5f, 0, 0.5f}, MiddleCenter{0.5f, 0.5f, 0.5f, 0.5f};
inline constexpr MinMax MiddleRight{1, 0.5f, 1, 0.5f}, TrueCenter = MiddleCenter;
inline constexpr MinMax BottomLeft{0, 0, 0, 0}, BottomCenter{0.5f, 0, 0.5f, 0}, BottomRight{1, 0, 1, 0};
inline constexpr MinMax TopStretch{0, 1, 1, 1}, MiddleStretch{0, 0.5f, 1, 0.5f}, BottomStretch{0, 0, 1, 0};
inline constexpr MinMax StretchLeft{0, 0, 0, 1}, StretchCenter{0.5f, 0, 0.5f, 1}, StretchRight{1, 0, 1, 1};
inline constexpr MinMax TrueStretch{0, 0, 1, 1}, StretchStretch = TrueStretch;

}  // namespace Anchors

namespace Rectangles {

inline MinMax GetAnchors(const RectTransform& one) { return {one.AnchorMin(), one.AnchorMax()}; }
inline void SetAnchors(RectTransform& one, const MinMax& anchors) {
  one.SetAnchors(anchors.min, anchors.max);
}

inline Vector2 SizeAbove(const RectTransform& one) {
  const auto* above = As<RectTransform>(one.Parent());
  return above ? above->Size() : Vector2();
}

// --- one edge moves, the others stay ---

inline void SetLeftFrom(RectTransform& one, const MinMax& anchor, float left) {
  const float x = SizeAbove(one).x * (anchor.min.x - one.AnchorMin().x) + left;
  one.SetOffsetMin({x, one.OffsetMin().y});
}
inline void SetRightFrom(RectTransform& one, const MinMax& anchor, float right) {
  const float x = SizeAbove(one).x * (anchor.max.x - one.AnchorMax().x) + right;
  one.SetOffsetMax({x, one.OffsetMax().y});
}
inline void SetTopFrom(RectTransform& one, const MinMax& anchor, float top) {
  const float y = SizeAbove(one).y * (anchor.max.y - one.AnchorMax().y) + top;
  one.SetOffsetMax({one.OffsetMax().x, y});
}
inline void SetBottomFrom(RectTransform& one, const MinMax& anchor, float bottom) {
  const float y = SizeAbove(one).y * (anchor.min.y - one.AnchorMin().y) + bottom;
  one.SetOffsetMin({one.OffsetMin().x, y});
}

// From the same edge of the control above, to the right and up.
inline void SetLeft(RectTransform& one, float left) { SetLeftFrom(one, Anchors::TrueStretch, left); }
inline void SetRight(RectTransform& one, float right) { SetRightFrom(one, Anchors::TrueStretch, right); }
inline void SetTop(RectTransform& one, float top) { SetTopFrom(one, Anchors::TrueStretch, top); }
inline void SetBottom(RectTransform& one, float bottom) { SetBottomFrom(one, Anchors::TrueStretch, bottom); }

// --- all of it moves ---

// Where its pivot is, from its own anchors, when it is to be at that point from another one.
inline Vector2 PlaceFrom(const RectTransform& one, const MinMax& anchor, Vector2 point) {
  return SizeAbove(one) * (anchor.Origin() - GetAnchors(one).Origin()) + point;
}
inline void MoveFrom(RectTransform& one, const MinMax& anchor, Vector2 point) {
  one.SetAnchoredPosition(PlaceFrom(one, anchor, point));
}

// The pivot gets that far into the control above, from one of its edges.
inline void MoveLeft(RectTransform& one, float left) {
  one.SetAnchoredPosition({PlaceFrom(one, Anchors::BottomLeft, {left, 0}).x, one.AnchoredPosition().y});
}
inline void MoveRight(RectTransform& one, float right) {
  one.SetAnchoredPosition({PlaceFrom(one, Anchors::BottomRight, {-right, 0}).x, one.AnchoredPosition().y});
}
inline void MoveTop(RectTransform& one, float top) {
  one.SetAnchoredPosition({one.AnchoredPosition().x, PlaceFrom(one, Anchors::TopLeft, {0, -top}).y});
}
inline void MoveBottom(RectTransform& one, float bottom) {
  one.SetAnchoredPosition({one.AnchoredPosition().x, PlaceFrom(one, Anchors::BottomLeft, {0, bottom}).y});
}

// Its own edge does.
inline void MoveLeftInside(RectTransform& one, float left) {
  MoveLeft(one, one.Size().x * one.Pivot().x + left);
}
inline void MoveRightInside(RectTransform& one, float right) {
  MoveRight(one, one.Size().x * (1 - one.Pivot().x) + right);
}
inline void MoveTopInside(RectTransform& one, float top) { MoveTop(one, one.Size().y / 2 + top); }
inline void MoveBottomInside(RectTransform& one, float bottom) { MoveBottom(one, one.Size().y / 2 + bottom); }

// It stands beside the control above, and reaches that far into it.
inline void MoveLeftOutside(RectTransform& one, float left) { MoveLeft(one, left - one.Size().x / 2); }
inline void MoveRightOutside(RectTransform& one, float right) { MoveRight(one, right - one.Size().x / 2); }
inline void MoveTopOutside(RectTransform& one, float top) { MoveTop(one, top - one.Size().y / 2); }
inline void MoveBottomOutside(RectTransform& one, float bottom) {
  MoveBottom(one, bottom - one.Size().y / 2);
}

// --- on the screen ---

// Of a control on one of the screen's canvases.
inline Rect GetPixelRect(const RectTransform& one) { return one.AreaIn(nullptr); }

// The canvas that is no part of another one. nullptr for a control without any.
inline Canvas* GetRootCanvas(const RectTransform& one) {
  Canvas* root = nullptr;
  for (const Transform* at = &one; at; at = at->Parent()) {
    if (auto* canvas = at->object->Get<Canvas>()) root = canvas;
  }
  return root;
}

}  // namespace Rectangles
