#pragma once

#include <functional>
#include <future>

#include "engine/objects/Routine.h"

// Writes the save while the game goes on, one piece of work after the other. Nobody sees half of it: whoever
// asks for the save's files waits until all that has begun is done, see AppFileInterface.
namespace Scribe {

// Tells when it is done, or what it has thrown. The work touches no game object.
std::shared_future<void> Begin(std::function<void()> work);

void Finish();  // waits for all

// The same for a routine, while the game goes on. It takes a frame at least, so that the same game goes the
// same way on every disk.
Routine Written(Component* host);

}  // namespace Scribe
