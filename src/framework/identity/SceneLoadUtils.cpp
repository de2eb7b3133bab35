#include "framework/identity/SceneLoadUtils.h"

#include "engine/time/PerGame.h"

namespace SceneLoadUtils {
namespace {

PerGame<std::vector<std::shared_ptr<SceneLoad>>> operations;

std::shared_ptr<SceneLoad> Remember(std::shared_ptr<SceneLoad> operation) {
  return operations->emplace_back(std::move(operation));
}

}  // namespace

std::shared_ptr<SceneLoad> LoadSceneAsync(std::string_view nameOrPath, Scenes::Mode mode) {
  return Remember(Scenes::Load(nameOrPath, mode));
}
std::shared_ptr<SceneLoad> UnloadSceneAsync(Scene* scene) { return Remember(Scenes::Unload(scene)); }

bool IsDoingWork() {
  while (!operations->empty() && operations->back()->isDone) operations->pop_back();
  return !operations->empty();
}

}  // namespace SceneLoadUtils
