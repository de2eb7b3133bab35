#pragma once

#include "engine/maths/Vector.h"
#include "engine/objects/Component.h"

// Small hands miss small things. To a finger that meets nothing, each of them is as large as the finger, and
// the nearest one gets it.
class Aim : public Component {
 private:
  void OnStart() override;
  void BeforeDown(Vector2 place, int pointerID, int pointerIndex);
};
