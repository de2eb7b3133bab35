#pragma once

#include "engine/objects/Routine.h"
#include "framework/actions/ActionAudioControl.h"
#include "framework/actions/ActionParticleSystemControl.h"
#include "framework/actions/ActionSceneObjectSwap.h"
#include "framework/actions/ActionSpriteTint.h"

// A pipe that bursts some time after the child has come in, and leaks until it is repaired.
class PipeRepairZone : public Component {
 public:
  bool breaked = false;
  Ref<ActionParticleSystemControl> psControl;     // the water
  MAYBE Ref<ActionSceneObjectSwap> swapTextures;  // the whole pipe and the broken one
  MAYBE Ref<ActionSpriteTint> tintAction;
  MAYBE Ref<ActionAudioControl> pipeBreakAc;  // without it the pipe never begins to leak by itself
  Ref<ActionAudioControl> pipeLeakAc;

  void RepairPipeZone();
  void BreakOrNot();
  bool CalculateTime();  // whether it is time to burst

 private:
  void OnCreate() override;
  void OnStart() override;
  void GoOn();
  void StayWhole() { CancelInvoke(&PipeRepairZone::BreakOrNot); }
  Routine Break();
  Routine Leak();

 public:
  // Kept for files.
  KEPT_BEFORE(breaked) bool firstTime = true;
};
