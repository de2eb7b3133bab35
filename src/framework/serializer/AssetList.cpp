#include "framework/serializer/AssetList.h"

#include <stdexcept>

#include "framework/serializer/Packing.h"

namespace {

constexpr std::size_t kLongestList = 100 << 20;  // bytes
constexpr std::int64_t kFirstAsset = 8;          // in the database's file, behind its counters

}  // namespace

void AssetMetadata::WriteHead(SerializationWriter& writer) const {
  writer.Write(kind);
  writer.Write(assetHash);
  if (kind != kNoData) writer.Write(dataSize);
}

std::int64_t AssetList::End() const { return assets.empty() ? kFirstAsset : assets.back().End(); }

void AssetList::ReadHead(SerializationReader& reader) {
  const std::int32_t start = reader.Position();
  AssetMetadata asset;
  asset.kind = reader.Read<std::uint8_t>();
  asset.assetHash = reader.ReadInt();
  if (asset.kind != AssetMetadata::kNoData) asset.dataSize = reader.ReadInt();
  if (asset.dataSize < 0) throw std::out_of_range("the asset database has a wrong entry");
  asset.streamPosition = End() + reader.Position() - start;
  assets.push_back(asset);
}

std::vector<std::uint8_t> AssetList::Packed() const {
  SerializationWriter writer;
  writer.Write(objectCounter);
  for (const AssetMetadata& asset : assets) asset.WriteHead(writer);
  return Pack(writer.Content());
}

AssetList AssetList::Unpack(std::span<const std::uint8_t> packed) {
  auto bytes = ::Unpack(packed, kLongestList);
  SerializationReader reader(bytes);
  AssetList list{reader.ReadInt(), {}};
  while (reader.Position() < reader.Size()) list.ReadHead(reader);
  return list;
}
