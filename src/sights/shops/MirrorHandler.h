#pragma once

#include "engine/objects/SceneObject.h"

// A mirror that shows who stands before it, on devices that can bear that.
class MirrorHandler : public Component {
 public:
  MAYBE Ref<SceneObject> reflection;
  MAYBE Ref<SceneObject> dummyObject;  // a picture in its place

 private:
  void OnStart() override;
};
