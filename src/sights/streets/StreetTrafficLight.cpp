/*
 * Plays one cycle of the lamps for each accepted press, as a routine that walks a table of steps.
 * The crosswalk's collider is off from the press to the end of the cycle. Rest cuts a running
 * cycle short before a save, and leaves lamps and collider as the end of the cycle would.
 */
#include "sights/streets/StreetTrafficLight.h"

#include "engine/physics/Collider2D.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/ListExtensions.h"

namespace {

constexpr float kBlink = 0.5f;  // seconds, on and off each

enum Lamp { kGreen, kYellow, kRed };

struct LightStep {
  int lamp;
  int blinks;  // 0: it stays on
};
constexpr LightStep kLightSteps[] = {{kGreen, 2}, {kYellow, 1}, {kRed, 0},
                                     {kRed, 2},   {kYellow, 1}, {kGreen, 0}};

}  // namespace

void StreetTrafficLight::OnStart() {
  crosswalkClickable->onPointerTap += {this, &StreetTrafficLight::Cross};
  BeforeSave({this, &StreetTrafficLight::Rest});
}

void StreetTrafficLight::Cross() {
  if (_change.IsRunning()) return;
  Switch(crosswalkClickable->clickableCollider, false);
  _change = Start(ChangeLights());
}

Routine StreetTrafficLight::ChangeLights() {
  for (const LightStep& step : kLightSteps) {
    // The lamp goes out first, also where it is to stay on, and is lit half a second later. With 5
    // seconds of red, the six steps take 2 + 1 + 5.5 + 2 + 1 + 0.5 = 12 seconds.
    Light(step.lamp, false);
    for (int i = 0; i < step.blinks; ++i) {
      co_await Seconds{kBlink};
      Light(step.lamp, true);
      co_await Seconds{kBlink};
      Light(step.lamp, false);
    }
    if (step.blinks > 0) continue;
    co_await Seconds{kBlink};
    Light(step.lamp, true);
    if (step.lamp == kRed) co_await Seconds{redLightDuration};
  }
  Switch(crosswalkClickable->clickableCollider, true);
}

void StreetTrafficLight::Light(int lamp, bool isOn) {
  const Ref<SceneObject>* light = At(lights, lamp);
  // A lamp that is not in the list is passed over, but its step still takes its time.
  if (!light) return;
  (*light)->SetActive(isOn);
  if (isOn) SoundManager::Play(blinkSound, {.target = transform});
}

// The next one who comes finds it green.
void StreetTrafficLight::Rest() {
  if (!_change.IsRunning()) return;
  _change.Stop();
  for (std::size_t lamp = 0; lamp < lights.size(); ++lamp) {
    lights[lamp]->SetActive(lamp == kGreen);
  }
  Switch(crosswalkClickable->clickableCollider, true);
}
