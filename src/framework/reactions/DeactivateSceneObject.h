#pragma once

#include <vector>

#include "engine/objects/SceneObject.h"

// Hides things when the room opens.
class DeactivateSceneObject : public Component {
 public:
  std::vector<Ref<SceneObject>> objectToSetActiveFalse;

 private:
  void OnStart() override {
    for (SceneObject* thing : Existing(objectToSetActiveFalse)) thing->SetActive(false);
  }
};
