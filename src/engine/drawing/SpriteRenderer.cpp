#include "engine/drawing/SpriteRenderer.h"

#include <algorithm>

#include "engine/drawing/Camera.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/Pictures.h"
#include "engine/objects/Transform.h"

namespace {

// Where the sprite is drawn before it is flipped.
Rect Area(const SpriteRenderer& renderer, const Sprite& sprite) {
  if (renderer.drawMode == SpriteDrawMode::Simple) return sprite.Bounds();
  const Vector2 pivot{sprite.pivot.x / sprite.rect.width, sprite.pivot.y / sprite.rect.height};
  return {-pivot.x * renderer.size.x, -pivot.y * renderer.size.y, renderer.size.x, renderer.size.y};
}

// No door waits for what is screens away from the place behind it.
bool IsSeenSoon(const SpriteRenderer& renderer) {
  if (Drawing::IsWorldShown()) return true;
  const Bounds area = renderer.WorldBounds();
  return std::ranges::any_of(Camera::All(), [&](const Camera* camera) {
    const Rect onScreen =
        Rect::FromMinMax(camera->WorldToScreen(area.Min().XY()), camera->WorldToScreen(area.Max().XY()));
    return Pictures::Around(camera->Area()).Overlaps(onScreen);
  });
}

}  // namespace

void SpriteRenderer::OnJoin() {
  if (sprite) sprite->ReadLater();
}

void SpriteRenderer::OnEnable() {
  Renderer::OnEnable();
  if (sprite && IsSeenSoon(*this)) sprite->ReadSoon();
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
