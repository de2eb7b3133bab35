#include "engine/drawing/Renderer.h"

#include "engine/drawing/DrawOrder.h"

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
