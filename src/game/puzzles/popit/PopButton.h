#pragma once

#include "engine/maths/AnimationCurve.h"
#include "engine/objects/Event.h"
#include "engine/objects/SceneObject.h"

// A raised button. It pops once, and a little Fuel flies off.
class PopButton : public Component {
 public:
  Ref<SceneObject> popSprites;  // how it looks as long as it is raised
  Ref<Transform> fuel;
  AnimationCurve yMovementCurve;  // of the Fuel's way

  Event<> OnPopped;

  void Pop();
};
