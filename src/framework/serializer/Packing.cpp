#include "framework/serializer/Packing.h"

#include <unistd.h>
#include <zstd.h>

#include <chrono>
#include <filesystem>
#include <memory>
#include <stdexcept>

#include "engine/log/Border.h"
#include "framework/files/Stream.h"

namespace {

namespace fs = std::filesystem;

// A file that has just been written may be written again at the same time, as files count it.
constexpr std::chrono::minutes kSettled{1};

// Pictures wait for it at every door; the slow ones save a tenth more.
constexpr int kFastest = 1;

std::size_t Checked(std::size_t result) {
  if (ZSTD_isError(result))
    throw std::out_of_range(std::string("packed bytes: ") + ZSTD_getErrorName(result));
  return result;
}

// Nothing when there is none of that time.
std::vector<std::uint8_t> Kept(const fs::path& path, fs::file_time_type time) {
  std::error_code isMissing;
  if (fs::last_write_time(path, isMissing) != time || isMissing) return {};
  try {
    Stream file(path, "r");
    return StreamInterfaceExtensions::ReadAllBytes(file);
  } catch (const IOException&) {  // somebody builds meanwhile
    return {};
  }
}

// Whoever keeps the same bytes at that moment has a file of his own, and takes nobody's away.
void Keep(const fs::path& path, std::span<const std::uint8_t> bytes, fs::file_time_type time) {
  if (!fs::exists(PACKED_FOLDER) || fs::file_time_type::clock::now() - time < kSettled) return;
  fs::create_directories(path.parent_path());
  const std::string aside = path.string() + '.' + std::to_string(gettid());
  Stream file(aside, "w");
  file.Write(bytes);
  file.Dispose();
  fs::last_write_time(aside, time);
  fs::rename(aside, path);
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

std::vector<std::uint8_t> PackFile(const std::string& file,
                                   const std::function<std::vector<std::uint8_t>()>& read) {
  const fs::path kept = PACKED_FOLDER / fs::absolute(file).relative_path();
  std::error_code isMissing;
  const auto time = fs::last_write_time(file, isMissing);
  if (auto packed = Kept(kept, time); !packed.empty()) return packed;
  auto packed = Pack(read());
  Guarded("keeping a packed file", nullptr, [&] { Keep(kept, packed, time); });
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
