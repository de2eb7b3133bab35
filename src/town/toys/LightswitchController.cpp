/*
 * Collects the lamps below the referenced object and drives them together, with one saved flag for
 * each at the same index. Before a save the flags are read back from the lamps, and later starts
 * apply them without sound or events.
 */
#include "town/toys/LightswitchController.h"

#include "framework/rooms/BeforeSave.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/Debug.h"
#include "town/toys/Lamps.h"

void LightswitchController::OnStart() {
  const SceneObject* lights = lightsReference.SceneObject();
  if (!lights) {
    return Debug::LogWarningFormat(this, "{0} Missing GUID component! Lights will not work from {1}",
                                   Class().name, Name());
  }
  BeforeSave({this, &LightswitchController::SaveLightsStates});
  SetupLights(lights);
  // The very first start ignores the saved flags and lights everything silently.
  if (std::exchange(firstStart, false)) return TurnOn(true);
  for (std::size_t i = 0; i < _lights.size(); ++i) Switch(_lights[i], lightElementsSavedState[i]);
}

void LightswitchController::SetupLights(const SceneObject* lights) {
  for (const LampKind kind : {LampKind::SpriteSwap, LampKind::SceneObjectSwap, LampKind::SceneObjectActivator,
                              LampKind::Animator}) {
    if (!_lights.empty() && !findEveryTypeOfActions) break;
    for (ActionBase* light : LampsBelow(lights, kind)) _lights.push_back(light);
  }
  // It grows but does not shrink, so every index in _lights is valid; lamps added at the end begin
  // as off.
  if (lightElementsSavedState.size() < _lights.size()) lightElementsSavedState.resize(_lights.size());
}

void LightswitchController::SaveLightsStates() {
  for (std::size_t i = 0; i < _lights.size(); ++i) {
    // A lamp that is gone keeps its last flag.
    if (_lights[i]) lightElementsSavedState[i] = _lights[i]->IsOn();
  }
}

void LightswitchController::Turn(bool on, bool silent) {
  isOn = on;
  for (std::size_t i = 0; i < _lights.size(); ++i) {
    Switch(_lights[i], on);
    lightElementsSavedState[i] = on;
  }
  (on ? TurnedOn : TurnedOff).Invoke();
  on ? OnTurnedOn() : OnTurnedOff();
  if (!silent) SoundManager::Play(on ? lightsOnSound : lightsOffSound, {.target = transform});
}
