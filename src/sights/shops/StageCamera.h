#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "framework/interaction/Clickable.h"

class Camera;
class RenderTexture;

// A screen that shows what a camera elsewhere sees, while it is on. It begins switched off.
class StageCamera : public Component {
 public:
  static constexpr float kInterval = 0.2f;  // seconds from one picture to the next

  Ref<RenderTexture> renderTexture;  // a camera draws into it
  std::vector<Ref<SpriteRenderer>> spriteRenderers;
  Ref<Clickable> clickable;

 private:
  void OnStart() override;
  void OnDestroy() override;
  void Toggle() { SetOn(!isOn); }
  void Rest() {
    _wasOn = isOn;
    SetOn(false);
  }
  void GoOn() { SetOn(_wasOn); }
  void SetOn(bool on);
  void ShowLiveFeed();
  Camera* FindCamera() const;

  bool isOn = false;
  bool _wasOn = false;  // before a pause
  Ref<Camera> _camera;
  Ref<Sprite> createdSprite;  // always the same one
};
