#include "town/components/KeptPicture.h"

#include "engine/drawing/PictureFile.h"
#include "engine/objects/SceneObject.h"
#include "framework/interaction/Draggable.h"
#include "framework/rooms/BeforeSave.h"

KeptPicture* KeptPicture::On(SpriteRenderer* renderer) {
  if (auto* known = renderer->Get<KeptPicture>()) return known;
  auto* picture = renderer->object->Add<KeptPicture>();
  picture->blank = renderer->sprite;
  return picture;
}

// The room hears of one that is damaged, and a copy of it is kept. Here it is blank from now on.
void KeptPicture::OnAfterDeserialize() {
  if (png.empty()) return;
  try {
    _read = PictureFile(std::string(png.begin(), png.end())).Read();
  } catch (const std::exception&) {
    Forget();
    throw;
  }
}

// From a save, or a copy: that still shows the sprite of the original, which may go any moment.
void KeptPicture::OnCreate() {
  if (png.empty()) return;
  SetSprite(blank);
  const bool isRead = !_read.pixels.empty();
  ShowTexture(isRead ? Texture2D::Create(std::exchange(_read, {}))
                     : Texture2D::Create(std::as_bytes(std::span(png))));
}

void KeptPicture::OnStart() {
  BeforeSave({this, &KeptPicture::Hide}, {this, &KeptPicture::ShowAgain});
  // What was thrown away comes back as new.
  if (auto* item = object->GetAbove<Draggable>()) item->onBeforeRespawned += {this, &KeptPicture::Forget};
}

void KeptPicture::Show(Bitmap pixels) {
  png.clear();
  Texture2D* texture = _sprite ? _sprite->texture.Get() : nullptr;
  const bool fits = texture && texture->width == pixels.width && texture->height == pixels.height;
  if (!fits) texture = Texture2D::Create(pixels.width, pixels.height);
  texture->SetPixels(std::move(pixels));
  if (!fits) ShowTexture(texture);
}

Bitmap KeptPicture::Pixels() const { return _sprite ? _sprite->texture->Pixels() : Bitmap(); }

void KeptPicture::ShowTexture(Texture2D* texture) {
  Discard();
  texture->name = pictureName;
  const Rect all{0, 0, float(texture->width), float(texture->height)};
  _sprite = Sprite::Create(texture, all, pivot, pixelsPerUnit);
  ShowAgain();
}

void KeptPicture::Forget() {
  pictureName.clear();
  png.clear();
  Discard();
  SetSprite(blank);
}

void KeptPicture::Discard() {
  if (!_sprite) return;
  Destroy(_sprite->texture);
  Destroy(std::exchange(_sprite, nullptr));
}

void KeptPicture::Keep() {
  if (!_sprite || !png.empty()) return;
  const std::string bytes = PictureFile::Png(_sprite->texture->Pixels());
  png.assign(bytes.begin(), bytes.end());
}

// It is no picture of the game's, and older games know only those.
void KeptPicture::Hide() { SetSprite(blank); }

void KeptPicture::ShowAgain() {
  if (_sprite) SetSprite(_sprite);
}

void KeptPicture::SetSprite(Sprite* sprite) {
  if (auto* renderer = Get<SpriteRenderer>()) renderer->sprite = sprite;
}
