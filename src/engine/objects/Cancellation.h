#pragma once

#include <atomic>
#include <memory>
#include <stdexcept>
#include <vector>

class OperationCancelled : public std::runtime_error {
 public:
  OperationCancelled() : std::runtime_error("the operation was cancelled") {}
};

// Asked by whoever works on something, from any thread, whether it is still wanted. Without a source it
// always is.
class CancellationToken {
 public:
  CancellationToken() = default;
  bool IsCancelled() const;
  void ThrowIfCancelled() const {
    if (IsCancelled()) throw OperationCancelled();
  }

 private:
  friend class CancellationSource;
  struct State {
    std::atomic<bool> isCancelled = false;
    std::vector<std::shared_ptr<const State>> linked;
    bool IsCancelled() const;
  };
  std::shared_ptr<const State> _state;
};

// Held by whoever may lose interest. Letting go of it cancels nothing.
class CancellationSource {
 public:
  CancellationSource() = default;
  // Cancelled also when one of these is.
  explicit CancellationSource(std::initializer_list<CancellationToken> linked);

  void Cancel() { _state->isCancelled = true; }
  void CancelAfter(float seconds);  // of game time
  bool IsCancelled() const { return _state->IsCancelled(); }
  CancellationToken Token() const;
  operator CancellationToken() const { return Token(); }

 private:
  std::shared_ptr<CancellationToken::State> _state = std::make_shared<CancellationToken::State>();
};
