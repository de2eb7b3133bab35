#pragma once

#include <vector>

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"

// Scenery that seems deep: its layers shift when the device is tilted, each a little more than the one
// before.
class Paralax : public Component {
 public:
  NOT_STORED std::vector<Ref<SceneObject>> layers;  // the first one stays where it is

 private:
  void OnUpdate() override;

  float _tilt = 0;  // follows the device's, from -1 to 1
};
