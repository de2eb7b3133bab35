/*
 * Smooths the device's tilt and then lets the layers glide towards their shares of it, frame by
 * frame.
 */
#include "town/toys/Paralax.h"

#include "engine/device/Device.h"
#include "engine/time/Time.h"
#include "framework/utility/space/TransformExtensions.h"

namespace {

constexpr float kDistance = 0.2f;  // world units from layer to layer
constexpr float kSpeed = 14;       // of the layers
constexpr float kCalm = 6;         // hands tremble
constexpr float kMostTilt = 0.4f;

}  // namespace

void Paralax::OnUpdate() {
  const float tilt = Clamp(Device::Get().tilt, -kMostTilt, kMostTilt) / kMostTilt;
  _tilt = Lerp(_tilt, tilt, kCalm * Time::Frame());
  for (std::size_t i = 0; i < layers.size(); ++i) {
    if (!layers[i]) continue;
    // A smoothed tilt of 0.5 sends layer 3 to 3 * 0.2 * 0.5 = 0.3 units. Empty entries still count
    // in i.
    const float goal = float(i) * kDistance * _tilt;
    SetLocalXPosition(layers[i], Lerp(GetLocalXPosition(layers[i]), goal, kSpeed * Time::Frame()));
  }
}
