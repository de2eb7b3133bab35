#pragma once

#include <filesystem>
#include <initializer_list>
#include <string>

// A folder that is there as soon as somebody asks for it.
class SafeDirectory {
 public:
  SafeDirectory(std::initializer_list<std::string_view> paths) {
    for (const std::string_view path : paths) _target /= path;
  }

  std::string GetDirectory() const {
    std::filesystem::create_directories(_target);
    return _target.string();
  }

 private:
  std::filesystem::path _target;
};
