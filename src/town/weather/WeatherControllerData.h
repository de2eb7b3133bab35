#pragma once

#include "engine/maths/Gradient.h"
#include "engine/objects/DataAsset.h"
#include "engine/objects/SceneObject.h"

// What rain and snow look like.
class WeatherControllerData : public DataAsset {
 public:
  // Light outdoors in rain and snow, from day to night; see FlatLightManagerData.
  NOT_STORED Gradient darkWeatherOutsideFlatLightGradient;
  NOT_STORED Gradient darkWeatherOverrideOutsideFlatLightGradient;
  // One emitter each, with EnvironmentParticles. Copies of it hang side by side at the room's upper limit;
  // its shape's x scale tells how wide a piece of the room each covers. Particles live 1.2 seconds for each
  // unit of the room's height: simulationSpeed makes them fast.
  MAYBE Ref<SceneObject> rain;
  Ref<SceneObject> snow;
};
