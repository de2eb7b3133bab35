#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

#include "engine/objects/Task.h"

// Bytes. Whoever sends more than that sends no such thing, and may never end.
inline constexpr std::uint64_t kLongestConfiguration = 1 << 20, kLongestFile = 10 << 20;

// Fetches an address, http or https. `receive` gets the body piece by piece and `expect` its length when the
// server tells it, both on a worker. Fails unless the server reports success and all of the body has arrived.
Task<> Download(std::string address, std::uint64_t mostBytes,
                std::function<void(std::string_view data)> receive, CancellationToken token = {},
                std::function<void(std::uint64_t bytes)> expect = {});
