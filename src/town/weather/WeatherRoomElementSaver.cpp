/*
 * Turns the time that rain or snow lasts into a progress from 0 to 1 and tells the room's elements
 * to grow or shrink from there. The first weather that is reported goes to Begin, which compares
 * it with the saved one; later changes go through Settle and then Tell. Settle also runs before a
 * save, so that the stored progress is up to date.
 */
#include "town/weather/WeatherRoomElementSaver.h"

#include "engine/time/Time.h"
#include "framework/rooms/BeforeSave.h"

// The manager tells the weather after each room load, when all scenes of the room are there.
void WeatherRoomElementSaver::OnStart() {
  if (auto* environment = Find<EnvironmentManagerBase>()) {
    environment->OnWeatherChanged += {this, &WeatherRoomElementSaver::FollowWeather};
  }
  BeforeSave({this, &WeatherRoomElementSaver::Settle});
}

void WeatherRoomElementSaver::FollowWeather(WeatherState state) {
  if (!std::exchange(_hasBegun, true)) return Begin(state);
  if (state == savedWeatherState) return;
  // This needs the old savedWeatherState, which decides what has grown since _since, so it comes
  // before the new state is set.
  Settle();
  Tell(savedWeatherState, false, false);
  savedWeatherState = state;
  Tell(state, true, false);
}

// What was left in other weather melts from its full height.
void WeatherRoomElementSaver::Begin(WeatherState state) {
  if (state != savedWeatherState) {
    rainProgressPercent = snowProgressPercent = 0;
    // Sunshine has no progress and leaves nothing to melt.
    if (float* left = ProgressIn(savedWeatherState)) *left = 1;
    Tell(savedWeatherState, false, true);
  }
  savedWeatherState = state;
  Tell(state, true, true);
  _since = Time::Now();
}

void WeatherRoomElementSaver::Settle() {
  // The start of the next stretch is set in the same step, so no time is counted twice.
  const auto seconds = float(Time::Now() - std::exchange(_since, Time::Now()));
  for (const WeatherState state : {WeatherState::rain, WeatherState::snow}) {
    float& progress = *ProgressIn(state);
    const bool grows = state == savedWeatherState;
    // With 20 seconds to grow and 5 to shrink, 10 seconds of rain bring 0 to 0.5, and one second
    // of sunshine then takes it to 0.3.
    progress =
        Clamp01(progress + (grows ? seconds / growAnimationDuration : -seconds / shrinkAnimationDuration));
  }
}

float* WeatherRoomElementSaver::ProgressIn(WeatherState state) {
  switch (state) {
    case WeatherState::sunny:
      return nullptr;
    case WeatherState::rain:
      return &rainProgressPercent;
    case WeatherState::snow:
      return &snowProgressPercent;
  }
  return nullptr;
}

void WeatherRoomElementSaver::Tell(WeatherState state, bool grows, bool firstStart) {
  const SceneObject* parent = weatherElementsParent.SceneObject();
  if (!parent) return;
  using Type = WeatherRoomElementBase::WeatherElementType;
  const auto tellAll = [&](Type type, float progress) {
    parent->VisitBelow<WeatherRoomElementBase>([&](WeatherRoomElementBase* element) {
      // The elements work out their remaining time from these two, so they must have them before
      // they are told.
      element->Setup(growAnimationDuration, shrinkAnimationDuration);
      grows ? element->GrowElements(type, progress, firstStart)
            : element->ShrinkElements(type, progress, firstStart);
      return false;
    });
  };
  switch (state) {
    case WeatherState::sunny:
      return;
    case WeatherState::rain:
      return tellAll(Type::Rain, rainProgressPercent);
    case WeatherState::snow:
      return tellAll(Type::Snow, snowProgressPercent);
  }
}
