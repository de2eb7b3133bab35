#pragma once

#include <cstdint>
#include <functional>
#include <span>
#include <string>
#include <vector>

// Bytes in a form that takes less room, and tells when it has been damaged.
std::vector<std::uint8_t> Pack(std::span<const std::uint8_t> bytes);

// The bytes that `read` makes of a file of content, packed. That takes long, and each new save needs the same
// ones: they are kept beside the build, for all games, until the file changes.
std::vector<std::uint8_t> PackFile(const std::string& file,
                                   const std::function<std::vector<std::uint8_t>()>& read);

// Throws std::out_of_range for damaged ones, and when they say that they hold more than `most`.
std::vector<std::uint8_t> Unpack(std::span<const std::uint8_t> packed, std::size_t most);
