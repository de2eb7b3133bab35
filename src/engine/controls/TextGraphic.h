#pragma once

#include "engine/controls/Graphic.h"
#include "engine/controls/Layout.h"
#include "engine/text/TextLayout.h"

// What all text controls have in common.
class TextGraphic : public MaskableGraphic, public ILayoutElement {
 public:
  LayoutSize WantedSize(Axis axis) const override;
  void Draw(DrawList& list, const Color& light) const override;

 protected:
  virtual const std::string& Written() const = 0;
  virtual FontData Look() const = 0;
  virtual Rect Room() const { return Rectangle()->Area(); }
  virtual Color Ink() const { return color; }

 private:
  mutable TextLayout _shown;
  mutable TextLayout _measured[2];  // in one line, and as high as its width asks for
};
