#pragma once

#include "framework/actions/ActionAudioControl.h"
#include "framework/actions/ActionParticleSystemControl.h"
#include "framework/interaction/Clickable.h"

// A machine with a lever: the further to the right, the louder it hums and the more it smokes. It is silent
// until somebody moves it.
class Nimbra1SmokeExhaustSecond : public Component {
 public:
  Ref<Transform> dragTrans;  // the lever
  Ref<Clickable> click;
  Ref<Transform> line;  // a gauge: it gets shorter as the lever goes to the right
  Ref<ActionAudioControl> audioControl;
  Ref<ActionParticleSystemControl> psControl;
  float minWorldValue = 0, maxWorldValue = 0;  // ends of the lever's way, along x

 private:
  void OnStart() override;
  void Tap(UpInputData finger) { MoveLever(finger.worldPosition.x); }
  void Hold(HoldInputData finger);
  void MoveLever(float x);
  void Smoke(float part);

  Vector2 _lastPosition;
};
