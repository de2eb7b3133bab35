/*
 * Runs a storm as an endless routine: a pause, some flashes, then the thunder that belongs to
 * them. Rain starts it, snow stops it, and sunshine changes nothing. _storm holds the one routine
 * that runs.
 */
#include "town/weather/WeatherThunderAndLightning.h"

#include "engine/maths/Lists.h"
#include "engine/time/Random.h"
#include "framework/utility/Debug.h"

void WeatherThunderAndLightning::OnCreate() {
  ShowLightning(false);
  auto* environment = Find<EnvironmentManagerBase>();
  if (!environment) return Debug::LogWarning("No Environment manager found!", this);
  environment->OnWeatherChanged += {this, &WeatherThunderAndLightning::ThunderInRain};
}

void WeatherThunderAndLightning::ThunderInRain(WeatherState state) {
  if (state == WeatherState::rain) StartLightning();
  if (state == WeatherState::snow) StopLightning();
}

void WeatherThunderAndLightning::StartLightning() {
  // Otherwise two storms would switch the same sprites.
  StopLightning();
  if (thunderSounds.empty()) return;
  // An even choice between 0 and 1, made once, so that the whole storm keeps to its range of
  // pauses.
  _storm = Start(Storm(Random::Range(0, 2) == 0 ? randomTimeUntilThunderHeavy : randomTimeUntilThunderLight));
}

void WeatherThunderAndLightning::StopLightning() {
  _storm.Stop();
  // The routine may have been stopped in the middle of a flash, with the sprites still showing.
  ShowLightning(false);
}

Routine WeatherThunderAndLightning::Storm(Vector2 pause) {
  while (true) {
    co_await RealSeconds{Random::Range(pause)};
    const int thunder = Random::Range(0, Count(thunderSounds));
    audioControl->SetAudioClip(thunderSounds[thunder]);
    // The third sound, number 2, comes with 3 flashes: 0.3 seconds at 0.05 for each flash and each
    // dark.
    for (int flash = 0; flash <= thunder; ++flash) {
      ShowLightning(true);
      co_await RealSeconds{timeOfLightning};
      ShowLightning(false);
      co_await RealSeconds{timeOfLightning};
    }
    co_await RealSeconds{delayForThunder};
    audioControl->Execute();
  }
}

void WeatherThunderAndLightning::ShowLightning(bool isShown) {
  for (SpriteRenderer* sprite : Existing(lightningSprites)) sprite->SetEnabled(isShown);
}
