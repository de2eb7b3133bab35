#include "town/toys/LightswitchController.h"

#include "framework/actions/ActionBaseAnimator.h"
#include "framework/actions/ActionSceneObjectActivator.h"
#include "framework/actions/ActionSceneObjectSwap.h"
#include "framework/actions/ActionSpriteSwap.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/Debug.h"

void LightswitchController::OnStart() {
  const SceneObject* lights = lightsReference.SceneObject();
  if (!lights) {
    return Debug::LogWarningFormat(this, "{0} Missing GUID component! Lights will not work from {1}",
                                   Class().name, Name());
  }
  BeforeSave({this, &LightswitchController::SaveLightsStates});
  SetupLights(lights);
  if (std::exchange(firstStart, false)) return TurnOn(true);
  for (std::size_t i = 0; i < _lights.size(); ++i) Switch(i, lightElementsSavedState[i]);
}

void LightswitchController::SetupLights(const SceneObject* lights) {
  AddLights<ActionSpriteSwap>(lights);
  AddLights<ActionSceneObjectSwap>(lights);
  AddLights<ActionSceneObjectActivator>(lights);
  AddLights<ActionBaseAnimator>(lights);
  if (lightElementsSavedState.size() < _lights.size()) lightElementsSavedState.resize(_lights.size());
}

template <class Kind>
void LightswitchController::AddLights(const SceneObject* lights) {
  if (!_lights.empty() && !findEveryTypeOfActions) return;
  for (Kind* light : lights->AllBelow<Kind>()) _lights.push_back(light);
}

void LightswitchController::SaveLightsStates() {
  for (std::size_t i = 0; i < _lights.size(); ++i) {
    if (_lights[i]) lightElementsSavedState[i] = _lights[i]->IsOn();
  }
}

void LightswitchController::Switch(std::size_t light, bool on) {
  if (ActionBase* action = _lights[light]) on ? action->Execute() : action->Revert();
}

void LightswitchController::Turn(bool on, bool silent) {
  isOn = on;
  for (std::size_t i = 0; i < _lights.size(); ++i) {
    Switch(i, on);
    lightElementsSavedState[i] = on;
  }
  (on ? TurnedOn : TurnedOff).Invoke();
  on ? OnTurnedOn() : OnTurnedOff();
  if (!silent) SoundManager::Play(on ? lightsOnSound : lightsOffSound, {.target = transform});
}
