#pragma once

#include <cstdlib>
#include <filesystem>
#include <string>

// A folder of its own for each test, gone with it.
struct TemporaryFolder {
  TemporaryFolder() {
    std::string name = std::filesystem::temp_directory_path() / "files_test_XXXXXX";
    path = mkdtemp(name.data());
  }
  ~TemporaryFolder() { std::filesystem::remove_all(path); }

  std::string operator/(const std::string& below) const { return path + '/' + below; }

  std::string path;
};
