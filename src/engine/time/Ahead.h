#pragma once

#include <atomic>
#include <functional>
#include <future>
#include <memory>

#include "engine/time/MainThread.h"

// A result that will be needed soon. A worker makes it as soon as one is free, or whoever asks for it
// earlier.
template <class T>
class Ahead {
 public:
  // The work touches no game object. What follows it runs on the main thread, at the start of a frame.
  explicit Ahead(std::function<T()> work, std::function<void()> next = {})
      : _work(std::make_shared<Work>(std::move(work))) {
    Workers::Run([work = _work, next = std::move(next)] {
      work->Do();
      if (next) MainThread::Post(next);
    });
  }

  // Throws what the work has thrown.
  const T& Get() const {
    _work->Do();
    return _work->result.get();
  }

 private:
  struct Work {
    explicit Work(std::function<T()> work) : task(std::move(work)) {}

    void Do() {
      if (!isBegun.exchange(true)) task();
    }

    std::packaged_task<T()> task;
    std::shared_future<T> result{task.get_future()};
    std::atomic<bool> isBegun = false;
  };

  std::shared_ptr<Work> _work;
};
