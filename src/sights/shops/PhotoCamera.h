#pragma once

#include "engine/objects/SceneObject.h"

// Takes a photograph of what is around it, on the first paper that it holds.
class PhotoCamera : public Component {
 public:
  Ref<Transform> imagePool;  // its papers
  float zoom = 1;            // 1 sees as far as the child does
  int quality = 1;           // times as many pixels as the blank paper has
  Vector2 pictureOffset;     // from the camera to what it looks at

  void CaptureImage();
  void SetOffset(Vector2 offset) { pictureOffset = offset; }
  void SetZoom(float zoomAmount) { zoom = zoomAmount; }

 private:
  void OnStart() override;

  float zoomBase = 5;
};
