#include "engine/controls/TextGraphic.h"

void TextGraphic::Draw(DrawList& list, const Color& light) const {
  const Rect room = Room();
  const Affine2 place = OnScreen();
  _shown.Update(Written(), Look(), room.Size(), (list.view * place).x.Length());
  _shown.Draw(list, place, {room.x, room.y + room.height}, Ink(), light);
}

LayoutSize TextGraphic::WantedSize(Axis axis) const {
  const bool isWidth = axis == Axis::Horizontal;
  const Vector2 room = Room().Size(), around = Rectangle()->Size() - room;
  TextLayout& measured = _measured[isWidth ? 0 : 1];
  measured.Update(Written(), Look(), {isWidth ? kInfinity : room.x, kInfinity}, transform->Scale().x);
  return {0, Along(axis, measured.Size() + around)};
}
