/*
 * Photographs the surroundings onto the first paper of the pool, unless that already bears a
 * photograph.
 */
#include "sights/shops/PhotoCamera.h"

#include "engine/drawing/Camera.h"
#include "sights/shops/Photograph.h"

void PhotoCamera::OnStart() {
  if (const Camera* main = Camera::Main()) zoomBase = main->orthographicSize;
}

void PhotoCamera::CaptureImage() {
  const Transform* first = imagePool->FirstChild();
  auto* paper = first ? first->object->GetBelow<SpriteRenderer>() : nullptr;
  if (!paper || !paper->sprite || Photograph::IsOn(paper)) return;
  const Texture2D* blank = paper->sprite->texture;
  const Vector2 place = transform->Position().XY() + pictureOffset;
  // With a zoomBase of 5, a zoom of 0.5 gives a half height of 2.5. Camera and paper are left out
  // of the picture.
  const Bitmap photograph = Photograph::Take(
      {place, zoom * zoomBase, blank->width * quality, blank->height * quality}, {object, paper->object});
  Photograph::Show(paper, photograph, quality);
}
