/*
 * Holds a file open for the sake of its lock: Lock and Unlock work on that one opening until
 * Dispose closes it, and throw std::logic_error afterwards.
 */
#include "framework/files/NativeLockFile.h"

#include <utility>

#include "framework/files/NativeFile.h"
#include "framework/files/Stream.h"

NativeLockFile::NativeLockFile(const std::string& path, const char* mode)
    : _file(NativeFile::OpenFile(path, mode)) {
  if (!_file) throw std::runtime_error("Failed to open file! " + path);
}

std::FILE* NativeLockFile::File() const {
  if (!_file) throw std::logic_error("Already disposed!");
  return _file;
}

void NativeLockFile::Lock() {
  if (NativeFile::LockFile(File()) != 0) throw IOException("Cannot lock file");
}

void NativeLockFile::Unlock() {
  if (NativeFile::UnlockFile(File()) != 0) throw IOException("Cannot lock file");
}

// Forgets the file first, so a second call, such as the destructor's, closes nothing.
void NativeLockFile::Dispose() { NativeFile::CloseFile(std::exchange(_file, nullptr)); }
