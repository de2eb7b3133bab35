#include "engine/drawing/Renderer.h"

#include "engine/drawing/DrawOrder.h"
#include "engine/objects/Transform.h"

void Renderer::OnEnable() { DrawOrder::Get().MarkChanged(); }
void Renderer::OnDisable() { DrawOrder::Get().MarkChanged(); }
void Renderer::OnDestroy() { Destroy(_ownMaterial); }

Material* Renderer::OwnMaterial() {
  if (material && material == _ownMaterial) return material;
  Destroy(_ownMaterial);
  _ownMaterial = material ? material->Clone() : MakeObject<Material>();
  material = _ownMaterial;
  return material;
}

Bounds Renderer::InWorld(const Rect& area) const {
  Bounds bounds{transform->ToWorld(area.Min()), {}};
  for (const Vector2 corner :
       {Vector2{area.x + area.width, area.y}, area.Max(), Vector2{area.x, area.y + area.height}}) {
    bounds.Encapsulate(transform->ToWorld(corner));
  }
  return bounds;
}
