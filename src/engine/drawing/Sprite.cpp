#include "engine/drawing/Sprite.h"

#include <stdexcept>

#include "engine/drawing/Pictures.h"

Sprite* Sprite::Load(const std::string& file) { return Pictures::Get().Load(file); }

Texture* Texture::Load(const std::string& file) { return Sprite::Load(file)->texture; }

Sprite* Sprite::Create(Texture2D* texture, const Rect& rect, Vector2 pivot, float pixelsPerUnit,
                       const Vector4& border) {
  const bool isInside = rect.x >= 0 && rect.y >= 0 && rect.x + rect.width <= float(texture->width) &&
                        rect.y + rect.height <= float(texture->height);
  if (!isInside || !(pixelsPerUnit > 0)) {
    throw std::invalid_argument("no sprite can be made of this part of " + texture->Description());
  }
  auto* sprite = MakeObject<Sprite>();
  sprite->name = texture->name;
  sprite->texture = texture;
  sprite->rect = rect;
  sprite->pivot = {pivot.x * rect.width, pivot.y * rect.height};
  sprite->pixelsPerUnit = pixelsPerUnit;
  sprite->border = border;
  return sprite;
}

Sprite* Sprite::Create(Texture2D* texture) {
  return Create(texture, {0, 0, float(texture->width), float(texture->height)});
}

void Sprite::ReadSoon() const {
  if (texture) Pictures::Get().ReadSoon(*texture);
}

void Sprite::ReadLater() const {
  if (texture) Pictures::Get().ReadLater(*texture);
}

bool Sprite::IsComing() const { return texture && Pictures::Get().IsComing(*texture); }

TextureArea Sprite::Area() const {
  const TextureArea& all = texture->Area();
  const Vector2 pixel{all.part.width / float(texture->width), all.part.height / float(texture->height)};
  return {all.texture,
          {all.part.x + rect.x * pixel.x, all.part.y + all.part.height - (rect.y + rect.height) * pixel.y,
           rect.width * pixel.x, rect.height * pixel.y}};
}
