#include "framework/serializer/Packing.h"

#include <zstd.h>

#include <memory>
#include <stdexcept>

namespace FastSerializer {
namespace {

// Pictures wait for it at every door; the slow ones save a tenth more.
constexpr int kFastest = 1;

std::size_t Checked(std::size_t result) {
  if (ZSTD_isError(result))
    throw std::out_of_range(std::string("packed bytes: ") + ZSTD_getErrorName(result));
  return result;
}

}  // namespace

std::vector<std::uint8_t> Pack(std::span<const std::uint8_t> bytes) {
  const std::unique_ptr<ZSTD_CCtx, decltype(&ZSTD_freeCCtx)> context(ZSTD_createCCtx(), &ZSTD_freeCCtx);
  ZSTD_CCtx_setParameter(context.get(), ZSTD_c_compressionLevel, kFastest);
  ZSTD_CCtx_setParameter(context.get(), ZSTD_c_checksumFlag, 1);
  std::vector<std::uint8_t> packed(ZSTD_compressBound(bytes.size()));
  packed.resize(
      Checked(ZSTD_compress2(context.get(), packed.data(), packed.size(), bytes.data(), bytes.size())));
  return packed;
}

std::vector<std::uint8_t> Unpack(std::span<const std::uint8_t> packed, std::size_t most) {
  const unsigned long long size = ZSTD_getFrameContentSize(packed.data(), packed.size());
  if (size > most) throw std::out_of_range("packed bytes do not say how many they are");  // as errors do
  std::vector<std::uint8_t> bytes(size);
  if (Checked(ZSTD_decompress(bytes.data(), bytes.size(), packed.data(), packed.size())) != size) {
    throw std::out_of_range("packed bytes are fewer than they say");
  }
  return bytes;
}

}  // namespace FastSerializer
