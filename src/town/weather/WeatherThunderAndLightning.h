#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "framework/actions/ActionAudioControl.h"
#include "framework/shell/EnvironmentManagerBase.h"

// A thunderstorm: lightning flashes, and soon after it thunders. It begins with the rain and goes on in
// sunshine, until it snows or the child leaves the room.
class WeatherThunderAndLightning : public Component {
 public:
  std::vector<Ref<SpriteRenderer>> lightningSprites;
  // Seconds until the next flash, from and to. Each storm is of one kind.
  Vector2 randomTimeUntilThunderHeavy{5, 15};
  Vector2 randomTimeUntilThunderLight{15, 60};
  float delayForThunder = 0.5f;               // after the last flash
  float timeOfLightning = 0.05f;              // of a flash, and of the dark after it
  std::vector<Ref<AudioClip>> thunderSounds;  // the first comes with one flash, the second with two ...
  Ref<ActionAudioControl> audioControl;

  void StartLightning();  // in place of the present storm
  void StopLightning();

 private:
  using WeatherState = EnvironmentManagerBase::WeatherState;

  void OnCreate() override;
  void ThunderInRain(WeatherState state);
  Routine Storm(Vector2 pause);
  void ShowLightning(bool isShown);

  RoutineHandle _storm;
};
