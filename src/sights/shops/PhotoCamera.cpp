#include "sights/shops/PhotoCamera.h"

#include "engine/drawing/Camera.h"
#include "sights/shops/Photograph.h"

void PhotoCamera::OnStart() {
  if (const Camera* main = Camera::Main()) zoomBase = main->orthographicSize;
}

void PhotoCamera::CaptureImage() {
  if (imagePool->ChildCount() == 0) return;
  auto* paper = imagePool->Child(0)->object->GetBelow<SpriteRenderer>();
  if (!paper || !paper->sprite || Photograph::IsOn(paper)) return;
  const Texture2D* blank = paper->sprite->texture;
  const Vector2 place = transform->Position().XY() + pictureOffset;
  const Bitmap photograph = Photograph::Take(
      {place, zoom * zoomBase, blank->width * quality, blank->height * quality}, {object, paper->object});
  Photograph::Show(paper, photograph, quality);
}
