#pragma once

#include <cstdint>
#include <span>
#include <vector>

namespace FastSerializer {

// Bytes in a form that takes less room, and tells when it has been damaged.
std::vector<std::uint8_t> Pack(std::span<const std::uint8_t> bytes);

// Throws std::out_of_range for damaged ones, and when they say that they hold more than `most`.
std::vector<std::uint8_t> Unpack(std::span<const std::uint8_t> packed, std::size_t most);

}  // namespace FastSerializer
