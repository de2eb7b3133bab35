#pragma once

#include "engine/controls/Graphic.h"
#include "engine/drawing/Texture.h"

// Shows a texture in its rectangle, such as what a camera draws.
class RawImage : public MaskableGraphic {
 public:
  NAMED("m_Texture") Ref<Texture> texture;
  NAMED("m_UVRect") Rect uvRect{0, 0, 1, 1};  // of the texture, which repeats beyond its edges

  void Draw(DrawList& list, const Color& light) const override;
};
