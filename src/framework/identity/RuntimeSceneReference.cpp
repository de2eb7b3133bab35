#include "framework/identity/RuntimeSceneReference.h"

#include "engine/objects/Scene.h"
#include "framework/utility/ListExtensions.h"

void RuntimeSceneReference::Parse(std::string path) {
  _sceneName = path.substr(path.rfind('/') + 1);
  _scenePath = std::move(path);
}

Scene* RuntimeSceneReference::Find() const {
  if (_scenePath.empty()) return nullptr;
  return First(Scenes::All(), &Scene::path, _scenePath);
}
