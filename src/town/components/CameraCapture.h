#pragma once

#include "engine/objects/Component.h"
#include "framework/actions/modules/ModuleCameraCapture.h"

class Draggable;

// Puts what a camera sees on an item, as its picture.
class CameraCapture : public Component {
 public:
  MAYBE Ref<Camera> cam;

  // The photograph is as large as the item's picture. See ModuleCameraCapture for the quality.
  void Capture(Draggable* draggable, float quality);

 private:
  void OnStart() override;

  ModuleCameraCapture _captureModule;
};
