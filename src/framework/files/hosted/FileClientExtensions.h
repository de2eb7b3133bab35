#pragma once

#include <optional>

#include "engine/drawing/Texture2D.h"
#include "engine/json/Json.h"
#include "framework/files/hosted/IFileClient.h"

// Hosted files as what they stand for. Both answer none for a file that cannot be had, or is far too large.
namespace FileClientExtensions {

std::string ReadText(const std::string& path);
void LogDamage(const std::string& key, const std::string& text, const std::exception& damage);

// T is a plain record, since it is read on a worker unless trySync asks for the main thread.
template <class T>
Task<std::optional<T>> LoadObjectFromJsonAsync(IFileClient& client, std::string key, CancellationToken token,
                                               bool trySync = false) {
  const GetFileParameters parameters(key);
  const std::string path = co_await client.GetFileAsync(parameters, token);
  if (path.empty()) co_return std::nullopt;
  const auto read = [path, key, token]() -> std::optional<T> {
    token.ThrowIfCancelled();
    std::string text;
    try {
      text = ReadText(path);
      T record;
      Json::Read(text, record);
      return record;
    } catch (const std::exception& exception) {
      LogDamage(key, text, exception);
      return std::nullopt;
    }
  };
  if (trySync) co_return read();
  co_return co_await OnWorker(read);
}

// PNG or JPEG. The caller owns the texture. With nonReadable only the graphics device keeps its pixels.
Task<Ref<Texture2D>> CreateTextureFromKeyAsync(IFileClient& client, std::string key, bool nonReadable,
                                               CancellationToken token);

}  // namespace FileClientExtensions
