#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/objects/SceneObject.h"

// A doorbell with several buttons. Whichever is tapped, a neighbour drawn by chance answers.
class Nimbra1Doorbell : public Component {
 public:
  std::vector<Ref<SceneObject>> buttonLights, nameLights;
  std::vector<Ref<AudioClip>> sounds;

  void Execute();

 private:
  void Show(bool isLit);
  void Darken() { Show(false); }

  int _randomLight = 0;
};
