#pragma once

#include <cstdint>

#include "framework/files/FileServiceConnection.h"
#include "framework/files/IFileInterface.h"
#include "framework/files/Stream.h"

// What another game's file service reports.
class AndroidNativeIOException : public IOException {
 public:
  using IOException::IOException;
};

// The folder of another game of the family, reached through its file service. Its files are opened there and
// handed over, so reading and writing cost no more than at home. Once the connection is lost, everything
// fails with "Object was disposed"; files that are open already go on.
class AndroidCoreAppFileInterface final : public IFileInterface {
 public:
  AndroidCoreAppFileInterface(std::string packageName, std::shared_ptr<FileServiceConnection> service);

  const std::string PackageName;
  bool IsLocal() const;  // it is the running app's own

  std::int64_t LastModified(const std::string& path);  // milliseconds since 1970
  void Dispose() { _clientFileService = nullptr; }

  std::string RootPath() const override { return "Root"; }

  std::unique_ptr<Stream> CreateFile(const std::string& path) override;
  std::unique_ptr<ILockFile> CreateLockFile(const std::string& path) override;
  std::unique_ptr<Stream> OpenFile(const std::string& path) override;
  void DeleteFile(const std::string& path) override;
  bool FileExists(const std::string& path) override;  // or a folder

  void CreateDirectory(const std::string& path) override;
  void DeleteDirectory(const std::string& path) override;
  bool DirectoryExists(const std::string& path) override;  // or a file

  std::vector<std::string> GetFiles(const std::string& path, std::string_view filter = {},
                                    SearchOption option = SearchOption::TopDirectoryOnly) override;
  std::vector<std::string> GetDirectories(const std::string& path, std::string_view filter = {},
                                          SearchOption option = SearchOption::TopDirectoryOnly) override;

  void ReplaceFile(const std::string& path, const std::string& source) override;

 private:
  ServiceSocket::Message Call(const char* operation, const std::string& path,
                              std::vector<std::string> more = {});
  std::vector<std::string> List(const char* operation, const std::string& path, std::string_view filter,
                                SearchOption option);

  std::shared_ptr<FileServiceConnection> _clientFileService;
};
