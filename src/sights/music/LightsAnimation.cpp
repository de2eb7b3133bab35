#include "sights/music/LightsAnimation.h"

#include "framework/interaction/Clickable.h"

void LightsAnimation::OnStart() {
  if (auto* click = Get<Clickable>()) click->onPointerTap += {this, &LightsAnimation::LightsController};
  if (!isOn) return;
  SetAll(false);  // the child left in the middle of a pattern
  Show(currentAnimation);
}

void LightsAnimation::LightsController() {
  StopRoutines();
  SetAll(false);
  if (disableOnTap && isOn) {
    isOn = false;
    if (currentAnimation == kAllOn) currentAnimation = -1;
    return;
  }
  currentAnimation = (currentAnimation + 1) % kPatternCount;
  Show(currentAnimation);
}

void LightsAnimation::Show(int pattern) {
  isOn = pattern != kOff;
  if (lightsList.empty()) return;
  if (pattern == kChase) Start(Chase());
  if (pattern == kAlternate) Start(Alternate());
  if (pattern == kFillAndEmpty) Start(FillAndEmpty());
  if (pattern == kAllOn) SetAll(true);
}

// --- lamps ---

void LightsAnimation::SetAll(bool lit) {
  for (SceneObject* lamp : Existing(lightsList)) lamp->SetActive(lit);
}

void LightsAnimation::Switch(SceneObject* lamp, bool lit) {
  if (lightSound) lightSound->Execute();
  if (lamp) lamp->SetActive(lit);
}

void LightsAnimation::SetEverySecond(std::size_t first, bool lit) {
  for (std::size_t i = first; i < lightsList.size(); i += 2) Switch(lightsList[i], lit);
}

// --- patterns ---

Routine LightsAnimation::Chase() {
  while (isOn) {
    for (std::size_t i = 0; i < lightsList.size(); ++i) {
      Switch(lightsList[i], true);
      co_await Seconds{animation1Delay};
      if (lightsList[i]) lightsList[i]->SetActive(false);
      co_await Seconds{animation1Delay};
    }
    onFirstAnimationEnded.Invoke();
  }
}

Routine LightsAnimation::Alternate() {
  while (isOn) {
    SetEverySecond(0, true);
    co_await Seconds{animation2Delay};
    SetEverySecond(0, false);
    SetEverySecond(1, true);
    co_await Seconds{animation2Delay};
    SetEverySecond(1, false);
  }
}

Routine LightsAnimation::FillAndEmpty() {
  while (isOn) {
    for (const bool lit : {true, false}) {
      for (std::size_t i = 0; i < lightsList.size(); ++i) {
        Switch(lightsList[i], lit);
        co_await Seconds{animation3FirstDelay};
      }
      if (lit) co_await Seconds{animation3SecondDelay};
    }
  }
}
