#include "town/components/CameraCapture.h"

#include "engine/drawing/SpriteRenderer.h"
#include "framework/interaction/Draggable.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/utility/Debug.h"

void CameraCapture::OnStart() {
  if (!cam) return Debug::LogWarningCat(Class().name, " no camera defined on ", Name());
  _captureModule = ModuleCameraCapture(cam);
  BeforeSave({this, &CameraCapture::HidePhotographs});
}

void CameraCapture::OnDestroy() {
  for (const Photograph& photograph : _photographs) {
    if (photograph.renderer) photograph.renderer->sprite = photograph.before;
    Discard(photograph);
  }
}

void CameraCapture::Discard(const Photograph& photograph) {
  if (!photograph.sprite) return;
  Destroy(photograph.sprite->texture);
  Destroy(photograph.sprite);
}

void CameraCapture::Capture(Draggable* draggable, float quality) {
  auto* renderer = draggable->object->GetBelow<SpriteRenderer>(Inactive::Include);
  if (!renderer || !renderer->sprite) {
    return Debug::LogWarningCat(Class().name, " missing SpriteRenderer on draggable: ", draggable->Name());
  }
  const auto isOld = [renderer](const Photograph& one) { return !one.renderer || one.renderer == renderer; };
  Ref<Sprite> before = renderer->sprite;
  for (const Photograph& old : _photographs) {
    if (old.renderer == renderer) before = old.before;
  }
  const Vector2 size =
      renderer->sprite->Bounds().Size() * static_cast<float>(ModuleCameraCapture::kDefaultPixelsPerUnit);
  draggable->object->SetActive(false);  // or it would be in the picture
  Sprite* sprite = _captureModule.Capture(static_cast<int>(size.x), static_cast<int>(size.y), quality);
  draggable->object->SetActive(true);
  if (!sprite) return;
  for (const Photograph& old : _photographs) {
    if (isOld(old)) Discard(old);
  }
  std::erase_if(_photographs, isOld);
  renderer->sprite = sprite;
  _photographs.push_back({renderer, before, sprite});
}

void CameraCapture::HidePhotographs() {
  for (const Photograph& photograph : _photographs) {
    if (photograph.renderer) photograph.renderer->sprite = photograph.before;
  }
  Invoke(&CameraCapture::ShowPhotographs, 0);  // when the game goes on
}

void CameraCapture::ShowPhotographs() {
  for (const Photograph& photograph : _photographs) {
    if (photograph.renderer) photograph.renderer->sprite = photograph.sprite;
  }
}
