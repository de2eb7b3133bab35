#include "framework/files/hosted/FileClientExtensions.h"

#include "engine/drawing/PictureFile.h"
#include "framework/files/Stream.h"

namespace FileInterface::FileClientExtensions {
namespace {

constexpr std::string_view kByteOrderMark = "\xEF\xBB\xBF";

std::vector<std::uint8_t> ReadBytes(const std::string& path) {
  Stream stream(path, "r");
  return StreamInterfaceExtensions::ReadAllBytes(stream);
}

}  // namespace

std::string ReadText(const std::string& path) {
  const auto bytes = ReadBytes(path);
  std::string text(bytes.begin(), bytes.end());
  if (text.starts_with(kByteOrderMark)) text.erase(0, kByteOrderMark.size());
  return text;
}

Task<Ref<Texture2D>> CreateTextureFromKeyAsync(IFileClient& client, std::string key, bool nonReadable,
                                               CancellationToken token) {
  if (key.empty()) throw std::invalid_argument("key");
  const GetFileParameters parameters(key);
  const std::string path = co_await client.GetFileAsync(parameters, token);
  if (path.empty()) co_return nullptr;
  try {
    const auto read = [path] { return PictureFile(std::filesystem::path(path)).Read(); };
    Bitmap pixels = co_await OnWorker(read);
    token.ThrowIfCancelled();
    Texture2D* texture = Texture2D::Create(std::move(pixels));
    if (nonReadable) texture->DropPixels();
    co_return texture;
  } catch (const OperationCancelled&) {
    throw;
  } catch (const std::exception& exception) {
    Log::Exception(exception, "the picture " + key);
    co_return nullptr;
  }
}

}  // namespace FileInterface::FileClientExtensions
