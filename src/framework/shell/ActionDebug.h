#pragma once

#include "engine/objects/SceneObject.h"
#include "framework/utility/Debug.h"

// Something to wire events to while a room is being made.
class ActionDebug : public Component {
 public:
  void PrintMessage(const std::string&) {}
  void PrintSceneObject(SceneObject*) {}

 private:
  void OnStart() override {
    Debug::LogWarning("<color=red><b>Please remove all instances of the Print script!</b></color>");
  }
};
