#pragma once

#include "engine/maths/Lists.h"
#include "framework/actions/ActionAudioControl.h"
#include "framework/actions/ActionParticleSystemControl.h"
#include "framework/interaction/Clickable.h"

// Each tap makes the fan stronger, by one lamp. The one after the last lamp ends it.
class ExhaustHood : public Component {
 public:
  Ref<SceneObject> onButton, offButton;  // the pictures of its button
  std::vector<Ref<SceneObject>> powerIndicators;
  int index = 0;      // the next lamp to light, or the last one
  bool isOn = false;  // all lamps are lit
  float defaultLifeTime = 1,
        addLifeTime = 0.2f;  // seconds that its smoke lasts, and more for each further lamp
  MAYBE Ref<ActionAudioControl> fanLoop, fanSwitch;
  float defaultVolume = 0.4f, addVolume = 0.25f;

 private:
  void OnStart() override;
  void ChoosePower();
  void PutInOrder();
  int Level() const { return isOn ? Count(powerIndicators) : index; }
};
