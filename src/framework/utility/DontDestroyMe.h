#pragma once

#include "engine/objects/Scene.h"
#include "framework/utility/Framework.h"

namespace Framework::Utility {

// Keeps its object, one at the root of a scene, when that scene goes.
class DontDestroyMe : public Component {
 private:
  void OnCreate() override { Scenes::Survive(object); }
};

}  // namespace Framework::Utility
