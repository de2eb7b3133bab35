#pragma once

#include "engine/log/Log.h"

namespace Log {

// Less than this does not go to standard error. Listeners hear everything.
void ShowFrom(Kind least);

}  // namespace Log
