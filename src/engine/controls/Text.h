#pragma once

#include "engine/controls/Graphic.h"
#include "engine/text/TextLayout.h"

// A text in a rectangle.
class Text : public MaskableGraphic {
 public:
  NAMED("m_FontData") FontData fontData;
  NAMED("m_Text") std::string text;

  void Draw(DrawList& list, const Color& light) const override;

 private:
  mutable TextLayout _layout;
};
