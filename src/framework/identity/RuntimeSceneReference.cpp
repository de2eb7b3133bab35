#include "framework/identity/RuntimeSceneReference.h"

#include "engine/objects/Scene.h"
#include "engine/scenes/Resources.h"
#include "framework/utility/ListExtensions.h"

void RuntimeSceneReference::Parse(std::string path) {
  _sceneName = path.substr(path.rfind('/') + 1);
  _scenePath = std::move(path);
}

void RuntimeSceneReference::CheckContent() const {
  const std::string missing = IsAssigned() ? Resources::Missing(_scenePath) : "";
  if (!missing.empty()) throw std::invalid_argument(missing);
}

Scene* RuntimeSceneReference::Find() const {
  if (_scenePath.empty()) return nullptr;
  return First(Scenes::All(), &Scene::path, _scenePath);
}
