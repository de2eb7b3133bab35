#include "framework/utility/space/FitToPicture.h"

#include "engine/drawing/SpriteRenderer.h"
#include "engine/physics/BoxCollider2D.h"

namespace {

constexpr float kOutline = 0.05f;  // the outermost part of a picture, which is no body
constexpr float kSole = 0.03f;     // half an outline lies below the floor
constexpr Vector2 kFoot{0.1f, 0.2f};

}  // namespace

std::optional<Rect> PictureArea(const SceneObject* object) {
  const SpriteRenderer* shown = nullptr;
  const auto isPicture = [&](const SpriteRenderer* one) { return one->sprite && (shown = one); };
  // What is hidden counts only where nothing else is: it may be a light that comes on.
  if (!object->VisitBelow<SpriteRenderer>(isPicture)) {
    object->VisitBelow<SpriteRenderer>(isPicture, Inactive::Include);
  }
  if (!shown) return {};
  const Rect area = shown->LocalBounds();
  Vector3 corners[] = {{area.x, area.y, 0},
                       {area.x + area.width, area.y, 0},
                       {area.x, area.y + area.height, 0},
                       {area.x + area.width, area.y + area.height, 0}};
  Bounds bounds;
  for (Vector3& corner : corners) {
    // Not through the world: an object may have no size yet.
    for (const Transform* at = shown->transform; at != object->transform; at = at->Parent()) {
      const Vector3 scale = at->LocalScale();
      corner = at->LocalPosition() + at->LocalRotation() * Vector3{corner.x * scale.x, corner.y * scale.y, 0};
    }
    if (&corner == corners) {
      bounds = {corner, {}};
    } else {
      bounds.Encapsulate(corner);
    }
  }
  const Vector3 low = bounds.Min(), size = bounds.Size();
  return Rect{low.x, low.y, size.x, size.y};
}

void FitToPicture(const SceneObject* object) {
  std::optional<Rect> area;
  object->Visit<BoxCollider2D>([&](BoxCollider2D* box) {
    if (box->Size() != Vector2()) return false;
    if (!area) area = PictureArea(object);
    if (!area) return true;
    const float middle = area->x + area->width / 2;
    if (box->isTrigger) {
      box->SetSize({area->width - 2 * kOutline, area->height - 2 * kOutline});
      box->SetOffset({middle, area->y + area->height / 2});
    } else {
      box->SetSize(kFoot);
      box->SetOffset({middle, area->y + kSole + kFoot.y / 2});
    }
    return false;
  });
}
