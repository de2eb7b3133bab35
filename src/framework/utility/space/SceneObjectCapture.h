#pragma once

#include <optional>

#include "engine/drawing/Texture2D.h"
#include "engine/objects/SceneObject.h"

// Takes a picture of a single object with all below it.
namespace SceneObjectCapture {

struct View {
  bool autoResize = true;  // the object's sprites fill the picture; the rest counts only without that
  float size = 4;          // half the height that is seen
  Vector2 offset;          // of the object from the middle
};

// Around the sprites of an object and all active ones below it. All 0 when there are none.
Rect CalculateSpritesView(const SceneObject* object);

// Far above everything else unless a place is given. Whoever asks owns the picture; nullptr when there can be
// none of this size.
Texture2D* Capture(int width, int height, SceneObject* object, const View& view = {},
                   Color background = Color::kClear, std::optional<Vector2> cameraPosition = {});

}  // namespace SceneObjectCapture
