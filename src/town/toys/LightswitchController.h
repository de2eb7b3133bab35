#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/objects/Event.h"
#include "framework/actions/ActionBase.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/identity/GuidComponent.h"

// Switches all lamps of a room at once. Each is an action that is on while the lamp shines. The next time
// every lamp is as it was left, also one that a child has switched by itself.
class LightswitchController : public Component {
 public:
  bool findEveryTypeOfActions = false;  // otherwise only those of the first kind that there is
  GuidReference lightsReference;        // the lamps are below this object
  Ref<AudioClip> lightsOnSound, lightsOffSound;
  std::vector<bool> lightElementsSavedState;
  NAMED("_firstStart") bool firstStart = true;
  NAMED("_isOn") bool isOn = false;
  FrameworkEvent TurnedOn, TurnedOff;

  Event<> OnTurnedOn, OnTurnedOff;

  void ToggleLights() { isOn ? TurnOff(false) : TurnOn(false); }
  void TurnOn(bool silent) { Turn(true, silent); }
  void TurnOff(bool silent) { Turn(false, silent); }

 private:
  void OnStart() override;
  void SetupLights(const SceneObject* lights);
  void SaveLightsStates();
  void Turn(bool on, bool silent);

  std::vector<Ref<ActionBase>> _lights;
};
