#pragma once

#include <functional>

// The way home for other threads: no game object is touched off the main thread.
namespace MainThread {

// Runs at the start of the next frame, in order of posting. Usable from any thread.
void Post(std::function<void()> action);

void RunPosted();  // for the frame loop
void Forget();     // for the end of the game

}  // namespace MainThread

// Threads for downloads, file indexes and the registry of types. Usable from any thread.
namespace Workers {

void Run(std::function<void()> work);

// Until all work already begun is done, but not what it has posted home.
void WaitUntilIdle();

// True when the game ends and waits for its workers: who waits for a network should give up.
bool AreEnding();

void End();  // for the end of the game

}  // namespace Workers
