/*
 * Renders a camera at intervals while the screen is on, and copies its render texture into one
 * sprite that all the screens share. SetOn starts and ends the repetition, and a save switches it
 * off for a while.
 */
#include "sights/shops/StageCamera.h"

#include "engine/drawing/Camera.h"
#include "engine/objects/Scene.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/utility/ListExtensions.h"

void StageCamera::OnStart() {
  SetOn(false);
  BeforeSave({this, &StageCamera::Rest}, {this, &StageCamera::GoOn});
  clickable->onPointerTap += {this, &StageCamera::Toggle};
  if (renderTexture)
    createdSprite = Sprite::Create(Texture2D::Create(renderTexture->width, renderTexture->height));
}

void StageCamera::OnDestroy() {
  if (createdSprite) Destroy(createdSprite->texture);
  Destroy(createdSprite);
}

void StageCamera::SetOn(bool on) {
  isOn = on;
  for (SpriteRenderer* screen : Existing(spriteRenderers)) screen->SetEnabled(isOn);
  // Cancelled in both cases, or switching on twice would leave two repetitions running.
  CancelInvoke(&StageCamera::ShowLiveFeed);
  if (isOn) Invoke(&StageCamera::ShowLiveFeed, kInterval, kInterval);
}

// A camera that draws only for this screen is disabled.
Camera* StageCamera::FindCamera() const {
  const std::vector<Camera*> cameras = Scenes::All<Camera>(Inactive::Include);
  return First(cameras, &Camera::target, renderTexture);
}

void StageCamera::ShowLiveFeed() {
  if (!createdSprite) return;
  // The search goes through all cameras, so its result is kept; while none is found, each picture
  // tries again.
  if (!_camera) _camera = FindCamera();
  if (_camera) _camera->Render();
  // The same texture is filled anew each time, so no new one has to be made or destroyed per
  // picture.
  createdSprite->texture->SetPixels(renderTexture->Read());
  for (SpriteRenderer* screen : Existing(spriteRenderers)) screen->sprite = createdSprite;
}
