#pragma once

#include "engine/controls/Graphic.h"
#include "engine/controls/Layout.h"

// Shows a sprite in its rectangle; without one a plain colour.
class Image : public MaskableGraphic, public ILayoutElement {
 public:
  enum class Type { Simple, Sliced, Tiled, Filled };
  enum class FillMethod { Horizontal, Vertical, Radial90, Radial180, Radial360 };

  NAMED("m_Sprite") Ref<Sprite> sprite;
  NAMED("m_Type") Type type = Type::Simple;
  NAMED("m_PreserveAspect") bool preserveAspect = false;
  NAMED("m_FillCenter") bool fillCenter = true;  // else only the border is drawn
  // When filled, only so much of it is drawn, 0..1.
  NAMED("m_FillMethod") FillMethod fillMethod = FillMethod::Radial360;
  NAMED("m_FillAmount") float fillAmount = 1;
  NAMED("m_FillClockwise") bool fillClockwise = true;
  // Where filling begins. Horizontal: left, right. Vertical: bottom, top. Radial90: lower left corner, then
  // clockwise. Radial180: bottom, left, top, right. Radial360: bottom, right, top, left.
  NAMED("m_FillOrigin") int fillOrigin = 0;
  NAMED("m_PixelsPerUnitMultiplier") float pixelsPerUnitMultiplier = 1;  // larger ones make borders thinner

  RUNTIME Ref<Sprite> overrideSprite;  // shown instead for a while
  // Where a simple picture is more transparent than that, from 0 to 1, fingers reach what lies behind it.
  RUNTIME float touchableAlpha = 0;

  const Sprite* ShownSprite() const { return overrideSprite ? overrideSprite : sprite; }
  Vector2 NativeSize() const;  // layout units
  void SetNativeSize();
  LayoutSize WantedSize(Axis axis) const override { return {0, Along(axis, NativeSize())}; }

  bool IsTouched(Vector2 pixels) const override;
  void Draw(DrawList& list, const Color& light) const override;

 private:
  void OnJoin() override;
  void OnEnable() override;
  void DrawFilled(DrawList& list, const Rect& area, Color32 shade) const;
  void DrawFan(DrawList& list, const Rect& area, Color32 shade, const TextureArea& picture,
               float amount) const;

 public:
  // Kept for files.
  KEPT_BEFORE(pixelsPerUnitMultiplier) NAMED("m_UseSpriteMesh") bool useSpriteMesh = false;
};
