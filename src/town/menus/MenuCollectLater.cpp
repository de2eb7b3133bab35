#include "town/menus/MenuCollectLater.h"

#include "engine/time/Random.h"
#include "engine/tween/Tweens.h"
#include "framework/shell/DailyGiftManagerBase.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/shell/sound/SoundManager.h"
#include "town/menus/MenuCharacter.h"
#include "town/menus/MenuManager.h"

namespace {

constexpr float kMinimumScale = 0.8f;
constexpr float kMaximumScale = 1.2f;
constexpr float kStretching = 0.4f;                               // seconds
constexpr float kJumpTweenDuration = 0.25f;                       // seconds
constexpr float kJumpTweenMaxY = 25;                              // layout units
constexpr float kJumpTweenMinDelay = 5, kJumpTweenMaxDelay = 10;  // seconds between two hops

}  // namespace

void MenuCollectLater::OnStart() {
  if (auto* runner = ManagerRunner::FindManagerRunner()) runner->OnUnfocus += {this, &MenuCollectLater::Rest};
  if (auto* gifts = Find<DailyGiftManagerBase>()) {
    gifts->OnCollectLater += {this, &MenuCollectLater::Show};
    gifts->OnCollected += {this, &MenuCollectLater::EndWaiting};
    gifts->OnCollectTry += {this, &MenuCollectLater::EndWaiting};
  }
  const auto* menus = Find<MenuManager>();
  if (MenuCharacter* strip = menus ? menus->menuCharacter.Get() : nullptr) {
    strip->OnOpened += {this, &MenuCollectLater::HideBehindStrip};
    strip->OnClosed += {this, &MenuCollectLater::ComeBack};
  }
  Hide();
}

void MenuCollectLater::Show() {
  BaseMenuItem::Show();
  Rest();
  transform->SetLocalScale(Vector3::kOne);
  StartRepeatingJump();
  WasShown = true;
}

void MenuCollectLater::EndWaiting() {
  WasShown = false;
  Hide();
}

void MenuCollectLater::HideBehindStrip() {
  _hiddenByMenuCharacter = object->IsActive();
  if (_hiddenByMenuCharacter) Hide();
}

void MenuCollectLater::ComeBack() {
  if (std::exchange(_hiddenByMenuCharacter, false)) Show();
}

// --- hopping ---

void MenuCollectLater::Rest() {
  _sequence->Rewind();
  _sequence->Kill();
}

// Each hop goes there and back, and the pause with it.
void MenuCollectLater::StartRepeatingJump() {
  const float pause = Random::Range(kJumpTweenMinDelay, kJumpTweenMaxDelay) / 2;
  Tween* stretch = Tweens::Scale(transform, {kMinimumScale, kMaximumScale, 1}, kStretching);
  Tween* hop = Tweens::MoveLocalY(transform, kJumpTweenMaxY, kJumpTweenDuration);
  _sequence = Tweens::Sequence()
                  ->Insert(pause, stretch->SetEase(Ease::Linear))
                  ->Insert(pause, hop->SetEase(Ease::Linear))
                  ->SetLoops(kEndless, LoopMode::ThereAndBack);
}

// --- a finger ---

void MenuCollectLater::OnPointerDown(const PointerEvent&) {
  Rest();
  transform->SetLocalScale({kMinimumScale, kMinimumScale, 1});
}

void MenuCollectLater::OnPointerUp(const PointerEvent& event) {
  transform->SetLocalScale(Vector3::kOne);
  if (event.isCancelled) return StartRepeatingJump();
  SoundManager::Play(giftPointerUpSound, {.is3D = false});
  if (auto* gifts = Find<DailyGiftManagerBase>()) gifts->ShowCurrentDayGiftWindow();
  Hide();
}
