/*
 * Hangs a row of rain emitters and one of snow emitters along the top of a room and fades them
 * with the weather. Init makes the parent they hang on, SetUpWeatherForRoom fits both rows to a
 * room, and ControlWeatherEffects starts and stops them and sets the light outdoors. The last two
 * do nothing as long as _manager is unset. The rows are kept from room to room, so a room has to
 * be set up before its weather is started.
 */
#include "town/weather/WeatherController.h"

#include "engine/objects/Copy.h"
#include "engine/particles/ParticleSystem.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/utility/Debug.h"
#include "town/weather/EnvironmentManager.h"
#include "town/weather/EnvironmentParticles.h"

namespace {

constexpr float kLifetimePerHeight = 1.2f;  // seconds for each unit of height
constexpr float kFade = 0.5f;               // seconds

}  // namespace

void WeatherController::Init(EnvironmentManager* manager) {
  // Both rows begin empty, because new copies are to hang on the new _sky.
  _rain.clear();
  _snow.clear();
  if (!data) return Debug::LogError("No WeatherControllerData was given to the WeatherController!");
  _manager = manager;
  _sky = SceneObject::Create("WeatherEffectParent", manager->GetManagerRunner()->transform)->transform;
}

void WeatherController::SetUpWeatherForRoom(const Room& room) {
  if (!_manager) return;
  _sky->SetPosition({room.LeftLimit, room.UpperLimit, 0});
  SetUpWeatherEffectForRoom(data->rain, _rain, room);
  SetUpWeatherEffectForRoom(data->snow, _snow, room);
  // The emitters may still be raining from the room before, and ControlWeatherEffects leaves them
  // alone indoors. So they are stopped here, without a fade.
  if (room.environmentType == EnvironmentType::Outdoors) return;
  StopRain(0);
  StopSnow(0);
}

// In a row along the top of the room.
void WeatherController::SetUpWeatherEffectForRoom(const SceneObject* original, Emitters& emitters,
                                                  const Room& room) {
  // Inactive ones count too, so an original that is switched off still tells its width. Without a
  // width there is no row, and nothing is divided by 0.
  const auto* system = original ? original->GetBelow<ParticleSystem>(Inactive::Include) : nullptr;
  const float width = system ? system->shape.scale.x : 0;
  if (width <= 0) return;
  // Rounded up, so that no gap is left at the right: a room 25 wide with emitters of 10 gets 3.
  const int count = CeilToInt((room.RightLimit - room.LeftLimit) / width);
  // The row only grows. A narrower room switches off what it has too many of, and a wider one
  // later takes these again.
  while (Count(emitters) < count) {
    SceneObject* emitter = Copy(original, _sky);
    emitter->name = original->name + std::to_string(emitters.size());
    emitters.push_back(emitter->GetOrAdd<EnvironmentParticles>());
  }
  for (int i = 0; i < Count(emitters); ++i) {
    EnvironmentParticles* emitter = emitters[i];
    emitter->object->SetActive(i < count);
    // Each hangs in the middle of its piece: with a width of 10 at 5, 15 and 25 from the left
    // limit.
    emitter->transform->SetLocalPosition({width * (float(i) + 0.5f), 0, 0});
    emitter->object->VisitBelow<ParticleSystem>([&](ParticleSystem* one) {
      // The upper limit serves as the height, counted from 0: at 10 a particle lives 12 seconds.
      one->lifetime = room.UpperLimit * kLifetimePerHeight;
      return false;
    });
  }
}

void WeatherController::ControlWeatherEffects(WeatherState state, const Room* room) {
  if (!_manager) return;
  const bool isSunny = state == WeatherState::sunny;
  if (room && room->environmentType == EnvironmentType::Outdoors) {
    // What ends is stopped before the other starts, so listeners hear of the end of rain before
    // the start of snow. The stop events also come when nothing was falling.
    if (state != WeatherState::rain) StopRain(kFade);
    if (state != WeatherState::snow) StopSnow(kFade);
    if (state == WeatherState::rain) StartRain();
    if (state == WeatherState::snow) StartSnow();
  }
  // The light changes even where there is no room or it lies indoors; nullopt stands for sunshine.
  if (!_manager->flatLightManager) return;
  _manager->flatLightManager->SetOutsideLight(isSunny
                                                  ? std::nullopt
                                                  : std::optional(FlatLightController::OutsideLight{
                                                        data->darkWeatherOutsideFlatLightGradient,
                                                        data->darkWeatherOverrideOutsideFlatLightGradient}));
}

void WeatherController::Start(const Emitters& emitters) {
  for (EnvironmentParticles* emitter : emitters) {
    // Those beyond the room's right limit were made inactive by SetUpWeatherEffectForRoom and stay
    // out of it.
    if (emitter->object->IsActive()) emitter->FadeIn(kFade);
  }
}

void WeatherController::Stop(const Emitters& emitters, float seconds) {
  for (EnvironmentParticles* emitter : emitters) emitter->FadeOut(seconds);
}

void WeatherController::StartRain() {
  Start(_rain);
  _manager->onRainStart();
}

void WeatherController::StopRain(float seconds) {
  Stop(_rain, seconds);
  _manager->onRainStop();
}

void WeatherController::StartSnow() {
  Start(_snow);
  _manager->onSnowStart();
}

void WeatherController::StopSnow(float seconds) {
  Stop(_snow, seconds);
  _manager->onSnowStop();
}
