#pragma once

#include <string>
#include <vector>

#include "engine/objects/Component.h"

// Notes for designers which other scenes go with this one.
class LoadScenes : public Component {
 public:
  struct SceneInfo {
    std::string name;
    bool shouldLoad = false;
  };
  std::vector<SceneInfo> scenes;
};
