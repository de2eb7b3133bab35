#include "framework/files/NativeFile.h"

#include <fcntl.h>
#include <stdio_ext.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>
#include <filesystem>

namespace NativeFile {
namespace {

static_assert(sizeof(off_t) == sizeof(std::int64_t));

std::FILE* Unbuffered(std::FILE* file) {
  if (file) std::setvbuf(file, nullptr, _IONBF, 0);
  return file;
}

// A save that was copied from a read-only disk has files that nobody may write. Where they can be replaced,
// they can as well be written.
bool AllowWriting(const std::filesystem::path& path) {
  std::error_code error;
  if (eaccess(path.parent_path().c_str(), W_OK) != 0) return false;
  std::filesystem::permissions(path, std::filesystem::perms::owner_read | std::filesystem::perms::owner_write,
                               std::filesystem::perm_options::add, error);
  return !error;
}

}  // namespace

std::FILE* OpenFD(int descriptor, const char* mode) {
  const int own = fcntl(descriptor, F_DUPFD_CLOEXEC, 0);
  if (own < 0) return nullptr;
  const bool isForReading = (fcntl(own, F_GETFL) & O_ACCMODE) == O_RDONLY;
  std::FILE* file = Unbuffered(fdopen(own, isForReading ? "r" : mode));
  if (file) {
    std::rewind(file);
  } else {
    close(own);
  }
  return file;
}

std::FILE* OpenFile(const std::string& path, const char* mode) {
  // "e": a game that this one starts must not inherit the file, and its lock with it.
  const auto open = [&] { return std::fopen(path.c_str(), (std::string(mode) + "e").c_str()); };
  std::FILE* file = open();
  if (!file && errno == EACCES && AllowWriting(path)) file = open();
  return Unbuffered(file);
}

int CloseFile(std::FILE* file) { return file ? std::fclose(file) : 0; }

int FlushFile(std::FILE* file) { return std::fflush(file); }

int SeekFile(std::FILE* file, std::int64_t offset, int whence) { return fseeko(file, offset, whence); }

std::int64_t PositionInFile(std::FILE* file) { return ftello(file); }

std::int64_t GetLengthOfFile(std::FILE* file) {
  const std::int64_t position = PositionInFile(file);
  SeekFile(file, 0, SEEK_END);
  const std::int64_t length = PositionInFile(file);
  SeekFile(file, position, SEEK_SET);
  return length;
}

int TruncateFile(std::FILE* file, std::int64_t length) { return ftruncate(fileno(file), length); }

// The C library asks for a seek between reading and writing.
std::size_t ReadFile(std::FILE* file, void* memory, std::size_t count) {
  if (count == 0) return 0;  // there may be no memory then
  if (__fwriting(file)) SeekFile(file, 0, SEEK_CUR);
  return std::fread(memory, 1, count, file);
}

std::size_t WriteFile(std::FILE* file, const void* memory, std::size_t count) {
  if (count == 0) return 0;
  if (__freading(file)) SeekFile(file, 0, SEEK_CUR);
  return std::fwrite(memory, 1, count, file);
}

int LockFile(std::FILE* file) { return flock(fileno(file), LOCK_EX | LOCK_NB) == 0 ? 0 : errno; }

int UnlockFile(std::FILE* file) { return flock(fileno(file), LOCK_UN) == 0 ? 0 : errno; }

}  // namespace NativeFile
