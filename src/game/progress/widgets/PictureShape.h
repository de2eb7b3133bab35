#pragma once

#include "engine/controls/AspectRatioControl.h"
#include "engine/controls/Image.h"

// Shows a picture without distorting it.
inline void ShowInShape(Image* image, AspectRatioControl* shape, Sprite* sprite) {
  if (image) image->sprite = sprite;
  if (shape && sprite) shape->aspectRatio = sprite->rect.width / sprite->rect.height;
}
