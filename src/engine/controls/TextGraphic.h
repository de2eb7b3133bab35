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
  float UsualScale() const;
  float ScaleFor(float seen) const;

  mutable TextLayout _shown;
  mutable float _scale = 0;  // pixels per layout unit in which its letters are
  mutable float _seenScale = 0;
  mutable TextLayout _measured[2];  // in one line, and as high as its width asks for
};
