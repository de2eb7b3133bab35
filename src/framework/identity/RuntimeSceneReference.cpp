#include "framework/identity/RuntimeSceneReference.h"

#include "engine/objects/Scene.h"

namespace Framework::Core {

void RuntimeSceneReference::Parse(std::string path) {
  _sceneName = path.substr(path.rfind('/') + 1);
  _scenePath = std::move(path);
}

Scene* RuntimeSceneReference::Find() const {
  if (_scenePath.empty()) return nullptr;
  const auto loaded = Scenes::All();
  const auto found = std::ranges::find(loaded, _scenePath, &Scene::path);
  return found == loaded.end() ? nullptr : *found;
}

}  // namespace Framework::Core
