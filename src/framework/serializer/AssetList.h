#pragma once

#include <cstdint>
#include <vector>

#include "engine/objects/Ref.h"
#include "framework/serializer/SerializationReader.h"

// An asset of the database's file: a head, which the list repeats, then the data of a picture or sound.
struct AssetMetadata {
  enum Kind : std::uint8_t { kNoData = 0, kTexture = 1, kAudioClip = 2 };
  std::uint8_t kind = kNoData;
  std::int32_t assetHash = 0;
  std::int32_t dataSize = 0;
  std::int64_t streamPosition = 0;  // of the data
  Ref<Object> loaded;               // the object made from it

  std::int64_t End() const { return streamPosition + dataSize; }
  void WriteHead(SerializationWriter& writer) const;
};

// All numbers that a save has given out.
struct AssetList {
  std::int32_t objectCounter = 0;     // the highest one of an object
  std::vector<AssetMetadata> assets;  // entry k belongs to the number -(k + 1)

  std::int64_t End() const;  // of the last asset in the database's file
  void ReadHead(SerializationReader& reader);

  // With a checksum. Reading throws std::out_of_range when it is damaged.
  std::vector<std::uint8_t> Packed() const;
  static AssetList Unpack(std::span<const std::uint8_t> packed);
};
