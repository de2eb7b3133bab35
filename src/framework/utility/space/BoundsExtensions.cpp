/*
 * Measures objects in the world by joining the bounds of their sprites or colliders with Add,
 * which begins with the first one found so that the origin does not count. Except for the physics
 * bounds of a SceneObject and the view of the camera, an Unscaled resets the object's own scale
 * meanwhile; the scales of its parents still count. The overloads that search for renderers
 * themselves pass their list on to the one that takes a span.
 */
#include "framework/utility/space/BoundsExtensions.h"

#include <optional>

#include "engine/drawing/Camera.h"
#include "engine/objects/Layers.h"
#include "engine/objects/SceneObject.h"
#include "engine/physics/Collider2D.h"
#include "framework/utility/space/LayerMaskNames.h"

namespace {

constexpr int kUnmeasuredLayer = 1;
constexpr float kNothing = 0.005f;  // half the size of an object without colliders

// An object's own scale is 1 for as long as this lives. Most are of that scale: then nothing has to move.
class Unscaled {
 public:
  explicit Unscaled(Transform* transform) : _transform(transform), _scale(transform->LocalScale()) {
    if (_scale != Vector3::kOne) transform->SetLocalScale(Vector3::kOne);
  }
  // Runs after the result has been worked out, so the bounds keep the measure at scale 1 while the
  // object gets its scale back. An Unscaled therefore has to live until the last WorldBounds call.
  ~Unscaled() {
    if (_scale != Vector3::kOne) _transform->SetLocalScale(_scale);
  }

 private:
  Transform* _transform;
  Vector3 _scale;
};

void Add(std::optional<Bounds>& bounds, const Bounds& more) {
  if (bounds) {
    bounds->Encapsulate(more);
  } else {
    bounds = more;
  }
}

Bounds BoundsOf(const SpriteRenderer& renderer) {
  Bounds bounds = renderer.WorldBounds();
  bounds.Encapsulate(renderer.transform->Position());
  return bounds;
}

Bounds BoundsOfColliders(const SceneObject* object, const std::function<bool(const Collider2D*)>& isOk,
                         Inactive inactive) {
  std::optional<Bounds> bounds;
  object->VisitBelow<Collider2D>(
      [&](const Collider2D* collider) {
        if (!isOk || isOk(collider)) Add(bounds, collider->WorldBounds());
        // False keeps the visit going, so that the colliders after this one are seen too.
        return false;
      },
      inactive);
  return bounds.value_or(Bounds{object->transform->Position(), Vector3::kOne * kNothing});
}

bool IsMeasured(const SpriteRenderer& renderer) {
  const int layer = renderer.object->layer;
  return renderer.sprite && layer != kUnmeasuredLayer &&
         layer != Layers::Find(LayerMaskNames::L_IGNOREBOUNDS);
}

}  // namespace

Bounds CalculateBoundsFromRenderers(const Component* component) {
  return CalculateBoundsFromRenderers(component, component->object->AllBelow<SpriteRenderer>());
}

Bounds CalculateBoundsFromRenderers(const SceneObject* object) {
  auto renderers = object->AllBelow<SpriteRenderer>();
  // The overload for a component keeps disabled renderers; here they are dropped before the list
  // is measured.
  std::erase_if(renderers, [](const SpriteRenderer* renderer) { return !renderer->IsEnabled(); });
  return CalculateBoundsFromRenderers(object->transform, renderers);
}

Bounds CalculateBoundsFromRenderers(const Component* component, std::span<SpriteRenderer* const> renderers) {
  const Unscaled unscaled(component->transform);
  std::optional<Bounds> bounds;
  for (const SpriteRenderer* renderer : renderers) {
    if (IsMeasured(*renderer)) Add(bounds, BoundsOf(*renderer));
  }
  return bounds.value_or(Bounds());
}

Bounds CalculateBoundsFromRenderers(const Component* component, const SpriteRenderer* customSpriteRenderer) {
  const Unscaled unscaled(component->transform);
  return BoundsOf(*customSpriteRenderer);
}

Bounds GetPhysicsBounds(const Component* component, const std::function<bool(const Collider2D*)>& isOk,
                        Inactive inactive) {
  const Unscaled unscaled(component->transform);
  return BoundsOfColliders(component->object, isOk, inactive);
}

Bounds GetPhysicsBounds(const SceneObject* object, const std::function<bool(const Collider2D*)>& isOk) {
  return BoundsOfColliders(object, isOk, Inactive::Include);
}

Rect CalculateMainCameraBounds() {
  const Camera* camera = Camera::Main();
  // `orthographicSize` is half the height: 5 with an aspect of 1.6 gives a view 10 high and 16
  // wide, with its corner at (-8, -5) for a camera at the origin.
  const float height = 2 * camera->orthographicSize;
  const Vector2 size{height * camera->Aspect(), height};
  const Vector2 corner = camera->transform->Position().XY() - size / 2;
  return {corner.x, corner.y, size.x, size.y};
}
