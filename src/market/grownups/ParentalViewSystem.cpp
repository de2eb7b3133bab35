/*
 * Copies the template of a question, lets listeners prepare it, and waits for its answer. A
 * template without a gate and a cancelled operation both count as false.
 */
#include "market/grownups/ParentalViewSystem.h"

Task<bool> ParentalViewSystem::Show() {
  // Keeps the system alive across the wait, even if its loader is destroyed.
  const auto self = shared_from_this();
  _cancellationTokenSource = {};
  try {
    co_return co_await ShowInternal(_cancellationTokenSource);
  } catch (const OperationCancelled&) {
    co_return false;
  }
}

Task<bool> ParentalViewSystem::ShowInternal(CancellationToken token) {
  const auto copying = _templateProvider->CopyAsync<IParentalGate>("IParentalGate", "parental gate", token);
  const auto [copy, gate] = co_await copying;
  if (!gate) co_return false;
  Instantiated(gate, copy->Get<ICustomAudioMixer>());
  co_return co_await gate->ShowAsync(token);
}

void ParentalViewSystem::Dispose(bool cancel) {
  if (cancel) _cancellationTokenSource.Cancel();
  // A new source cuts the tie to the old question: a later cancel does not reach it.
  _cancellationTokenSource = {};
}
