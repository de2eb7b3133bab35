#pragma once

#include "engine/controls/Graphic.h"
#include "engine/controls/Layout.h"
#include "engine/text/TextLayout.h"

// A text in a rectangle.
class Text : public MaskableGraphic, public ILayoutElement {
 public:
  NAMED("m_FontData") FontData fontData;
  NAMED("m_Text") std::string text;

  LayoutSize WantedSize(Axis axis) const override;
  void Draw(DrawList& list, const Color& light) const override;

 private:
  mutable TextLayout _layout;
  mutable TextLayout _measured[2];  // in one line, and as high as its width asks for
};
