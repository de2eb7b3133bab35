/*
 * Carries work between threads both ways. Work for the pool waits in a queue until one of its
 * threads takes it; what belongs on the main thread is posted to a separate list, which is emptied
 * as a whole. Neither mutex is held while a piece of work runs, so work may post or queue more.
 */
#include "engine/time/MainThread.h"

#include <atomic>
#include <condition_variable>
#include <deque>
#include <mutex>
#include <stop_token>
#include <thread>
#include <utility>
#include <vector>

#include "engine/log/Border.h"

namespace {

constexpr std::size_t kMostWorkers = 8;  // most of them wait for a disk or a network

std::mutex postedMutex;
std::vector<std::function<void()>> posted;

// Takes the whole list out under the lock, so that actions run or are destroyed without it. One
// posted meanwhile waits for the next call.
std::vector<std::function<void()>> TakePosted() {
  std::lock_guard lock(postedMutex);
  return std::exchange(posted, {});
}

class Pool {
 public:
  ~Pool() { End(); }

  void Run(std::function<void()> work) {
    std::lock_guard lock(_mutex);
    _waiting.push_back(std::move(work));
    // With one thread busy, a new piece makes 1 + 1 > 1 and starts a second thread; with that
    // thread idle, 1 > 1 fails and it is reused.
    if (_waiting.size() + _busy > _threads.size() && _threads.size() < kMostWorkers) {
      _threads.emplace_back([this](std::stop_token stop) { Work(stop); });
    }
    _hasWork.notify_one();
  }

  void WaitUntilIdle() {
    std::unique_lock lock(_mutex);
    WaitUntilIdle(lock);
  }

  void End() {
    isEnding = true;
    // Declared outside the block so that joining comes after the mutex is released: a worker needs
    // it to leave its wait.
    std::vector<std::jthread> threads;  // are told to stop, and joined, when it goes
    {
      std::unique_lock lock(_mutex);
      WaitUntilIdle(lock);
      threads.swap(_threads);
    }
    isEnding = false;
  }

  std::atomic<bool> isEnding = false;

 private:
  void WaitUntilIdle(std::unique_lock<std::mutex>& lock) {
    // Work must not wait here itself: it counts as busy, so this would never come true.
    _isIdle.wait(lock, [this] { return _waiting.empty() && !_busy; });
  }

  void Work(std::stop_token stop) {
    std::unique_lock lock(_mutex);
    while (_hasWork.wait(lock, stop, [this] { return !_waiting.empty(); })) {
      std::function<void()> work = std::move(_waiting.front());
      _waiting.pop_front();
      ++_busy;
      lock.unlock();
      Guarded("a worker", nullptr, work);
      work = nullptr;  // what it holds goes before it counts as done
      lock.lock();
      if (--_busy == 0 && _waiting.empty()) _isIdle.notify_all();
    }
  }

  std::mutex _mutex;
  std::condition_variable_any _hasWork, _isIdle;
  std::deque<std::function<void()>> _waiting;
  std::size_t _busy = 0;
  std::vector<std::jthread> _threads;
};

Pool pool;

}  // namespace

void MainThread::Post(std::function<void()> action) {
  std::lock_guard lock(postedMutex);
  posted.push_back(std::move(action));
}

void MainThread::RunPosted() {
  for (auto& action : TakePosted()) Guarded("posted work", nullptr, action);
}

void MainThread::Forget() { TakePosted(); }

void Workers::Run(std::function<void()> work) { pool.Run(std::move(work)); }

void Workers::WaitUntilIdle() { pool.WaitUntilIdle(); }

bool Workers::AreEnding() { return pool.isEnding; }

void Workers::End() { pool.End(); }
