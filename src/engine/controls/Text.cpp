/*
 * Draws a text inside its rectangle and tells the layout system how much room it would like.
 * Drawing and measuring use separate layouts, so neither disturbs the other.
 */
#include "engine/controls/Text.h"

void Text::Draw(DrawList& list, const Color& light) const {
  const Rect area = Rectangle()->Area();
  const Affine2 place = OnScreen();
  // The length of the transformed x axis is the number of pixels per unit, so letters are laid out
  // for the size at which they are seen.
  _layout.Update(text, fontData, area.Size(), (list.view * place).x.Length());
  _layout.Draw(list, place, {area.x, area.y + area.height}, color, light);
}

LayoutSize Text::WantedSize(Axis axis) const {
  const bool isWidth = axis == Axis::Horizontal;
  TextLayout& measured = _measured[isWidth ? 0 : 1];
  // Width is measured without any limit, height with the present width as the limit for lines.
  measured.Update(text, fontData, {isWidth ? kInfinity : Rectangle()->Size().x, kInfinity},
                  transform->Scale().x);
  return {0, Along(axis, measured.Size())};
}
