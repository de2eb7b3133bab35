#include "framework/files/Scribe.h"

#include <condition_variable>
#include <deque>
#include <mutex>

#include "engine/time/MainThread.h"

namespace {

std::mutex mutex;
std::condition_variable changed;
std::deque<std::packaged_task<void()>> waiting;
bool isBusy = false;

// Whoever comes first does all of it, and the others have nothing to do.
void DoAll() {
  std::unique_lock lock(mutex);
  if (std::exchange(isBusy, true)) return;
  while (!waiting.empty()) {
    std::packaged_task<void()> work = std::move(waiting.front());
    waiting.pop_front();
    lock.unlock();
    work();
    work = {};
    lock.lock();
  }
  isBusy = false;
  changed.notify_all();
}

bool IsIdle() {
  std::lock_guard lock(mutex);
  return waiting.empty() && !isBusy;
}

}  // namespace

std::shared_future<void> Scribe::Begin(std::function<void()> work) {
  // What it holds is free once it is done, although the future keeps the task.
  std::packaged_task<void()> task([work = std::move(work)]() mutable { std::exchange(work, nullptr)(); });
  std::shared_future<void> done = task.get_future();
  {
    std::lock_guard lock(mutex);
    waiting.push_back(std::move(task));
  }
  Workers::Run(&DoAll);
  return done;
}

void Scribe::Finish() {
  DoAll();
  std::unique_lock lock(mutex);
  changed.wait(lock, [] { return !isBusy; });
}

Routine Scribe::Written(Component*) {
  co_await NextFrame();
  co_await Until(&IsIdle);
}
