#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "framework/actions/ActionSceneObjectAnimator.h"
#include "framework/interaction/Clickable.h"

// A camera on a desk: what it sees shows on a screen and on paper.
class CameraWithPrinter : public Component {
 public:
  Ref<Clickable> cameraClickable;
  MAYBE Ref<ActionSceneObjectAnimator> computerAnimation;  // its first state is a screen that is on
  std::vector<Ref<SpriteRenderer>> spriteRendererComputerToChangeArray, spriteRendererPaperToChangeArray;
  Vector2 printedPictureSize;                          // in pixels
  Ref<SceneObject> pictiureToTakePositionSceneobject;  // stands where it looks
  float pictureZoom = 1;                               // 1 sees as far as the child does
  int pictureQuality = 1;                              // times as many pixels

 private:
  void OnStart() override;
  void TakePicture();

  float _zoomBase = 5;
};
