#include "engine/drawing/SpriteRenderer.h"

#include "engine/objects/Transform.h"

namespace {

// Where the sprite is drawn before it is flipped.
Rect Area(const SpriteRenderer& renderer, const Sprite& sprite) {
  if (renderer.drawMode == SpriteDrawMode::Simple) return sprite.Bounds();
  const Vector2 pivot{sprite.pivot.x / sprite.rect.width, sprite.pivot.y / sprite.rect.height};
  return {-pivot.x * renderer.size.x, -pivot.y * renderer.size.y, renderer.size.x, renderer.size.y};
}

}  // namespace

void SpriteRenderer::OnJoin() {
  if (sprite) sprite->ReadLater();
}

void SpriteRenderer::OnEnable() {
  Renderer::OnEnable();
  if (sprite) sprite->ReadSoon();
}

Rect SpriteRenderer::LocalBounds() const {
  const Sprite* shown = sprite;
  if (!shown) return {};
  Rect area = Area(*this, *shown);
  if (flipX) area.x = -area.x - area.width;
  if (flipY) area.y = -area.y - area.height;
  return area;
}

Bounds SpriteRenderer::WorldBounds() const { return InWorld(LocalBounds()); }

void SpriteRenderer::Draw(DrawList& list) const {
  const Sprite* shown = sprite;
  if (!shown) return;
  const Placement& world = transform->World();
  const Affine2 place{flipX ? -world.x.XY() : world.x.XY(), flipY ? -world.y.XY() : world.y.XY(),
                      world.origin.XY()};
  list.Add(*shown, place, Color32(color * FullTint()), Area(*this, *shown), drawMode);
}
