/*
 * Turns local copies of hosted files into text and textures. Both ways go through one bounded
 * read, which refuses an oversized file before loading it. Pictures are read on a worker, and the
 * texture is made from the pixels after that. Damage is logged and ends in an empty result, while
 * cancellation goes on to the caller.
 */
#include "framework/files/hosted/FileClientExtensions.h"

#include "engine/drawing/PictureFile.h"
#include "engine/json/JsonReader.h"
#include "engine/log/Log.h"
#include "framework/files/Stream.h"
#include "framework/files/hosted/Download.h"

namespace FileClientExtensions {
namespace {

constexpr std::string_view kByteOrderMark = "\xEF\xBB\xBF";
constexpr std::int64_t kMostPixels = 2048 * 1024;  // of a picture

// The length is compared before any byte is read, so a huge file costs no memory. A negative
// length would become a huge number in the cast and be refused as well.
std::string ReadFile(const std::string& path, std::uint64_t mostBytes) {
  Stream stream(path, "r");
  if (std::uint64_t(stream.Length()) > mostBytes) throw std::runtime_error("the file is too large");
  const auto bytes = StreamInterfaceExtensions::ReadAllBytes(stream);
  return {bytes.begin(), bytes.end()};
}

Bitmap ReadPicture(const std::string& path) {
  const PictureFile picture(ReadFile(path, kLongestFile));
  // Widened to 64 bits before multiplying, since 65536 x 65536 does not fit into 32. A picture of
  // 2048 x 1024 just passes, one of 2048 x 1025 does not.
  if (std::int64_t{picture.width} * picture.height > kMostPixels) {
    throw std::runtime_error("the picture has too many pixels");
  }
  return picture.Read();
}

}  // namespace

std::string ReadText(const std::string& path) {
  std::string text = ReadFile(path, kLongestConfiguration);
  // Some editors put this mark in front of UTF-8 text, where it is no part of the content.
  if (text.starts_with(kByteOrderMark)) text.erase(0, kByteOrderMark.size());
  return text;
}

void LogDamage(const std::string& key, const std::string& text, const std::exception& damage) {
  Log::Error("Failed to parse json at location:" + key + " value: " + Beginning(text) +
             " exception : " + damage.what());
}

// Errors of GetFileAsync pass through, as it is called outside the try block; from there on only
// cancellation does.
Task<Ref<Texture2D>> CreateTextureFromKeyAsync(IFileClient& client, std::string key, bool nonReadable,
                                               CancellationToken token) {
  if (key.empty()) throw std::invalid_argument("key");
  const GetFileParameters parameters(key);
  const std::string path = co_await client.GetFileAsync(parameters, token);
  if (path.empty()) co_return nullptr;
  try {
    const auto read = [path] { return ReadPicture(path); };
    Bitmap pixels = co_await OnWorker(read);
    // Checked before the texture exists, so a cancelled call leaves none behind without an owner.
    token.ThrowIfCancelled();
    Texture2D* texture = Texture2D::Create(std::move(pixels));
    if (nonReadable) texture->DropPixels();
    co_return texture;
  } catch (const OperationCancelled&) {
    // Caught apart, or the handler below would report a cancellation as a damaged picture.
    throw;
  } catch (const std::exception& exception) {
    Log::Exception(exception, "the picture " + key);
    co_return nullptr;
  }
}

}  // namespace FileClientExtensions
