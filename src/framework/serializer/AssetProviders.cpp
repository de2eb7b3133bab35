#include "framework/serializer/AssetProviders.h"

#include <algorithm>
#include <memory>

#include "engine/audio/AudioClip.h"
#include "engine/drawing/Sprite.h"
#include "engine/objects/World.h"
#include "engine/scenes/Resources.h"
#include "framework/serializer/AtlassBuilder.h"
#include "framework/serializer/RuntimeAssetDatabase.h"
#include "framework/serializer/SerializationTree.h"

namespace {

constexpr int kLargestInAtlas = 512;  // pixels of the texture it comes from

struct Destroyer {
  void operator()(Object* object) const { DestroyNow(object); }
};

Object* FindAsset(RuntimeAssetDatabase& database, std::int32_t identifier) {
  Object* shipped = database.GetLocalAsset(identifier);
  return shipped ? shipped : database.GetCachedDiskAsset(identifier);
}

// A sprite that comes with the game brings its texture along.
std::int32_t IdentifierOfTexture(const Sprite& sprite, RuntimeAssetDatabase& database) {
  Texture2D* texture = sprite.texture;
  std::int32_t identifier = 0;
  if (!texture || database.TryGetIdentifier(texture->InstanceId(), identifier)) return identifier;
  const std::int32_t number = Resources::NumberOf(&sprite, ClassOf<Texture2D>::info);
  return number && database.IsLocked() ? database.AddLocalAsset(texture, number) : 0;
}

class SpriteProvider final : public InstanceProvider {
 public:
  int Order() const override { return 10; }
  bool CanProvide(const ClassInfo& type) const override { return &type == &ClassOf<Sprite>::info; }

  bool SetupInstance(Object* object, std::int32_t identifier, SerializationTree& tree, bool) const override {
    const auto& sprite = *static_cast<Sprite*>(object);
    RuntimeAssetDatabase& database = tree.GetAssetDatabase();
    const auto* original = database.atlasSprites.Find(identifier);
    const std::int32_t texture =
        original ? original->textureIdentifier : IdentifierOfTexture(sprite, database);
    tree.writer.Write(texture);
    if (texture == 0) return false;
    const bool isBig = !original && std::max(sprite.texture->width, sprite.texture->height) > kLargestInAtlas;
    tree.writer.WriteString(sprite.name);
    tree.writer.Write(isBig);
    tree.writer.Write(sprite.pixelsPerUnit);
    tree.writer.Write(sprite.border);
    tree.writer.Write(original ? original->rect : sprite.rect);
    tree.writer.Write(sprite.pivot.x / sprite.rect.width);
    tree.writer.Write(sprite.pivot.y / sprite.rect.height);
    return false;
  }

  Instance GetInstance(DeserializationTree& tree, const ClassInfo&, std::int32_t identifier,
                       DeserializeLoadFlags) const override {
    RuntimeAssetDatabase& database = tree.AssetDatabase();
    if (Object* shipped = database.GetLocalAsset(identifier)) return {shipped, false};
    if (Object* known = database.GetCachedAsset(identifier)) return {known, false};
    const auto textureIdentifier = tree.reader.Read<std::int32_t>();
    if (textureIdentifier == 0) return {};
    std::string name = tree.reader.ReadStringField().value_or("");
    const bool isBig = tree.reader.Read<bool>();
    const auto pixelsPerUnit = tree.reader.Read<float>();
    const auto border = tree.reader.Read<Vector4>();
    const auto rect = tree.reader.Read<Rect>();
    const auto pivot = tree.reader.Read<Vector2>();

    Sprite* sprite = nullptr;
    AtlassBuilder* atlases = isBig ? nullptr : AtlassBuilder::Current();
    if (atlases && !database.GetLocalAsset(textureIdentifier)) {
      const std::unique_ptr<Texture2D, Destroyer> texture(
          As<Texture2D>(database.ReadDiskAsset(textureIdentifier)));
      if (texture) sprite = atlases->CreateSprite(*texture, rect, pivot, pixelsPerUnit, border);
      if (sprite) database.atlasSprites.Set(identifier, {sprite, textureIdentifier, rect});
    }
    if (!sprite) {
      auto* texture = As<Texture2D>(FindAsset(database, textureIdentifier));
      if (!texture) return {};
      sprite = Sprite::Create(texture, rect, pivot, pixelsPerUnit, border);
    }
    sprite->name = std::move(name);
    database.SetCachedAsset(identifier, sprite);
    return {sprite, false};
  }
};

class AudioClipProvider final : public InstanceProvider {
 public:
  int Order() const override { return 10; }
  bool CanProvide(const ClassInfo& type) const override { return &type == &ClassOf<AudioClip>::info; }

  bool SetupInstance(Object*, std::int32_t, SerializationTree& tree, bool) const override {
    tree.writer.Write(true);  // it has a number
    return false;
  }

  Instance GetInstance(DeserializationTree& tree, const ClassInfo&, std::int32_t identifier,
                       DeserializeLoadFlags) const override {
    if (!tree.reader.Read<bool>()) return {};
    return {FindAsset(tree.AssetDatabase(), identifier), false};
  }
};

class Texture2DProvider final : public InstanceProvider {
 public:
  int Order() const override { return 10; }
  bool CanProvide(const ClassInfo& type) const override { return &type == &ClassOf<Texture2D>::info; }
  bool SetupInstance(Object*, std::int32_t, SerializationTree&, bool) const override { return false; }
  Instance GetInstance(DeserializationTree& tree, const ClassInfo&, std::int32_t identifier,
                       DeserializeLoadFlags) const override {
    return {FindAsset(tree.AssetDatabase(), identifier), false};
  }
};

}  // namespace

std::vector<std::unique_ptr<InstanceProvider>> MakeAssetProviders() {
  std::vector<std::unique_ptr<InstanceProvider>> providers;
  providers.push_back(std::make_unique<SpriteProvider>());
  providers.push_back(std::make_unique<AudioClipProvider>());
  providers.push_back(std::make_unique<Texture2DProvider>());
  return providers;
}
