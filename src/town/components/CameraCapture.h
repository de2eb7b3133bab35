#pragma once

#include "engine/objects/Component.h"
#include "framework/actions/modules/ModuleCameraCapture.h"

namespace Framework::Core {
class Draggable;
}

class SpriteRenderer;

// Puts what a camera sees on an item, as its picture. No save holds that: there the item has the picture that
// designers gave it.
class CameraCapture : public Component {
 public:
  Ref<Camera> cam;

  // The photograph is as large as the item's picture. See ModuleCameraCapture for the quality.
  void Capture(Draggable* draggable, float quality);

 private:
  struct Photograph {
    Ref<SpriteRenderer> renderer;
    Ref<Sprite> before;
    Ref<Sprite> sprite;
  };

  void OnStart() override;
  void OnDestroy() override;
  void HidePhotographs();  // while the room is written
  void ShowPhotographs();
  static void Discard(const Photograph& photograph);

  ModuleCameraCapture _captureModule;
  std::vector<Photograph> _photographs;
};
