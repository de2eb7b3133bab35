#include "engine/controls/Text.h"

void Text::Draw(DrawList& list, const Color& light) const {
  const Rect area = Rectangle()->Area();
  const Affine2 place = OnScreen();
  _layout.Update(text, fontData, area.Size(), (list.view * place).x.Length());
  _layout.Draw(list, place, {area.x, area.y + area.height}, color, light);
}
