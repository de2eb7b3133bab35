#pragma once

#include "engine/objects/Scene.h"

// Keeps its object, one at the root of a scene, when that scene goes.
class DontDestroyMe : public Component {
 private:
  void OnCreate() override { Scenes::Survive(object); }
};
