#pragma once

#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/reflection/Markers.h"

// What the games of the family tell of each other, as it lies on the net: one document that lists groups of
// games, and one for each game. Once read, nobody changes them.

namespace CrossPromo {

// An option, found by its key.
struct StringDynamicProperty {
  std::string Key;
  std::string Value;
};
struct BooleanDynamicProperty {
  std::string Key;
  bool Value = false;
};
struct TextureAssetDynamicProperty {
  std::string Key;
  std::string Value;  // the key of a hosted picture
};

struct HaveDynamicProperties {
  std::vector<BooleanDynamicProperty> BooleanOptions;
  std::vector<TextureAssetDynamicProperty> AssetOptions;
  std::vector<StringDynamicProperty> StringOptions;

  // The first option of that kind with exactly this key, or nullptr:
  // game.TryGetProperty<StringDynamicProperty>("id")
  template <class T>
  const T* TryGetProperty(std::string_view key) const {
    for (const T& option : Options<T>()) {
      if (option.Key == key) return &option;
    }
    return nullptr;
  }

 private:
  template <class T>
  const std::vector<T>& Options() const {
    if constexpr (std::is_same_v<T, BooleanDynamicProperty>) {
      return BooleanOptions;
    } else if constexpr (std::is_same_v<T, TextureAssetDynamicProperty>) {
      return AssetOptions;
    } else {
      return StringOptions;
    }
  }
};

// A game within a group.
struct GameInfoReference : HaveDynamicProperties {
  std::string GameInfoKey;  // of the game's own document
};

struct GamesGroup : HaveDynamicProperties {
  std::string GroupKey;
  std::vector<GameInfoReference> Items;
};

struct STORED CrossPromoConfiguration : HaveDynamicProperties {
  std::string PublicName;  // for messages
  std::vector<GamesGroup> Groups;
};

}  // namespace CrossPromo

struct STORED GameInfo : CrossPromo::HaveDynamicProperties {
  std::string BundleIdentifier;  // by which the machine knows the app
  std::string PublicName;
};
