#include "framework/serializer/AtlassBuilder.h"

#include <algorithm>
#include <stdexcept>

#include "engine/time/PerGame.h"

namespace {

constexpr int kPadding = 2;  // transparent pixels on each side, so that no neighbour shines through

PerGame<AtlassBuilder*> current;

}  // namespace

RuntimeAtlass::RuntimeAtlass(int width, int height)
    : _texture(Texture2D::Create(width, height)), _pixels(width, height), _packer(width, height) {
  _texture->name = "RuntimeGeneratedAtlass";
  _texture->anisotropicLevel = 0;
}

Sprite* RuntimeAtlass::TryAddToAtlass(Texture2D& texture, const Rect& part, Vector2 pivot,
                                      float pixelsPerUnit, const Vector4& border) {
  const int width = int(part.width), height = int(part.height);
  const auto cell = _packer.Insert(width + 2 * kPadding, height + 2 * kPadding);
  if (cell.height == 0) return nullptr;
  const int left = cell.x + kPadding, bottom = cell.y + kPadding;
  const Bitmap& pixels = texture.Pixels();
  for (int y = 0; y < height; ++y) {
    const Color32* row = pixels.Row(int(part.y) + y) + int(part.x);
    std::copy_n(row, width, _pixels.Row(bottom + y) + left);
  }
  _usedWidth = std::max(_usedWidth, cell.x + cell.width);
  _usedHeight = std::max(_usedHeight, cell.y + cell.height);
  return Sprite::Create(_texture, Rect(left, bottom, width, height), pivot, pixelsPerUnit, border);
}

// A single toy from another game must not cost a whole atlas: what is free at its edges is cut off.
void RuntimeAtlass::Apply() {
  Bitmap used(_usedWidth, _usedHeight);
  for (int y = 0; y < _usedHeight; ++y) std::copy_n(_pixels.Row(y), _usedWidth, used.Row(y));
  _texture->width = _usedWidth;
  _texture->height = _usedHeight;
  _texture->SetPixels(std::move(used));
}

AtlassBuilder::AtlassBuilder(int width, int height)
    : _width(width), _height(height), _outer(std::exchange(*current, this)) {}

AtlassBuilder::~AtlassBuilder() {
  *current = _outer;
  Complete();
}

AtlassBuilder* AtlassBuilder::Current() { return *current; }

Sprite* AtlassBuilder::CreateSprite(Texture2D& texture, const Rect& part, Vector2 pivot, float pixelsPerUnit,
                                    const Vector4& border) {
  const bool isInside = part.x >= 0 && part.y >= 0 && part.width >= 1 && part.height >= 1 &&
                        part.x + part.width <= float(texture.width) &&
                        part.y + part.height <= float(texture.height);
  if (!isInside)
    throw std::invalid_argument("no sprite can be made of this part of " + texture.Description());
  if (part.width + 2 * kPadding > float(_width) || part.height + 2 * kPadding > float(_height))
    return nullptr;
  for (const auto& atlas : _atlasses) {
    if (Sprite* sprite = atlas->TryAddToAtlass(texture, part, pivot, pixelsPerUnit, border)) return sprite;
  }
  return _atlasses.emplace_back(std::make_unique<RuntimeAtlass>(_width, _height))
      ->TryAddToAtlass(texture, part, pivot, pixelsPerUnit, border);
}

void AtlassBuilder::Complete() {
  for (const auto& atlas : std::exchange(_atlasses, {})) atlas->Apply();
}
