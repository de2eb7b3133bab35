#include "framework/shell/QualitySettingsManager.h"

#include <algorithm>

#include "engine/device/Device.h"
#include "engine/drawing/Window.h"
#include "engine/time/FrameLoop.h"
#include "engine/time/Time.h"

namespace {

constexpr int kEnough = 30;          // frames a second; fewer would be a slide show
constexpr float kLate = 1.2f;        // lengths of a frame
constexpr int kMostLateFrames = 60;  // more than those on time: a room that opens has a few

}  // namespace

void QualitySettingsManager::HandleAwake(ManagerRunner*) {
  _lateFrames = 0;
  FrameLoop::SetFrameRate(Window::Get().IsOpen() ? TargetFramerate : std::min(TargetFramerate, kEnough));
  Device::Get().staysAwake = true;
}

// Or all would move in slow motion: each frame is a step of the same length, however long it took.
void QualitySettingsManager::HandleUpdate(ManagerRunner*) {
  if (FrameLoop::FrameRate() <= kEnough) return;
  const bool isLate = Time::RealFrame() > kLate * Time::Frame();
  _lateFrames = std::max(_lateFrames + (isLate ? 1 : -1), 0);
  if (_lateFrames > kMostLateFrames) FrameLoop::SetFrameRate(kEnough);
}
