#include "town/components/CameraCapture.h"

#include "framework/interaction/Draggable.h"
#include "framework/utility/Debug.h"
#include "town/components/KeptPicture.h"

void CameraCapture::OnStart() {
  if (!cam) return Debug::LogWarningCat(Class().name, " no camera defined on ", Name());
  _captureModule = ModuleCameraCapture(cam);
}

void CameraCapture::Capture(Draggable* draggable, float quality) {
  auto* renderer = draggable->object->GetBelow<SpriteRenderer>(Inactive::Include);
  if (!renderer || !renderer->sprite) {
    return Debug::LogWarningCat(Class().name, " missing SpriteRenderer on draggable: ", draggable->Name());
  }
  const Vector2 size = renderer->sprite->Bounds().Size() * float(ModuleCameraCapture::kDefaultPixelsPerUnit);
  draggable->object->SetActive(false);  // or it would be in the picture
  Sprite* photograph = _captureModule.Capture(int(size.x), int(size.y), quality);
  draggable->object->SetActive(true);
  if (!photograph) return;
  auto* picture = KeptPicture::On(renderer);
  picture->pixelsPerUnit = photograph->pixelsPerUnit;
  picture->Show(photograph->texture->Pixels());
  picture->Keep();
  Destroy(photograph->texture);
  Destroy(photograph);
}
