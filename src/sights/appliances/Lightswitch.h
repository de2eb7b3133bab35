#pragma once

#include "framework/events/FrameworkEvent.h"
#include "town/components/DynamicGetters.h"
#include "town/toys/Lamps.h"

// Switches lamps of the scenery, which no save knows: it remembers each as it was left, also one that was
// switched by itself. At first all are as the switch is.
class Lightswitch : public Component {
 public:
  class LightElement {
   public:
    LampKind lightType = LampKind::Animator;
    bool dispatchAnimatorEvents = false;    // animators tell what the switch does to them
    MAYBE Ref<DynamicGetReference> lights;  // they are on that object and below it
    bool isOnByDefault = false;             // they shine while their action is off
    std::vector<bool> isOn;                 // whether the action of each is on
  };

  std::vector<LightElement> lights;
  bool isOn = false;
  FrameworkEvent turnedOn, turnedOff;
  bool firstLights = true;  // until the room is first saved

  void SwitchLights();
  // These tell no event.
  void TurnOn() { SetLights(isOn = true); }
  void TurnOff() { SetLights(isOn = false); }
  void SetLights() { SetLights(isOn); }
  void SetLights(bool on);

 private:
  struct Lamp {
    Ref<ActionBase> action;
    std::size_t element, row;
  };

  void OnStart() override;
  void FindLamps();
  void Drive(const Lamp& lamp, bool execute);
  void Remember();

  std::vector<Lamp> _lamps;
};
