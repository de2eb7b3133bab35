/*
 * Takes a bitmap of the scene around a place, and shows such a bitmap on a renderer by way of
 * KeptPicture. Show marks the picture with a fixed name, and IsOn knows a photograph by it.
 */
#include "sights/shops/Photograph.h"

#include "framework/utility/space/SceneObjectCapture.h"
#include "town/components/KeptPicture.h"

namespace Photograph {
namespace {

constexpr const char* kPictureName = "capturedImage";
constexpr float kPixelsPerUnit = 100;  // for each step of quality

}  // namespace

Bitmap Take(const View& view, std::initializer_list<const SceneObject*> unseen) {
  std::vector<Renderer*> hidden;
  for (const SceneObject* thing : unseen) {
    thing->VisitBelow<Renderer>([&](Renderer* one) {
      // What was off before isn't noted, so it stays off when the others are switched on again.
      if (!one->IsEnabled()) return false;
      one->SetEnabled(false);
      hidden.push_back(one);
      return false;
    });
  }
  SceneObject* nothing = SceneObject::Create("nothing");
  Texture2D* picture = SceneObjectCapture::Capture(view.width, view.height, nothing,
                                                   {false, view.halfHeight, {}}, Color::kClear, view.place);
  DestroyNow(nothing);
  for (Renderer* one : hidden) one->SetEnabled(true);
  if (!picture) return {};
  Bitmap pixels = picture->Pixels();
  Destroy(picture);
  return pixels;
}

void Show(SpriteRenderer* renderer, const Bitmap& photograph, int quality) {
  // A width of 0 is what Take returns when the capture fails; the paper then stays as it was.
  if (!renderer || photograph.width == 0) return;
  auto* picture = KeptPicture::On(renderer);
  picture->pictureName = kPictureName;
  if (const Sprite* blank = picture->blank) {
    // From pixels to a share of the size: 32 in a blank 64 wide becomes 0.5.
    picture->pivot = {blank->pivot.x / blank->rect.width, blank->pivot.y / blank->rect.height};
  }
  // Quality 2 gives 200 pixels per unit, so twice the pixels fill the same space.
  picture->pixelsPerUnit = kPixelsPerUnit * float(std::max(quality, 1));
  picture->Show(photograph);
  picture->Keep();
}

bool IsOn(const SpriteRenderer* renderer) {
  const auto* picture = renderer->Get<KeptPicture>();
  return picture && picture->pictureName == kPictureName;
}

}  // namespace Photograph
