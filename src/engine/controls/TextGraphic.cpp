/*
 * Lays out, draws and measures text whose content, font, room and colour its subclasses supply.
 * Draw uses a layout at the scale that ScaleFor picks, WantedSize one for each axis at the
 * canvas's scale. The methods are const but update these layouts and the remembered scales.
 */
#include "engine/controls/TextGraphic.h"

#include "engine/controls/Canvas.h"
#include "engine/objects/SceneObject.h"

void TextGraphic::Draw(DrawList& list, const Color& light) const {
  const Rect room = Room();
  const Affine2 place = OnScreen();
  _shown.Update(Written(), Look(), room.Size(), ScaleFor((list.view * place).x.Length()));
  _shown.Draw(list, place, {room.x, room.y + room.height}, Ink(), light);
}

LayoutSize TextGraphic::WantedSize(Axis axis) const {
  const bool isWidth = axis == Axis::Horizontal;
  // What the room leaves out, such as margins, is added to the measured size again; otherwise the
  // text would get too little space.
  const Vector2 room = Room().Size(), around = Rectangle()->Size() - room;
  TextLayout& measured = _measured[isWidth ? 0 : 1];
  // Measured at the usual scale, so that an object that grows or shrinks doesn't change its wanted
  // size.
  measured.Update(Written(), Look(), {isWidth ? kInfinity : room.x, kInfinity}, UsualScale());
  return {0, Along(axis, measured.Size() + around)};
}

// As long as nobody grows or shrinks it by itself.
float TextGraphic::UsualScale() const {
  const auto* canvas = object->GetAbove<Canvas>(Inactive::Include);
  return canvas ? canvas->ScaleFactor() : 1;
}

// While it grows or shrinks, its letters are only stretched.
float TextGraphic::ScaleFor(float seen) const {
  constexpr float kNoDifference = 0.001f;
  // Any change since the last call counts as movement. With a canvas scale of 2, seen scales of
  // 2.2 and then 2.4 keep the letters at 2; a second 2.4 means it has come to rest, and they are
  // laid out at 2.4.
  if (std::exchange(_seenScale, seen) != seen) {
    _scale = UsualScale();
  } else if (std::abs(seen - _scale) > _scale * kNoDifference) {
    _scale = seen;
  }
  return _scale;
}
