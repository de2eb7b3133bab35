/*
 * Keeps one load in _task and hands it to each caller until Unload drops it.
 */
#include "framework/screens/TemplateProvider.h"

#include "engine/scenes/Resources.h"

Task<Ref<SceneObject>> TemplateProvider::LoadTemplateAsync(CancellationToken token) {
  using enum TaskResult::Status;
  const auto status = _task ? _task->Status() : Cancelled;
  // A cancelled load, or one that ended with nothing, is begun again. A running one is shared, and
  // the token of the later caller has no effect on it.
  if (status == Cancelled || (status == Done && !_task->Result())) {
    _loading = CancellationSource({token});
    _task = Load(_loading);
  }
  return *_task;
}

Task<Ref<SceneObject>> TemplateProvider::Load(CancellationToken token) {
  const Ref<SceneObject> loaded = co_await Resources::LoadLater<SceneObject>(_fallbackSetup.ResourcesKey);
  token.ThrowIfCancelled();
  if (!loaded) Debug::LogError("Could not load " + _fallbackSetup.ResourcesKey + " from resources!");
  co_return loaded;
}

void TemplateProvider::Unload() {
  _loading.Cancel();
  _task.reset();
}
