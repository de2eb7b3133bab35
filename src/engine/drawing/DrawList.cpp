#include "engine/drawing/DrawList.h"

#include <algorithm>
#include <cmath>

void DrawList::Clear() {
  _corners.clear();
  _batches.clear();
  SetMask(Keep::All);
}

void DrawList::Add(const Sprite& sprite, const Affine2& place, Color32 color, const Rect& area,
                   SpriteDrawMode mode) {
  Texture2D* texture = sprite.texture;
  if (!texture) return;
  const Affine2 onScreen = view * place;
  const Vector2 corner = onScreen.Point(area.Min());
  const Vector2 right = onScreen.x * area.width, up = onScreen.y * area.height;
  const Vector2 low{corner.x + std::min(right.x, 0.0f) + std::min(up.x, 0.0f),
                    corner.y + std::min(right.y, 0.0f) + std::min(up.y, 0.0f)};
  if (!visible.Overlaps(
          {low.x, low.y, std::abs(right.x) + std::abs(up.x), std::abs(right.y) + std::abs(up.y)})) {
    return;
  }

  const TextureArea& lies = texture->Area();
  const Vector2 pixel{lies.part.width / float(texture->width), -lies.part.height / float(texture->height)};
  const Vector2 uv{lies.part.x + sprite.rect.x * pixel.x,
                   lies.part.y + lies.part.height + sprite.rect.y * pixel.y};
  const Vector2 uvSize{sprite.rect.width * pixel.x, sprite.rect.height * pixel.y};
  if (_batches.empty() || _batches.back().texture != lies.texture) {
    _batches.push_back({lies.texture, _corners.size()});
  }
  const auto add = [&](const Stretch& column, const Stretch& row) {
    const auto vertex = [&](float x, float y, float u, float v) {
      return Vertex{corner + right * x + up * y, color, {uv.x + uvSize.x * u, uv.y + uvSize.y * v}};
    };
    const std::array<Vertex, 4> quad{vertex(column.from, row.from, column.pictureFrom, row.pictureFrom),
                                     vertex(column.to, row.from, column.pictureTo, row.pictureFrom),
                                     vertex(column.to, row.to, column.pictureTo, row.pictureTo),
                                     vertex(column.from, row.to, column.pictureFrom, row.pictureTo)};
    if (_keep != Keep::All) return AddMasked(quad);
    _corners.insert(_corners.end(), quad.begin(), quad.end());
  };
  if (mode == SpriteDrawMode::Simple) return add({}, {});

  const Vector2 own = sprite.rect.Size() / sprite.pixelsPerUnit;
  const float unit = 1 / sprite.pixelsPerUnit;
  Divide(area.width, own.x, sprite.border.x * unit, sprite.border.z * unit, mode, _columns);
  Divide(area.height, own.y, sprite.border.y * unit, sprite.border.w * unit, mode, _rows);
  for (const Stretch& row : _rows) {
    for (const Stretch& column : _columns) add(column, row);
  }
}

// The border keeps its size unless there is no room for it.
void DrawList::Divide(float length, float ownLength, float lowBorder, float highBorder, SpriteDrawMode mode,
                      std::vector<Stretch>& parts) {
  constexpr float kMostTiles = 256;
  parts.clear();
  if (!(length > 0) || !(ownLength > 0)) return;
  const float borders = lowBorder + highBorder;
  const float fits = borders > length ? length / borders : 1;
  const float start = lowBorder * fits, end = length - highBorder * fits;
  const float ownStart = lowBorder / ownLength, ownEnd = 1 - highBorder / ownLength;
  if (start > 0) parts.push_back({0, start / length, 0, ownStart});
  const float tile =
      mode == SpriteDrawMode::Tiled ? std::max(ownLength - borders, (end - start) / kMostTiles) : end - start;
  for (float from = start; from < end && tile > 0; from += tile) {
    const float to = std::min(from + tile, end);
    parts.push_back(
        {from / length, to / length, ownStart, ownStart + (ownEnd - ownStart) * (to - from) / tile});
  }
  if (end < length) parts.push_back({end / length, 1, ownEnd, 1});
}

void DrawList::SetMask(Keep keep, std::span<const MaskPiece> pieces) {
  _keep = keep;
  _mask.assign(pieces.begin(), pieces.end());
}

// Cuts each piece out of what is left of the picture.
void DrawList::AddMasked(const std::array<Vertex, 4>& quad) {
  const auto keep = [this](const std::vector<Triangle>& triangles) {
    for (const auto& [a, b, c] : triangles) _corners.insert(_corners.end(), {a, b, c, c});
  };
  _rest = {{quad[0], quad[1], quad[2]}, {quad[0], quad[2], quad[3]}};
  for (const MaskPiece& piece : _mask) {
    _outside.clear();
    _inside.swap(_rest);
    for (std::size_t i = 0; i < piece.size() && !_inside.empty(); ++i) {
      _stillInside.clear();
      for (const Triangle& triangle : _inside) {
        Split(triangle, piece[i], piece[(i + 1) % piece.size()], _stillInside, _outside);
      }
      _inside.swap(_stillInside);
    }
    if (_keep == Keep::Inside) keep(_inside);
    _rest.swap(_outside);
  }
  if (_keep == Keep::Outside) keep(_rest);
}

// By a line; the left side is the inner one of a piece that runs counter-clockwise.
void DrawList::Split(const Triangle& triangle, Vector2 from, Vector2 to, std::vector<Triangle>& left,
                     std::vector<Triangle>& right) {
  constexpr float kOnTheLine = 1e-3f;  // pixels
  const Vector2 line = (to - from).Normalized();
  std::array<float, 3> side;
  for (int i = 0; i < 3; ++i) side[i] = Cross(line, triangle[i].position - from);
  const auto [least, most] = std::ranges::minmax(side);
  if (least >= -kOnTheLine) return left.push_back(triangle);
  if (most <= kOnTheLine) return right.push_back(triangle);

  // One corner is alone on its side.
  int alone = 0;
  while ((side[alone] > 0) == (side[(alone + 1) % 3] > 0) || (side[alone] > 0) == (side[(alone + 2) % 3] > 0))
    ++alone;
  const int next = (alone + 1) % 3, last = (alone + 2) % 3;
  const Vertex& tip = triangle[alone];
  const Vertex onNext = Lerp(tip, triangle[next], side[alone] / (side[alone] - side[next]));
  const Vertex onLast = Lerp(tip, triangle[last], side[alone] / (side[alone] - side[last]));
  auto& tipSide = side[alone] > 0 ? left : right;
  auto& otherSide = side[alone] > 0 ? right : left;
  tipSide.push_back({tip, onNext, onLast});
  otherSide.push_back({onNext, triangle[next], triangle[last]});
  otherSide.push_back({onNext, triangle[last], onLast});
}

void DrawList::Draw(GraphicsDevice& device) const {
  for (std::size_t i = 0; i < _batches.size(); ++i) {
    const std::size_t first = _batches[i].firstCorner;
    const std::size_t end = i + 1 < _batches.size() ? _batches[i + 1].firstCorner : _corners.size();
    if (end > first) device.Draw(_batches[i].texture, std::span(_corners).subspan(first, end - first));
  }
}
