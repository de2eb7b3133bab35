/*
 * Lights a button and a name drawn by chance and plays a sound, all from the same index, then
 * darkens them half a second later.
 */
#include "game/playgrounds/Nimbra1Doorbell.h"

#include "engine/time/Random.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/ListExtensions.h"

namespace {

constexpr float kLit = 0.5f;  // seconds

}  // namespace

void Nimbra1Doorbell::Execute() {
  if (buttonLights.empty()) return;
  // Has to come before the draw, because Darken finds the old lights through _randomLight.
  Darken();
  _randomLight = Random::Range(0, Count(buttonLights));
  Show(true);
  if (const Ref<AudioClip>* sound = At(sounds, _randomLight))
    SoundManager::Play(*sound, {.target = transform});
  // Otherwise the timer of an earlier ring would cut this one short.
  CancelInvoke(&Nimbra1Doorbell::Darken);
  Invoke(&Nimbra1Doorbell::Darken, kLit);
}

void Nimbra1Doorbell::Show(bool isLit) {
  for (auto* lights : {&buttonLights, &nameLights}) {
    const Ref<SceneObject>* light = At(*lights, _randomLight);
    if (light) (*light)->SetActive(isLit);
  }
}
