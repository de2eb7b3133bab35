#pragma once

#include "engine/controls/RawImage.h"
#include "engine/drawing/Material.h"
#include "engine/drawing/Texture2D.h"

// Draws straight strokes into a picture of its own.
class RawImageDrawer : public Component {
 public:
  MAYBE Ref<RawImage> raw;     // shows it, where there is a canvas
  Ref<Material> drawMaterial;  // kept for files

 protected:
  void OnDestroy() override { Destroy(texture); }
  // In pixels, and in the units in which strokes are given.
  void MakeTexture(int pixelWidth, int pixelHeight, Vector2 size);
  void ResetRendererAndGL(const Color& backgroundColor);
  // From its lower left corner.
  void SetupGraphicsAndDrawLine(Vector2 localStart, Vector2 localEnd, float scale, const Color& drawcol,
                                bool smooth);

  float width = 0, height = 0;
  Ref<Texture2D> texture;

 private:
  Bitmap _pixels;
};
