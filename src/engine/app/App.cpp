#include "engine/app/App.h"

#include <malloc.h>

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <limits>
#include <thread>
#include <utility>

#include "engine/audio/Speakers.h"
#include "engine/controls/Layout.h"
#include "engine/device/Crashes.h"
#include "engine/device/Device.h"
#include "engine/device/Settings.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/Screen.h"
#include "engine/drawing/Window.h"
#include "engine/input/Touch.h"
#include "engine/objects/World.h"
#include "engine/scenes/Resources.h"
#include "engine/time/MainThread.h"
#include "engine/time/Rest.h"
#include "engine/time/Time.h"

namespace {

constexpr int kWindowWidth = 1280, kWindowHeight = 720;  // until the player changes it
constexpr double kShortestSleep = 60;                    // seconds, after which the game comes back

// Each door needs much memory for its pictures, and soon frees what the last room had. New memory from the
// system is slow, so what is free stays for the next doors.
void KeepFreeMemory() {
  constexpr int kLargestInHeap = 32 << 20;  // bytes; what is larger goes back at once
  mallopt(M_ARENA_MAX, 1);                  // what workers no longer need serves the game, too
  mallopt(M_MMAP_THRESHOLD, kLargestInHeap);
  mallopt(M_TRIM_THRESHOLD, std::numeric_limits<int>::max());
}

void Quit() { Device::Get().isQuitting = true; }

}  // namespace

App::App(const std::string& contentFolder) : _asleep(Device::Get().SecondsAsleep()) {
  KeepFreeMemory();
  Crashes::Survive();
  Resources::Open(contentFolder);
  Window& window = Window::Get();
  window.onExpose += {this, &App::TakeScreen};
  window.onFocus += {this, &App::TakeFocus};
  window.onMinimise += {this, &App::TakeMinimised};
  window.onClose += {this, [] { Quit(); }};
  window.onLost += {this, &App::EndAtOnce};
  TakeScreen();
}

App::~App() { EndGame(); }

void App::OpenWindow(const std::string& title, bool fillsScreen) {
  Window::Get().Open(title, kWindowWidth, kWindowHeight, fillsScreen);
  Speakers::Get().Open();
  TakeScreen();
}

void App::Start(std::string_view scene) { Scenes::Load(scene); }

void App::Run() {
  using Clock = std::chrono::steady_clock;
  auto due = Clock::now();
  while (!Device::Get().isQuitting) {
    Step();
    // What took too long is not caught up, and nobody rests while a scene is on its way.
    const auto frame = std::chrono::microseconds(1'000'000 / FrameLoop::FrameRate());
    due = std::max(Scenes::AreLoading() ? due : due + frame, Clock::now());
    std::this_thread::sleep_until(due);
  }
  SetInFront(false);
}

void App::Step() {
  Window::Get().Pump();
  if (HasSlept() && _isInFront) {  // many desktops leave the focus where it was
    SetInFront(false);
    SetInFront(true);
  }
  Window::Get().KeepAwake(_isInFront && Device::Get().staysAwake);
  if (!_isInFront || Device::Get().isQuitting) return;
  FrameLoop::Step();
  GiveBackMemory();
}

// The machine, since the last frame.
bool App::HasSlept() {
  const double asleep = Device::Get().SecondsAsleep();
  return asleep > std::exchange(_asleep, asleep) + kShortestSleep;
}

// More and more is free after each door. Behind one nobody sees the frame that gives it back, but then the
// next rooms need new memory: so not behind each.
void App::GiveBackMemory() {
  constexpr double kPause = 180;  // seconds
  if (Drawing::IsWorldShown() || Time::Now() < _lastGiveBack + kPause) return;
  malloc_trim(0);
  _lastGiveBack = Time::Now();
}

void App::SetInFront(bool isInFront) {
  if (_isInFront == isInFront) return;
  Touches::CancelAll();  // also what was meant for another app
  if (!isInFront) Rest::Begin();
  _isInFront = isInFront;
  World::Get().TellFocus(isInFront);
  World::Get().TellPause(!isInFront);
  if (isInFront) return;
  Settings::Flush();
  malloc_trim(0);  // others need it now
}

// Somebody logs out. What is left of the window is of no use to anybody.
void App::EndAtOnce() {
  SetInFront(false);
  Workers::WaitUntilIdle();
  std::_Exit(EXIT_SUCCESS);
}

void App::TakeScreen() {
  Device& device = Device::Get();
  device.screenWidth = Screen::Width();
  device.screenHeight = Screen::Height();
  device.dotsPerInch = Window::Get().DotsPerInch();
  Screen::SetRefreshRate(Window::Get().RefreshRate());
  if (_isInFront) return;
  // No frame will do it.
  Layout::Update();
  Drawing::DrawScreen();
}

void App::TakeFocus(bool hasFocus) {
  _hasFocus = hasFocus;
  SetInFront(_hasFocus && !_isMinimised);
}

void App::TakeMinimised(bool isMinimised) {
  _isMinimised = isMinimised;
  SetInFront(_hasFocus && !_isMinimised);
}
