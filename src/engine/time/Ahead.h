#pragma once

#include <atomic>
#include <chrono>
#include <functional>
#include <future>
#include <memory>

#include "engine/time/MainThread.h"

// A result that will be needed soon. A worker makes it as soon as one is free, or whoever asks for it
// earlier.
template <class T>
class Ahead {
 public:
  // The work touches no game object.
  explicit Ahead(std::function<T()> work) : _work(std::make_shared<Work>(std::move(work))) {
    Workers::Run([work = _work] { work->Do(); });
  }

  bool IsReady() const {
    return _work->result.wait_for(std::chrono::seconds(0)) == std::future_status::ready;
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
