/*
 * Reads and writes whole files through any file interface, after checking with PathBelow that the
 * path lies under its root. Writing goes to a neighbouring file first, which then replaces the
 * target. WaitAndLock stands apart and repeats an attempt to lock until it succeeds or time runs
 * out.
 */
#include "framework/files/FileInterfaceExtensions.h"

#include <unistd.h>

#include <stdexcept>
#include <thread>

#include "engine/log/Border.h"
#include "framework/files/Stream.h"

namespace FileInterfaceExtensions {
namespace {

void CheckPath(const IFileInterface& files, const std::string& path) {
  if (!PathBelow(files.RootPath(), path)) throw std::runtime_error("Using bad path");
}

}  // namespace

std::optional<std::string> PathBelow(std::string_view root, std::string_view path) {
  if (root.ends_with('/')) root.remove_suffix(1);
  if (!path.starts_with(root)) return {};
  path.remove_prefix(root.size());
  if (path.empty()) return "";
  // Without the separator "Rootless" would count as below "Root". The added '/' lets one search
  // find ".." at the end as well: "/Rooms/.." is searched as "/Rooms/../", while "/a..b" passes.
  if (path.front() != '/' || (std::string(path) + '/').find("/../") != std::string::npos) return {};
  return std::string(path.substr(1));
}

std::vector<std::uint8_t> ReadAllBytes(IFileInterface& files, const std::string& path) {
  CheckPath(files, path);
  return StreamInterfaceExtensions::ReadAllBytes(*files.OpenFile(path));
}

std::string ReadAllText(IFileInterface& files, const std::string& path) {
  const auto bytes = ReadAllBytes(files, path);
  return {bytes.begin(), bytes.end()};
}

void WriteAllBytes(IFileInterface& files, const std::string& path, std::span<const std::uint8_t> bytes) {
  CheckPath(files, path);
  // Named after the process, since another game may write the same file now.
  const std::string aside = path + '.' + std::to_string(getpid()) + kUnfinished;
  try {
    const auto stream = files.CreateFile(aside);
    stream->Write(bytes);
    // Closes the file before it takes the target's place.
    stream->Dispose();
    files.ReplaceFile(path, aside);
  } catch (...) {
    // Guarded, so that a failing clean-up does not hide the exception that is thrown on.
    Guarded("giving up a file", nullptr, [&] { files.DeleteFile(aside); });
    throw;
  }
}

void WriteAllText(IFileInterface& files, const std::string& path, std::string_view text) {
  WriteAllBytes(files, path, BytesOf(text));
}

void WaitAndLock(ILockFile& file, std::chrono::seconds longest) {
  using Clock = std::chrono::steady_clock;
  // The first attempt comes at once, the next ones after pauses of 5 ms.
  for (const auto last = Clock::now() + longest;; std::this_thread::sleep_for(std::chrono::milliseconds(5))) {
    try {
      return file.Lock();
    } catch (const IOException&) {
      // Past the deadline the lock's own exception goes to the caller. Exceptions other than
      // IOException are not caught and end the wait immediately.
      if (Clock::now() > last) throw;
    }
  }
}

}  // namespace FileInterfaceExtensions
