#pragma once

#include "engine/drawing/SpriteRenderer.h"

// What cameras put on paper and screens.
namespace Photograph {

struct View {
  Vector2 place;
  float halfHeight = 0;       // that is seen, in world units
  int width = 0, height = 0;  // of the picture, in pixels
};

// Of the town around a place, without some of its things.
Bitmap Take(const View& view, std::initializer_list<const SceneObject*> unseen);

// It stays there.
void Show(SpriteRenderer* renderer, const Bitmap& photograph, int quality);
bool IsOn(const SpriteRenderer* renderer);

}  // namespace Photograph
