#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/objects/Task.h"

namespace FileInterface {

// Fetches an address, http or https. `receive` gets the body piece by piece, on a worker. Fails unless the
// server reports success and all of the body has arrived.
Task<> Download(std::string address, std::function<void(std::string_view data)> receive,
                CancellationToken token = {});

}  // namespace FileInterface
