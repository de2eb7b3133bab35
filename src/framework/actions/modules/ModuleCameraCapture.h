#pragma once

#include "engine/drawing/Camera.h"
#include "engine/drawing/Sprite.h"

// Takes pictures of what a camera sees.
class RUNTIME ModuleCameraCapture {
 public:
  static constexpr int kDefaultPixelsPerUnit = 100;

  ModuleCameraCapture() = default;
  explicit ModuleCameraCapture(Camera* camera) : _cam(camera) {}

  // The size is in hundredths of a unit; a quality of 2 has twice as many pixels. Whoever asks for the
  // picture destroys it, and its texture. nullptr without a camera.
  Sprite* Capture(int width, int height, float quality) const;

 private:
  Ref<Camera> _cam;
};
