#pragma once

#include "engine/objects/Routine.h"
#include "framework/interaction/Clickable.h"

// Stops the cars for whoever wants to cross: each press lets it go over yellow to red, and back after a
// while.
class StreetTrafficLight : public Component {
 public:
  std::vector<Ref<SceneObject>> lights;  // green, yellow, red
  Ref<Clickable> crosswalkClickable;
  float redLightDuration = 5;  // seconds
  Ref<AudioClip> blinkSound;

 private:
  void OnStart() override;
  void Cross();
  Routine ChangeLights();
  void Light(int lamp, bool isOn);
  void Rest();

  RoutineHandle _change;
};
