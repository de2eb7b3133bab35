#pragma once

#include "framework/files/IFileInterface.h"

// A folder of this device. Takes paths outside its root as well; only FileInterfaceExtensions refuse them.
class SimpleFileInterface final : public IFileInterface {
 public:
  // A save that was cut off in the middle is finished before anybody reads.
  explicit SimpleFileInterface(std::string rootPath);

  std::string RootPath() const override { return _rootPath; }

  std::unique_ptr<Stream> CreateFile(const std::string& path) override;
  std::unique_ptr<ILockFile> CreateLockFile(const std::string& path) override;
  std::unique_ptr<Stream> OpenFile(const std::string& path) override;
  void DeleteFile(const std::string& path) override;
  bool FileExists(const std::string& path) override;

  void CreateDirectory(const std::string& path) override;
  void DeleteDirectory(const std::string& path) override;
  bool DirectoryExists(const std::string& path) override;

  std::vector<std::string> GetFiles(const std::string& path, std::string_view filter = {},
                                    SearchOption option = SearchOption::TopDirectoryOnly) override;
  std::vector<std::string> GetDirectories(const std::string& path, std::string_view filter = {},
                                          SearchOption option = SearchOption::TopDirectoryOnly) override;

  void ReplaceFile(const std::string& path, const std::string& source) override;
  void MoveFile(const std::string& path, const std::string& source) override;

 private:
  std::string _rootPath;
};
