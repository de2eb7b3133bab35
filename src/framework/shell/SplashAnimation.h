#pragma once

#include <vector>

#include "engine/animation/TweenAnimation.h"
#include "engine/controls/Image.h"
#include "engine/controls/RawImage.h"
#include "engine/drawing/Camera.h"

// The logo that greets the player while the game gets ready behind it. What the camera shows when it begins
// stays behind the logo until the end.
class SplashAnimation : public Component {
 public:
  Event<> FinishedAnimation;

  void Play();
  bool IsPlaying() const { return _renderTexture; }

 private:
  void OnCreate() override;
  void OnDestroy() override;
  void Finish();

  STORED Ref<Image> _logo;
  STORED Ref<Sprite> _fairvaleLogo;                // for the games of the other family
  STORED Ref<TweenAnimation> _completedAnimation;  // with it the splash ends
  STORED Ref<RawImage> _rawImage;

  std::vector<Ref<TweenAnimation>> _animations;
  Ref<Camera> _camera;
  Ref<RenderTexture> _renderTexture;
};
