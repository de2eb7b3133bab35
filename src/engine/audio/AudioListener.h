#pragma once

#include "engine/objects/Component.h"
#include "engine/reflection/Markers.h"

// The ears of the player, mostly on the camera. There is one at a time: the last that became active.
class AudioListener : public Component {
 public:
  RUNTIME float volume = 1;  // of everything that is heard

  static AudioListener* Current();  // nullptr when there is none

 private:
  void OnEnable() override;
  void OnDisable() override;
};
