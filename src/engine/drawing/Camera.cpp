/*
 * Turns what a camera sees into entries of a draw list. Enabled cameras stand in one shared list,
 * which is put in order of depth when somebody asks for all of them. To draw, a camera joins its
 * mapping from world to pixels with the view that the list came with, then adds the renderers that
 * its planes and culling mask let through, in the sequence that DrawOrder gives.
 */
#include "engine/drawing/Camera.h"

#include <algorithm>
#include <vector>

#include "engine/drawing/DrawList.h"
#include "engine/drawing/DrawOrder.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/Renderer.h"
#include "engine/drawing/Screen.h"
#include "engine/drawing/SpriteMask.h"
#include "engine/objects/SceneObject.h"
#include "engine/time/PerGame.h"

namespace {

PerGame<std::vector<Camera*>> cameras;

void DrawItems(const Camera& camera, DrawList& list, std::span<const DrawOrder::Item> items) {
  const float z = camera.transform->Position().z;
  for (const DrawOrder::Item& item : items) {
    const Renderer& renderer = *item.renderer;
    const float distance = renderer.transform->World().origin.z - z;
    // Distance counts along z alone: a camera at z = -10 with planes at 0 and 1000 draws what lies
    // from z = -10 to 990.
    if (distance < camera.nearPlane || distance > camera.farPlane ||
        !camera.cullingMask.Contains(renderer.object->layer)) {
      continue;
    }
    if (renderer.maskInteraction == MaskInteraction::None) {
      renderer.Draw(list);
      continue;
    }
    const bool isInside = renderer.maskInteraction == MaskInteraction::VisibleInside;
    auto& pieces = list.SetMask(isInside ? DrawList::Keep::Inside : DrawList::Keep::Outside);
    // The pieces must be there before the renderer draws, as the list cuts what is added at once.
    // The mask comes off afterwards, or it would cut the next renderer too.
    for (const SpriteMask* mask : DrawOrder::Get().MasksOf(item)) mask->AddPieces(list.view, pieces);
    renderer.Draw(list);
    list.SetMask(DrawList::Keep::All);
  }
}

}  // namespace

void Camera::OnEnable() { cameras->push_back(this); }
void Camera::OnDisable() { std::erase(*cameras, this); }

std::span<Camera* const> Camera::All() {
  const bool isSorted = std::ranges::is_sorted(*cameras, {}, &Camera::depth);
  if (!isSorted) std::ranges::stable_sort(*cameras, {}, &Camera::depth);  // this takes memory
  return *cameras;
}

Camera* Camera::Main() {
  const auto main =
      std::ranges::find(*cameras, "MainCamera", [](const Camera* one) { return one->object->tag; });
  return main == cameras->end() ? nullptr : *main;
}

Rect Camera::Area() const {
  const RenderTexture* texture = target;
  const float width = float(texture ? texture->width : Screen::Width());
  const float height = float(texture ? texture->height : Screen::Height());
  return {viewport.x * width, viewport.y * height, viewport.width * width, viewport.height * height};
}

float Camera::Aspect() const {
  const Rect area = Area();
  return area.height > 0 ? area.width / area.height : 1;
}

Affine2 Camera::ToPixels() const {
  const Rect area = Area();
  // An area 1080 pixels high and a size of 5 make 108 pixels per unit. The lower bound keeps a
  // size of 0 from dividing by zero.
  const float scale = area.height / (2 * std::max(orthographicSize, 1e-3f));
  const Affine2 look = Affine2::From({}, transform->Rotation().Inverse(), {scale, scale});
  // The shift brings the camera's own position to the centre of its area.
  return {look.x, look.y, area.Center() - look.Direction(transform->Position().XY())};
}

Vector2 Camera::WorldToScreen(Vector2 point) const { return ToPixels().Point(point); }
Vector2 Camera::ScreenToWorld(Vector2 pixels) const { return ToPixels().Inverse().Point(pixels); }

Vector2 Camera::ScreenToViewport(Vector2 pixels) const {
  const Rect area = Area();
  return {(pixels.x - area.x) / area.width, (pixels.y - area.y) / area.height};
}

void Camera::Draw(DrawList& list) const {
  const Affine2 screen = list.view, world = screen * ToPixels();
  const auto items = DrawOrder::Get().BackToFront();
  // Must follow BackToFront, since it searches the order which that call brings up to date.
  const std::size_t held = DrawOrder::Get().CountBelow(SortingLayer::S_DRAGGABLE);
  list.view = world;
  DrawItems(*this, list, items.first(held));
  // What is drawn here is measured in screen pixels, so the camera's mapping is taken out of the
  // view and put back for the rest.
  if (!target && this == Main()) {
    list.view = screen;
    Drawing::DrawBelowHeldThings(list);
    list.view = world;
  }
  DrawItems(*this, list, items.subspan(held));
}

void Camera::Render() { Drawing::Draw(*this); }
