#pragma once

#include "framework/shell/sound/LoopedSound.h"

// Sends something along a way.
class Nimbra1PinkHatSign : public Component {
 public:
  std::vector<Vector3> points;  // relative to the parent of theObject
  Ref<SceneObject> theObject;
  float timeToMove = 0;  // seconds for all of it
  Ref<AudioClip> sound;  // hums from then on

  void Execute();

 private:
  LoopedSound _hum;
};
