#pragma once

#include <cstdio>
#include <string>

#include "framework/files/IFileInterface.h"

// A lock that all games of the device honour. It ends with the process at the latest.
class NativeLockFile final : public ILockFile {
 public:
  // Modes are those of fopen: "w+" makes the file or empties it, what it holds never matters.
  NativeLockFile(const std::string& path, const char* mode);
  ~NativeLockFile() override { Dispose(); }

  void Lock() override;
  void Unlock() override;
  void Dispose() override;

 private:
  std::FILE* File() const;

  std::FILE* _file;
};
