#include "market/grownups/ParentalViewSystem.h"

Task<bool> ParentalViewSystem::Show() {
  const auto self = shared_from_this();
  _cancellationTokenSource = {};
  try {
    co_return co_await ShowInternal(_cancellationTokenSource);
  } catch (const OperationCancelled&) {
    co_return false;
  }
}

Task<bool> ParentalViewSystem::ShowInternal(CancellationToken token) {
  const Ref<SceneObject> loaded = co_await _templateProvider->LoadTemplateAsync(token);
  _templateProvider->Unload();
  if (!loaded) {
    Debug::LogError("Could not load parental gate template!");
    co_return false;
  }
  const auto [copy, gate] = TemplateProvider::CopyWith<IParentalGate>(loaded, "IParentalGate");
  if (!gate) co_return false;
  Scenes::Survive(copy);
  Instantiated(gate, copy->Get<ICustomAudioMixer>());
  co_return co_await gate->ShowAsync(token);
}

void ParentalViewSystem::Dispose(bool cancel) {
  if (cancel) _cancellationTokenSource.Cancel();
  _cancellationTokenSource = {};
}
