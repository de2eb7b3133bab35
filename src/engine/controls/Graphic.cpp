/*
 * Gives controls a tint that fades, a test for fingers and quads placed on the screen. Touches are
 * taken from pixels into the control's own units; drawing goes the other way, through OnScreen.
 * The tint is worked out from the clock whenever it is asked for.
 */
#include "engine/controls/Graphic.h"

#include "engine/objects/SceneObject.h"
#include "engine/time/Time.h"

void Graphic::OnCreate() { object->GetOrAdd<RectTransform>(); }

void Graphic::SetTint(const Color& tint, float seconds) {
  // Read before _tint changes, so that a fade cut short goes on from the colour it had reached.
  _oldTint = Tint();
  _tint = tint;
  _tintStart = Time::Now();
  _tintSeconds = seconds;
}

Color Graphic::Tint() const {
  const auto passed = float(Time::Now() - _tintStart);
  // With 0 seconds the test fails, so the new tint holds at once and nothing is divided by zero.
  return passed < _tintSeconds ? Lerp(_oldTint, _tint, passed / _tintSeconds) : _tint;
}

bool Graphic::IsTouched(Vector2 pixels) const {
  if (!isTouchable) return false;
  const Vector2 point = transform->ToLocal(pixels).XY();
  const Rect area = Rectangle()->Area();
  return Rect::FromMinMax(area.Min() + Vector2{touchPadding.x, touchPadding.y},
                          area.Max() - Vector2{touchPadding.z, touchPadding.w})
      .Contains(point);
}

Rect Graphic::TouchArea() const {
  const Rect area = Rectangle()->AreaIn(nullptr);
  const Vector2 unit = transform->Scale().XY();
  return Rect::FromMinMax(area.Min() + Vector2{touchPadding.x, touchPadding.y} * unit,
                          area.Max() - Vector2{touchPadding.z, touchPadding.w} * unit);
}

Affine2 Graphic::OnScreen() const {
  const Placement& world = transform->World();
  return {world.x.XY(), world.y.XY(), world.origin.XY()};
}

void Graphic::DrawPart(DrawList& list, Color32 shade, const Rect& area, const TextureArea& picture,
                       const std::array<Vector2, 4>& corners) const {
  const Affine2 place = OnScreen();
  std::array<Vertex, 4> quad;
  for (std::size_t i = 0; i < quad.size(); ++i) {
    // The picture's y runs the other way: a corner at the bottom of the area takes the largest y
    // of the part.
    const Vector2 corner = corners[i];
    quad[i] = {place.Point(area.Min() + area.Size() * corner), shade,
               picture.part.Min() + picture.part.Size() * Vector2{corner.x, 1 - corner.y}};
  }
  list.Add(picture.texture, quad);
}
