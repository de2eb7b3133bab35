/*
 * Loads a texture by its key and owns the one on the control. Show cancels the load before it, and
 * Load exchanges the textures only once the new one is there.
 */
#include "market/promotion/catalogue/HostedPicture.h"

#include "engine/controls/AspectRatioControl.h"
#include "framework/files/hosted/FileClientExtensions.h"

Task<bool> HostedPicture::Show(RawImage* image, std::shared_ptr<IFileClient> client, std::string key) {
  _loading.Cancel();
  // A cancelled source stays so, and without a new one this load would be cancelled from the
  // beginning.
  _loading = {};
  _image = image;
  return Load(std::move(client), std::move(key), _loading);
}

Task<bool> HostedPicture::Load(std::shared_ptr<IFileClient> client, std::string key,
                               CancellationToken token) {
  using FileClientExtensions::CreateTextureFromKeyAsync;
  const Ref<Texture2D> texture = co_await CreateTextureFromKeyAsync(*client, key, true, token);
  if (token.IsCancelled()) {  // then `this` may be destroyed
    // No member holds this texture yet, so nobody else would destroy it.
    Destroy(texture);
    throw OperationCancelled();
  }
  if (!texture) co_return false;
  Destroy(std::exchange(_texture, texture));
  if (_image) {
    _image->texture = texture;
    if (auto* shape = _image->Get<AspectRatioControl>()) {
      shape->aspectRatio = float(texture->width) / float(texture->height);
    }
  }
  co_return true;
}

void HostedPicture::Clear() {
  _loading.Cancel();
  // The control lets go of the texture before it is destroyed.
  if (_image) _image->texture = nullptr;
  Destroy(std::exchange(_texture, nullptr));
}
