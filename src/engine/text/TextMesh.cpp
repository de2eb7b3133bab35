/*
 * Lays out a text that stands in the world and draws it through the MeshRenderer of the same
 * object. Lay works in the font's pixels, and Unit turns them into the object's units. Bounds and
 * drawing both go through Lay, so they share one cached layout and the _scale that Draw last
 * chose.
 */
#include "engine/text/TextMesh.h"

#include "engine/objects/SceneObject.h"
#include "engine/text/MeshRenderer.h"

namespace {

constexpr int kOwnFontSize = 13;
constexpr float kUnseenScale = 1;  // pixels for each of the font, before it has been drawn

}  // namespace

void TextMesh::OnCreate() { object->GetOrAdd<MeshRenderer>(); }

// In pixels of the font, with its anchor at 0, 0.
Rect TextMesh::Lay(float pixelsPerUnit) const {
  FontData data;
  data.font = font;
  data.fontSize = fontSize > 0 ? fontSize : kOwnFontSize;
  data.fontStyle = fontStyle;
  data.richText = richText;
  data.lineSpacing = lineSpacing;
  data.alignment = TextAnchor(int(alignment));
  _layout.Update(text, data, {kInfinity, kInfinity}, pixelsPerUnit);
  const Vector2 size = _layout.Size();
  const auto column = float(int(anchor) % 3), row = float(int(anchor) / 3);
  // Upper anchors put the top at 0, lower ones the bottom; for 40 by 20 at the middle, x is -20
  // and y is -10.
  return {-size.x * column / 2, size.y * (row / 2 - 1), size.x, size.y};
}

Rect TextMesh::LocalBounds() const {
  const Rect area = Lay(_scale > 0 ? _scale : kUnseenScale);
  const float unit = Unit();
  return {area.x * unit, area.y * unit, area.width * unit, area.height * unit};
}

Bounds MeshRenderer::WorldBounds() const {
  const auto* shown = Get<TextMesh>();
  return InWorld(shown ? shown->LocalBounds() : Rect());
}

void MeshRenderer::Draw(DrawList& list) const {
  const auto* shown = Get<TextMesh>();
  if (!shown) return;
  const Placement& world = transform->World();
  const float unit = shown->Unit();
  const Affine2 place{world.x.XY() * unit, world.y.XY() * unit, world.origin.XY()};
  // While the camera comes closer or goes away, the letters are only stretched.
  const float seen = (list.view * place).x.Length();
  const bool isResting = seen == std::exchange(shown->_seenScale, seen);
  // Laid anew when the scale is the same as at the last draw, or off by more than double: from 10,
  // a moving 15 is stretched, 21 is not.
  if (isResting || seen > shown->_scale * 2 || seen < shown->_scale / 2) shown->_scale = seen;
  const Rect area = shown->Lay(shown->_scale);
  shown->_layout.Draw(list, place, {area.x, area.y + area.height}, shown->color, FullTint());
}
