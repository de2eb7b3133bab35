#pragma once

#include <string>

#include "engine/reflection/Markers.h"

class Scene;

// A scene that may not be loaded. Content writes it as the scene's path, "scenes/Kitchen".
class RuntimeSceneReference {
 public:
  void Parse(std::string path);
  void CheckContent() const;

  bool IsAssigned() const { return !_sceneName.empty(); }
  const std::string& GetSceneName() const { return _sceneName; }
  const std::string& GetScenePath() const { return _scenePath; }
  Scene* Find() const;  // nullptr while it is not loaded

 private:
  STORED std::string _sceneName;
  STORED std::string _scenePath;
};
