/*
 * Plays the tweens of the splash over a still picture of the scene. Play turns the main camera to
 * a texture that the raw image shows, and the end of one chosen tween destroys the object.
 * OnDestroy then gives the camera back.
 */
#include "framework/shell/SplashAnimation.h"

#include "engine/device/Device.h"
#include "engine/drawing/Screen.h"
#include "engine/drawing/Window.h"

void SplashAnimation::OnCreate() {
  if (_logo && Device::Get().app.find("fairvale") != std::string::npos) _logo->sprite = _fairvaleLogo;
  for (auto* animation : object->AllBelow<TweenAnimation>(Inactive::Include)) {
    animation->autoPlay = false;
    _animations.push_back(animation);
  }
}

void SplashAnimation::Play() {
  // The texture doubles as the sign of playing, so a second call changes nothing.
  if (IsPlaying()) return;
  _renderTexture = RenderTexture::Create(Screen::Width(), Screen::Height());
  if (_rawImage) _rawImage->texture = _renderTexture;
  _camera = Camera::Main();
  if (_camera) {
    _camera->target = _renderTexture;
    if (Window::Get().IsOpen()) _camera->Render();  // it may be gone before the next frame is drawn
  }

  for (TweenAnimation* animation : _animations) {
    Tween* tween = animation->Play();
    // An endless tween never completes, so it cannot end the splash.
    if (tween && animation == _completedAnimation && animation->loops != kEndless) {
      tween->onComplete += {this, &SplashAnimation::Finish};
    }
  }
}

void SplashAnimation::Finish() {
  DestroyNow(object);
  FinishedAnimation();
}

void SplashAnimation::OnDestroy() {
  // Without a texture Play never ran, and the camera was not touched.
  if (!_renderTexture) return;
  if (_camera) _camera->target = nullptr;
  if (_rawImage) _rawImage->texture = nullptr;
  Destroy(_renderTexture);
  _renderTexture = nullptr;
}
