#pragma once

#include <functional>
#include <map>

#include "framework/files/SimpleFileInterface.h"

// Keeps every change of a save to itself until Finish, in a folder of the cache that it has for itself:
//
//   auto original = AppFileInterface::FileInterface();
//   auto sandbox = std::make_shared<FileInterfaceSandbox>(original);
//   sandbox->CreateDirectories();
//   AppFileInterface::SetFileInterface(sandbox);
//   ... save ...
//   sandbox->Finish();
//   AppFileInterface::SetFileInterface(original);  // also when one of the steps failed
class FileInterfaceSandbox final : public IFileInterface {
 public:
  explicit FileInterfaceSandbox(std::shared_ptr<IFileInterface> originalFileInterface,
                                const char* folder = "SANDBOX");

  const std::shared_ptr<IFileInterface>& Original() const { return _originalFileInterface; }

  void CreateDirectories();                  // the folders that the original has
  void DoFirst(std::function<void()> work);  // on the way to the original: when that throws, nothing changes
  // All changes reach the original, or none. Any thread may do it.
  void Finish();

  std::string RootPath() const override { return _originalFileInterface->RootPath(); }

  std::unique_ptr<Stream> CreateFile(const std::string& path) override;
  std::unique_ptr<ILockFile> CreateLockFile(const std::string& path) override;  // refused
  std::unique_ptr<Stream> OpenFile(const std::string& path) override;
  void DeleteFile(const std::string& path) override;
  bool FileExists(const std::string& path) override;

  void CreateDirectory(const std::string& path) override;
  void DeleteDirectory(const std::string& path) override;  // only one that was created here
  bool DirectoryExists(const std::string& path) override;

  std::vector<std::string> GetFiles(const std::string& path, std::string_view filter = {},
                                    SearchOption option = SearchOption::TopDirectoryOnly) override;
  std::vector<std::string> GetDirectories(const std::string& path, std::string_view filter = {},
                                          SearchOption option = SearchOption::TopDirectoryOnly) override;

  void ReplaceFile(const std::string& path, const std::string& source) override;

 private:
  using Changes = std::map<std::string, bool>;  // false: deleted
  using Listing = std::vector<std::string> (IFileInterface::*)(const std::string&, std::string_view,
                                                               SearchOption);

  std::string GetLocalOriginal(const std::string& path) const;  // where the sandbox keeps it
  std::vector<std::string> List(Listing listing, const Changes& changes, const std::string& path,
                                std::string_view filter, SearchOption option);

  std::shared_ptr<IFileInterface> _originalFileInterface;
  SimpleFileInterface _local;
  std::vector<std::function<void()>> _first;
  Changes _files;
  Changes _directories;
};
