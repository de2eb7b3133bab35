/*
 * Finds the lamps once at the start and keeps them as one flat list, where each names its
 * LightElement and its row in that element's isOn. Both the switch and the restoring at the start
 * go through Drive, which writes the flag and sets the action.
 */
#include "sights/appliances/Lightswitch.h"

#include "framework/actions/ActionBaseAnimator.h"
#include "framework/rooms/BeforeSave.h"

void Lightswitch::OnStart() {
  BeforeSave({this, &Lightswitch::Remember});
  FindLamps();
  if (firstLights) return SetLights();
  for (const Lamp& lamp : _lamps) Drive(lamp, lights[lamp.element].isOn[lamp.row]);
}

void Lightswitch::FindLamps() {
  for (std::size_t i = 0; i < lights.size(); ++i) {
    LightElement& element = lights[i];
    const SceneObject* at = element.lights ? element.lights->crossSceneReference.SceneObject() : nullptr;
    if (!at) continue;
    const std::vector<ActionBase*> actions = LampsBelow(at, element.lightType);
    // A changed number of lamps means the rows no longer fit, so all flags fall back to off.
    if (element.isOn.size() != actions.size()) element.isOn.assign(actions.size(), false);
    for (std::size_t row = 0; row < actions.size(); ++row) _lamps.push_back({actions[row], i, row});
  }
}

void Lightswitch::SwitchLights() {
  SetLights(isOn = !isOn);
  (isOn ? turnedOn : turnedOff).Invoke();
}

void Lightswitch::SetLights(bool on) {
  // A lamp with isOnByDefault gets the opposite: with the switch on, its action is off and it
  // shines.
  for (const Lamp& lamp : _lamps) Drive(lamp, on != lights[lamp.element].isOnByDefault);
}

void Lightswitch::Drive(const Lamp& lamp, bool execute) {
  LightElement& element = lights[lamp.element];
  element.isOn[lamp.row] = execute;
  auto* animator = As<ActionBaseAnimator>(lamp.action.Get());
  if (animator) animator->dispatchEvents = element.dispatchAnimatorEvents;
  Switch(lamp.action, execute);
  if (animator) animator->dispatchEvents = true;
}

void Lightswitch::Remember() {
  firstLights = false;
  for (const Lamp& lamp : _lamps) {
    if (lamp.action) lights[lamp.element].isOn[lamp.row] = lamp.action->IsOn();
  }
}
