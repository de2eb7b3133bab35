#pragma once

#include <functional>
#include <string>
#include <string_view>

// Lets the disk fail under a test. Link faulty_disk.
//
//   const FaultyDisk disk([](std::string_view call, const std::string& path) {
//     return call == "rename" && path.ends_with(".room");
//   });
//
// Asked before each open, write, flush, truncate, rename, delete and mkdir in the process, as long as it
// lives. A call that fails does nothing, and says that there was an error of the disk.
class FaultyDisk {
 public:
  using Fails = std::function<bool(std::string_view call, const std::string& path)>;

  explicit FaultyDisk(Fails fails);
  ~FaultyDisk();
  FaultyDisk(const FaultyDisk&) = delete;
  FaultyDisk& operator=(const FaultyDisk&) = delete;
};
