#pragma once

#include <cstdint>
#include <span>
#include <string_view>

// Readers of files that other programs may have damaged, each fed with whatever bytes somebody thinks up.
// They may refuse them, and must do nothing worse.
struct FuzzTarget {
  std::string_view name;  // of its folder in corpus/ too
  void (*read)(std::span<const std::uint8_t> bytes);
};
std::span<const FuzzTarget> FuzzTargets();
