#pragma once

#include <unistd.h>

#include <filesystem>
#include <string>

// A folder of its own for one test.
struct TestFolder {
  TestFolder() {
    std::string name = std::filesystem::temp_directory_path() / "town-test-XXXXXX";
    path = mkdtemp(name.data());
  }
  ~TestFolder() { std::filesystem::remove_all(path); }

  std::string operator/(std::string_view below) const { return path / below; }

  std::filesystem::path path;
};
