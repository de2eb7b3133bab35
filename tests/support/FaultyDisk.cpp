/*
 * Defines some of the C library's file functions itself, so that the program's calls arrive here
 * first. While a FaultyDisk lives, the function it was given is asked about each call and may make
 * it fail; otherwise the real function does the work.
 */
#include "tests/support/FaultyDisk.h"

#include <dlfcn.h>
#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <array>
#include <atomic>
#include <cerrno>
#include <cstdio>
#include <mutex>
#include <utility>

namespace {

// Workers use the disk, too.
std::recursive_mutex mutex;
// Read before taking the lock or looking up a path, so that calls cost little while no FaultyDisk
// exists.
std::atomic<bool> isFaulty = false;
FaultyDisk::Fails present;

std::string PathOf(int descriptor) {
  std::array<char, 4096> path;
  const std::string link = "/proc/self/fd/" + std::to_string(descriptor);
  // readlink writes no terminating zero, so the length it returns has to bound the string.
  const ssize_t length = readlink(link.c_str(), path.data(), path.size());
  return length < 0 ? "" : std::string(path.data(), std::size_t(length));
}

// What the test does to files when it is asked never fails.
bool Fails(const char* call, const std::string& path) {
  if (!isFaulty) return false;
  const std::lock_guard lock(mutex);
  if (!present) return false;
  // Taken out while it runs: its own file calls come back here on the same thread, pass the
  // recursive lock, find nothing to ask and go through.
  FaultyDisk::Fails asked = std::exchange(present, {});
  const bool fails = asked(call, path);
  present = std::move(asked);
  // Set last, so that nothing done by the asked function overwrites it.
  if (fails) errno = EIO;
  return fails;
}

// The C library's own one, which this file stands in front of.
template <class Function>
Function* Real(const char* name) {
  // RTLD_NEXT skips the definitions below, which would otherwise call themselves.
  return reinterpret_cast<Function*>(dlsym(RTLD_NEXT, name));
}

}  // namespace

FaultyDisk::FaultyDisk(Fails fails) {
  const std::lock_guard lock(mutex);
  present = std::move(fails);
  isFaulty = true;
}

FaultyDisk::~FaultyDisk() {
  const std::lock_guard lock(mutex);
  present = {};
  isFaulty = false;
}

extern "C" {

FILE* fopen(const char* path, const char* mode) {
  static const auto real = Real<FILE*(const char*, const char*)>("fopen");
  return Fails("open", path) ? nullptr : real(path, mode);
}
size_t fwrite(const void* memory, size_t size, size_t count, FILE* file) {
  static const auto real = Real<size_t(const void*, size_t, size_t, FILE*)>("fwrite");
  return isFaulty && Fails("write", PathOf(fileno(file))) ? 0 : real(memory, size, count, file);
}
int fsync(int file) {
  static const auto real = Real<int(int)>("fsync");
  return isFaulty && Fails("flush", PathOf(file)) ? -1 : real(file);
}
int ftruncate(int file, off_t length) noexcept {
  static const auto real = Real<int(int, off_t)>("ftruncate");
  return isFaulty && Fails("truncate", PathOf(file)) ? -1 : real(file, length);
}
int rename(const char* from, const char* to) noexcept {
  static const auto real = Real<int(const char*, const char*)>("rename");
  // Asks about the new name, not the old one.
  return Fails("rename", to) ? -1 : real(from, to);
}
int unlink(const char* path) noexcept {
  static const auto real = Real<int(const char*)>("unlink");
  return Fails("delete", path) ? -1 : real(path);
}
int mkdir(const char* path, mode_t mode) noexcept {
  static const auto real = Real<int(const char*, mode_t)>("mkdir");
  return Fails("mkdir", path) ? -1 : real(path, mode);
}
}
