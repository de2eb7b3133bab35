#pragma once

#include <concepts>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/reflection/Markers.h"

// What the family's games tell of each other, as it lies on the net: one document that lists groups of games,
// and one for each game. Once read, nobody changes them.

// An option, found by its key.
struct DynamicProperty {
  std::string Key;
};
struct StringDynamicProperty : DynamicProperty {
  std::string Value;
};
struct BooleanDynamicProperty : DynamicProperty {
  bool Value = false;
};
struct TextureAssetDynamicProperty : DynamicProperty {
  std::string Value;  // the key of a hosted picture
};

// An option with several values. Each device always sees the same one, the heavier ones on more devices.
struct ABPropertyBase : DynamicProperty {
  std::optional<double> Offset;  // 0 to 1: devices that share one option need not share the next
};
struct ABStringDynamicProperty : ABPropertyBase {
  struct Entry {
    int Weight = 0;
    std::string Value;
  };
  std::vector<Entry> Values;
};
struct ABBooleanDynamicProperty : ABPropertyBase {
  struct Entry {
    int Weight = 0;
    bool Value = false;
  };
  std::vector<Entry> Values;
};
struct ABTextureAssetDynamicProperty : ABPropertyBase {
  struct Entry {
    int Weight = 0;
    std::string Value;
  };
  std::vector<Entry> Values;

  // Of the device with this number, from 0 to 1. nullptr when there are no values.
  const Entry* GetEntry(double percent) const;
};

struct HaveDynamicProperties {
  std::vector<BooleanDynamicProperty> BooleanOptions;
  std::vector<TextureAssetDynamicProperty> AssetOptions;
  std::vector<StringDynamicProperty> StringOptions;
  std::vector<ABBooleanDynamicProperty> ABBooleanOptions = {};
  std::vector<ABTextureAssetDynamicProperty> ABAssetOptions = {};
  std::vector<ABStringDynamicProperty> ABStringOptions = {};

  // The first option of that kind with exactly this key, or nullptr:
  // game.TryGetProperty<StringDynamicProperty>("id")
  template <class T>
  const T* TryGetProperty(std::string_view key) const {
    for (const T& option : Options<T>()) {
      if (option.Key == key) return &option;
    }
    return nullptr;
  }
  bool IsOn(std::string_view key, bool otherwise = false) const {
    const auto* option = TryGetProperty<BooleanDynamicProperty>(key);
    return option ? option->Value : otherwise;
  }

  // All of them. Where two kinds share a key, the first one here counts.
  std::vector<const DynamicProperty*> GetOptions() const {
    std::vector<const DynamicProperty*> all;
    const auto add = [&](const auto& options) {
      for (const DynamicProperty& option : options) all.push_back(&option);
    };
    add(StringOptions), add(BooleanOptions), add(AssetOptions);
    add(ABStringOptions), add(ABBooleanOptions), add(ABAssetOptions);
    return all;
  }

 private:
  template <class T>
  const std::vector<T>& Options() const {
    if constexpr (std::same_as<T, BooleanDynamicProperty>) return BooleanOptions;
    if constexpr (std::same_as<T, TextureAssetDynamicProperty>) return AssetOptions;
    if constexpr (std::same_as<T, StringDynamicProperty>) return StringOptions;
    if constexpr (std::same_as<T, ABBooleanDynamicProperty>) return ABBooleanOptions;
    if constexpr (std::same_as<T, ABTextureAssetDynamicProperty>) return ABAssetOptions;
    if constexpr (std::same_as<T, ABStringDynamicProperty>) return ABStringOptions;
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

struct STORED GameInfo : HaveDynamicProperties {
  std::string BundleIdentifier;  // by which the machine knows the app
  std::string PublicName;
};
