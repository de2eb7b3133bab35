#include "framework/shell/QualitySettingsManager.h"

#include <algorithm>
#include <utility>

#include "engine/device/Device.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/Screen.h"
#include "engine/drawing/Window.h"
#include "engine/time/FrameLoop.h"
#include "engine/time/Time.h"

namespace {

constexpr int kEnough = 30;          // frames a second; fewer would be a slide show
constexpr int kSlowestScreen = 20;   // pictures a second; whoever tells of fewer knows nothing
constexpr float kLate = 1.1f;        // lengths of a frame
constexpr int kMostLateFrames = 60;  // more than those on time: a room that opens has a few

}  // namespace

void QualitySettingsManager::HandleAwake(ManagerRunner*) {
  _lateFrames = _roomsToWait = _lastWait = 0;
  FrameLoop::SetFrameRate(FullRate());
  Device::Get().staysAwake = true;
}

int QualitySettingsManager::FullRate() const {
  if (!Window::Get().IsOpen()) return std::min(TargetFramerate, kEnough);
  const int screen = Screen::RefreshRate();
  return screen < kSlowestScreen ? TargetFramerate : std::min(TargetFramerate, screen);
}

// Or all would move in slow motion: each frame is a step of the same length, however long it took.
void QualitySettingsManager::HandleUpdate(ManagerRunner*) {
  const bool wasOpening = std::exchange(_isRoomOpening, !Drawing::IsWorldShown());
  if (wasOpening && !_isRoomOpening) EnterRoom();
  if (_isRoomOpening || FrameLoop::FrameRate() <= kEnough) return;
  const bool isLate = Time::RealFrame() > kLate * Time::Frame();
  _lateFrames = std::max(_lateFrames + (isLate ? 1 : -1), 0);
  if (_lateFrames > kMostLateFrames) SlowDown();
}

// Each time in vain doubles the number of rooms until the next try, so that a device that is slow everywhere
// soon keeps to one rate.
void QualitySettingsManager::SlowDown() {
  FrameLoop::SetFrameRate(kEnough);
  _lateFrames = 0;
  _roomsToWait = _lastWait = std::max(_lastWait * 2, 1);
}

void QualitySettingsManager::EnterRoom() {
  if (_roomsToWait > 0) {
    if (--_roomsToWait == 0) FrameLoop::SetFrameRate(FullRate());
  } else if (_lateFrames == 0) {
    _lastWait = 0;  // the room before was quick enough
  }
}
