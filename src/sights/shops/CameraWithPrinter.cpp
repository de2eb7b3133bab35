/*
 * Turns a tap into one picture of what lies around a mark and shows it on the screen's and the
 * paper's renderers alike, so the two match.
 */
#include "sights/shops/CameraWithPrinter.h"

#include "engine/drawing/Camera.h"
#include "framework/utility/Debug.h"
#include "sights/shops/Photograph.h"

void CameraWithPrinter::OnStart() {
  // Without a main camera the zoom counts from 5. If that camera's size is 6, a pictureZoom of 0.5
  // gives 3.
  if (const Camera* main = Camera::Main()) _zoomBase = main->orthographicSize;
  Debug::LogInfo(_zoomBase);
  cameraClickable->onPointerTap += {this, &CameraWithPrinter::TakePicture};
}

void CameraWithPrinter::TakePicture() {
  const Transform* mark = pictiureToTakePositionSceneobject->transform;
  const Bitmap photograph = Photograph::Take(
      {mark->Position().XY(), pictureZoom * _zoomBase, pictureQuality * int(printedPictureSize.x),
       pictureQuality * int(printedPictureSize.y)},
      {});
  if (computerAnimation) computerAnimation->Display(0, 0);
  for (const auto* places : {&spriteRendererComputerToChangeArray, &spriteRendererPaperToChangeArray}) {
    for (SpriteRenderer* one : Existing(*places)) Photograph::Show(one, photograph, pictureQuality);
  }
}
