/*
 * Silences the game while at least one full-screen object lives, and holds handles that keep
 * interruptions and input away for the lifetime of each object.
 */
#include "market/advertising/ads/FullScreen.h"

#include "engine/audio/AudioListener.h"
#include "engine/time/PerGame.h"
#include "framework/shell/InputManager.h"
#include "framework/shell/ManagerRunner.h"

namespace {

PerGame<int> screens;  // at the moment

void SetVolume(float volume) {
  if (auto* ears = AudioListener::Current()) ears->volume = volume;
}

}  // namespace

FullScreen::FullScreen() {
  ++*screens;
  SetVolume(0);
  if (auto* runner = ManagerRunner::FindManagerRunner()) _peace = runner->DoNotInterrupt.GetHandle();
  if (auto* input = Find<InputManager>()) _noFingers = input->SwitchOff();
}

FullScreen::~FullScreen() {
  // With two screens open, the first to go leaves a count of 1 and the silence stays; the second
  // brings it to 0.
  if (--*screens == 0) SetVolume(1);
}
