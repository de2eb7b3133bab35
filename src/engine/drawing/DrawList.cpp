/*
 * Gathers textured quads in pixels and hands them to the device, joining neighbours with the same
 * texture into one batch. What is added goes through the view, is dropped if it misses the visible
 * area, and is split into border and middle parts where its mode asks for it. With a mask set,
 * quads are cut into polygons before they are stored, so a later change of mask or view leaves
 * them as they are. Drawing then walks the batches in the order in which they were begun.
 */
#include "engine/drawing/DrawList.h"

#include <algorithm>
#include <cmath>

#include "engine/drawing/Pictures.h"

void DrawList::Clear() {
  _corners.clear();
  _batches.clear();
  SetMask(Keep::All);
}

void DrawList::Add(const DeviceTexture* texture, const std::array<Vertex, 4>& corners) {
  if (isCovered) return;
  std::array<Vertex, 4> quad = corners;
  Vector2 low{kInfinity, kInfinity}, high{-kInfinity, -kInfinity};
  for (Vertex& corner : quad) {
    corner.position = view.Point(corner.position);
    low = {std::min(low.x, corner.position.x), std::min(low.y, corner.position.y)};
    high = {std::max(high.x, corner.position.x), std::max(high.y, corner.position.y)};
  }
  if (!visible.Overlaps(Rect::FromMinMax(low, high))) return;
  Begin(texture);
  AddQuad(quad);
}

void DrawList::Begin(const DeviceTexture* texture) {
  // A batch stores just its first corner and ends where the next one begins, so it has to be begun
  // before its corners are added.
  if (_batches.empty() || _batches.back().texture != texture) _batches.push_back({texture, _corners.size()});
}

void DrawList::AddQuad(const std::array<Vertex, 4>& quad) {
  if (_keep != Keep::All) return AddMasked(quad);
  _corners.insert(_corners.end(), quad.begin(), quad.end());
}

void DrawList::Add(const Sprite& sprite, const Affine2& place, Color32 color, const Rect& area,
                   SpriteDrawMode mode, bool hasMiddle) {
  if (!sprite.texture || color.a == 0) return;
  const Affine2 onScreen = view * place;
  const Vector2 corner = onScreen.Point(area.Min());
  const Vector2 right = onScreen.x * area.width, up = onScreen.y * area.height;
  // The box also holds for turned and mirrored sprites. From corner (100, 200) with right (50, 0)
  // and up (0, -80), low is (100, 120) and the size 50 by 80.
  const Vector2 low{corner.x + std::min(right.x, 0.0f) + std::min(up.x, 0.0f),
                    corner.y + std::min(right.y, 0.0f) + std::min(up.y, 0.0f)};
  const Rect box{low.x, low.y, std::abs(right.x) + std::abs(up.x), std::abs(right.y) + std::abs(up.y)};
  if (isCovered || !visible.Overlaps(box)) {
    // What is covered or just out of view is not drawn, but its picture is asked for ahead of time
    // if it is near enough.
    if (Pictures::Around(visible).Overlaps(box)) sprite.ReadSoon();
    return;
  }

  const auto [texture, part] = sprite.Area();
  // The picture's v runs against the sprite's height: the bottom edge takes part.y + part.height,
  // the top edge part.y.
  const Vector2 uv{part.x, part.y + part.height}, uvSize{part.width, -part.height};
  Begin(texture);
  const auto add = [&](const Stretch& column, const Stretch& row) {
    const auto vertex = [&](float x, float y, float u, float v) {
      return Vertex{corner + right * x + up * y, color, {uv.x + uvSize.x * u, uv.y + uvSize.y * v}};
    };
    AddQuad({vertex(column.from, row.from, column.pictureFrom, row.pictureFrom),
             vertex(column.to, row.from, column.pictureTo, row.pictureFrom),
             vertex(column.to, row.to, column.pictureTo, row.pictureTo),
             vertex(column.from, row.to, column.pictureFrom, row.pictureTo)});
  };
  // A default Stretch covers 0 to 1 both ways, which makes one quad of the whole picture.
  if (mode == SpriteDrawMode::Simple) return add({}, {});

  const Vector2 own = sprite.rect.Size() / sprite.pixelsPerUnit;
  const float unit = 1 / sprite.pixelsPerUnit;
  Divide(area.width, own.x, sprite.border.x * unit, sprite.border.z * unit, mode, _columns);
  Divide(area.height, own.y, sprite.border.y * unit, sprite.border.w * unit, mode, _rows);
  for (const Stretch& row : _rows) {
    for (const Stretch& column : _columns) {
      if (hasMiddle || !row.isMiddle || !column.isMiddle) add(column, row);
    }
  }
}

// The border keeps its size unless there is no room for it.
void DrawList::Divide(float length, float ownLength, float lowBorder, float highBorder, SpriteDrawMode mode,
                      std::vector<Stretch>& parts) {
  constexpr float kMostTiles = 256;
  parts.clear();
  if (!(length > 0) || !(ownLength > 0)) return;
  const float borders = lowBorder + highBorder;
  // Borders of 2 and 2 on a length of 3 shrink by 0.75 to 1.5 each. Then start and end meet, and
  // no middle is left.
  const float fits = borders > length ? length / borders : 1;
  const float start = lowBorder * fits, end = length - highBorder * fits;
  const float ownStart = lowBorder / ownLength, ownEnd = 1 - highBorder / ownLength;
  if (start > 0) parts.push_back({0, start / length, 0, ownStart});
  // The lower bound on a tile's size keeps tiny tiles on a long sprite from making endless quads.
  // When sliced, the one tile is the whole middle.
  const float tile =
      mode == SpriteDrawMode::Tiled ? std::max(ownLength - borders, (end - start) / kMostTiles) : end - start;
  for (float from = start; from < end && tile > 0; from += tile) {
    const float to = std::min(from + tile, end);
    // The last tile is cut, not squeezed. Length 9, own length 4 and borders of 1 give tiles of 2
    // from 1 to 8; the last has room for 1, so it shows the picture from 0.25 to 0.5 instead of
    // 0.75.
    parts.push_back(
        {from / length, to / length, ownStart, ownStart + (ownEnd - ownStart) * (to - from) / tile, true});
  }
  if (end < length) parts.push_back({end / length, 1, ownEnd, 1});
}

std::vector<MaskPiece>& DrawList::SetMask(Keep keep) {
  // Callers fill the returned list in place, and it serves all quads until the next call empties
  // it.
  _keep = keep;
  _mask.clear();
  return _mask;
}

// Cuts each piece out of what is left of the picture.
void DrawList::AddMasked(const std::array<Vertex, 4>& quad) {
  _rest.resize(1);
  _rest.front().count = 0;
  for (const Vertex& corner : quad) _rest.front().Add(corner);
  // After each piece, _rest holds what lies outside of all pieces so far. Overlapping pieces
  // therefore never draw the same part twice. Without any pieces, Inside draws nothing and Outside
  // the whole quad.
  for (const MaskPiece& piece : _mask) {
    _outside.clear();
    for (const Polygon& polygon : _rest) {
      Polygon inside = polygon;
      for (const int edge : {0, 2, 1, 3}) {  // opposite ones first leave fewer pieces
        Polygon left, right;
        Split(inside, piece[edge], piece[(edge + 1) % 4], left, right);
        // What falls to the right of an edge is outside of this piece for good; what is still left
        // after four edges is inside.
        if (right.count > 2) _outside.push_back(right);
        inside = left;
        if (inside.count < 3) break;
      }
      if (_keep == Keep::Inside) AddPolygon(inside);
    }
    _rest.swap(_outside);
  }
  if (_keep == Keep::Inside) return;
  for (const Polygon& polygon : _rest) AddPolygon(polygon);
}

void DrawList::AddPolygon(const Polygon& polygon) {
  const auto& corners = polygon.corners;
  // A fan around corner 0, two triangles to a quad. Five corners give 0, 1, 2, 3 and 0, 3, 4, 4:
  // the repeated corner makes the spare triangle empty. Fewer than three corners add nothing.
  for (std::size_t i = 1; i + 1 < polygon.count; i += 2) {
    const std::size_t last = std::min(i + 2, polygon.count - 1);
    _corners.insert(_corners.end(), {corners[0], corners[i], corners[i + 1], corners[last]});
  }
}

// By a line; the left side is the inner one of a piece that runs counter-clockwise.
void DrawList::Split(const Polygon& polygon, Vector2 from, Vector2 to, Polygon& left, Polygon& right) {
  constexpr float kOnTheLine = 1e-3f;  // pixels
  const Vector2 line = (to - from).Normalized();
  const auto sideOf = [&](const Vertex& corner) { return Cross(line, corner.position - from); };
  for (std::size_t i = 0; i < polygon.count; ++i) {
    const Vertex& corner = polygon.corners[i];
    const Vertex& next = polygon.corners[(i + 1) % polygon.count];
    const float side = sideOf(corner), nextSide = sideOf(next);
    // A corner on the line belongs to both sides, so edges that merely touch it need no crossing
    // and leave no slivers.
    if (side >= -kOnTheLine) left.Add(corner);
    if (side <= kOnTheLine) right.Add(corner);
    if (std::min(side, nextSide) >= -kOnTheLine || std::max(side, nextSide) <= kOnTheLine) continue;
    // With sides 3 and -1 the crossing lies 0.75 of the way to the next corner. The two differ by
    // more than twice the tolerance here, so the division is sound.
    const Vertex crossing = Lerp(corner, next, side / (side - nextSide));
    left.Add(crossing);
    right.Add(crossing);
  }
}

void DrawList::Draw(GraphicsDevice& device) const {
  for (std::size_t i = 0; i < _batches.size(); ++i) {
    const std::size_t first = _batches[i].firstCorner;
    const std::size_t end = i + 1 < _batches.size() ? _batches[i + 1].firstCorner : _corners.size();
    // A batch can be empty when the mask has cut away all that was added to it.
    if (end > first) device.Draw(_batches[i].texture, std::span(_corners).subspan(first, end - first));
  }
}
