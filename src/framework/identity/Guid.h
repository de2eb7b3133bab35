#pragma once

#include <array>
#include <cstdint>
#include <span>
#include <string_view>

// What nothing else has: by these 16 bytes other scenes know a thing. All zeros for none.
using Guid = std::array<std::uint8_t, 16>;

Guid GuidOf(std::span<const std::uint8_t> stored);  // none unless there are 16
Guid GuidOf(std::string_view word);                 // always the same for a word
