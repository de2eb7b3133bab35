#pragma once

#include <vector>

#include "engine/objects/SceneObject.h"

// Files store the numbers.
enum class StateType { Standing = 0, Sitting = 1, Sleeping = 2, Dragged = 3 };

// Where the spots of a dirty pet are while it stands, sits or sleeps.
class PetDirtPositionsByState {
 public:
  struct DirtSceneObjects {
    MAYBE Ref<SceneObject> sceneObject;
    Vector2 localPosition;
    float localRotation = 0;  // degrees
  };

  StateType petState = StateType::Standing;
  std::vector<DirtSceneObjects> dirtSceneObjects;

  void Show() const;
  void Hide() const;
};
