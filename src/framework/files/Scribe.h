#pragma once

#include <functional>
#include <future>

// Writes the save while the game goes on, one piece of work after the other. Nobody sees half of it: whoever
// asks for the save's files waits until all that has begun is done, see AppFileInterface.
namespace FileInterface::Scribe {

// Tells when it is done, or what it has thrown. The work touches no game object.
std::shared_future<void> Begin(std::function<void()> work);
bool IsDone(const std::shared_future<void>& work);

bool IsIdle();
void Finish();  // waits for all

}  // namespace FileInterface::Scribe
