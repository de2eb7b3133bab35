/*
 * Turns a game id into an icon sprite, by way of the game's "game_icon" property and a fetched
 * texture. LoadIconAsync does the lookups and hands Fetch its own copies of the key, name and
 * token; Fetch waits for the texture and builds the sprite.
 */
#include "town/phone/AppIconLoader.h"

#include "engine/objects/World.h"
#include "framework/files/hosted/FileClientExtensions.h"
#include "framework/services/GamesData.h"
#include "framework/utility/Debug.h"

namespace {

Task<Ref<Sprite>> NoIcon() { co_return nullptr; }

// A static function: whoever asked may be gone when the picture arrives.
Task<Ref<Sprite>> Fetch(std::shared_ptr<IFileClient> client, std::string key, std::string name,
                        std::optional<IconProperty> property, CancellationToken token) {
  try {
    const Ref<Texture2D> texture =
        co_await FileClientExtensions::CreateTextureFromKeyAsync(*client, key, true, token);
    if (!texture) co_return nullptr;
    // The texture can arrive although the request was cancelled. No sprite will use it then, so it
    // is destroyed here.
    if (token.IsCancelled()) {
      Destroy(texture);
      co_return nullptr;
    }
    // At one pixel per unit, a texture of 128 by 128 becomes a sprite 128 units wide.
    const IconProperty all{float(texture->width), float(texture->height), {}, 1};
    const IconProperty& icon = property ? *property : all;
    Sprite* sprite =
        Sprite::Create(texture, {0, 0, icon.Width, icon.Height}, icon.Anchor, icon.PixelsPerUnit);
    sprite->name = name;
    co_return sprite;
  } catch (const std::exception&) {
    co_return nullptr;  // the child sees the game's plain picture
  }
}

}  // namespace

Task<Ref<Sprite>> AppIconLoader::LoadIconAsync(int gameId, std::optional<IconProperty> iconProperty) {
  const GamesData* games = GamesData::Start();
  const GameInfo* game = games->FindAppById(gameId);
  if (!game) return NoIcon();
  // This has to come before _request is replaced, because the new source cannot cancel the old
  // token.
  Cancel();
  _request = {};
  const auto* picture = game->TryGetProperty<TextureAssetDynamicProperty>("game_icon");
  if (!picture) {
    Debug::LogWarningFormat("{0} Could not find `game_icon` property!", "AppIconLoader");
    return NoIcon();
  }
  if (!games->FileClient()) return NoIcon();
  return Fetch(games->FileClient(), picture->Value, std::to_string(gameId), iconProperty, _request);
}
