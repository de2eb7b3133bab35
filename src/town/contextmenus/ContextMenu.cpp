/*
 * Lets a menu's buttons fly out and back, and tells listeners as soon as either begins. Open and
 * Close give each module a delay and start its tweens, and the later calls of BeOpen and
 * CloseFinish mark the end. Between them isOpen and _isAnimating decide which further calls are
 * refused. Taps reach Choose only through SetUp, which must run for each module that gets a
 * button. Choose closes the menu or lets the button pulse, and starts the auto-close time anew.
 */
#include "town/contextmenus/ContextMenu.h"

#include <algorithm>

#include "engine/drawing/Camera.h"
#include "engine/time/Time.h"
#include "engine/tween/Tweens.h"
#include "framework/shell/InputManager.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/ListExtensions.h"

namespace {

constexpr float kShortest = 0.001f;    // seconds that count as some
constexpr float kUntouchable = 0.2f;   // seconds after opening, for the finger that opened it
constexpr float kBackToSize = 0.1f;    // seconds
constexpr float kLongestPulse = 0.5f;  // seconds
constexpr float kPulse = 1.1f;         // times its size

}  // namespace

// Close returns early for a disabled menu, so there the modules are hidden one by one. Buttons
// filled in here pass through SetUp twice.
void ContextMenu::OnCreate() {
  if (auto* input = Find<InputManager>()) input->pointerDown += {this, &ContextMenu::PointerDown};
  FillModulesFromChildren(false);
  for (int i = 0; i < Count(modules); ++i) SetUp(i);
  if (IsEnabled()) return Close(0, true, true);
  for (ContextMenuModule& module : modules) module.Hide(distance, 0, 0, spin);  // it cannot close
}

void ContextMenu::SetUp(int index) {
  ContextMenuModule& module = modules[index];
  if (!module.interactionBase) return;
  module.interactionBase->object->SetActive(true);
  // Taken off first, so that a repeated SetUp leaves one subscription and a tap calls Choose once.
  module.interactionBase->OnTap -= {this, &ContextMenu::Choose};
  module.interactionBase->OnTap += {this, &ContextMenu::Choose};
  module.Refresh(module.enabled, disabledTint);
  module.interactionBase->Init(index);
}

// Pairs by position: if module 0 has a button already and module 1 has none, module 1 gets the
// second button found, not the first. Folded buttons are inactive, so the search includes those.
void ContextMenu::FillModulesFromTransform(Transform* parent, bool force) {
  std::vector<ContextMenuBase*> buttons;
  parent->object->GetAllBelow(buttons, Inactive::Include);
  for (std::size_t i = 0; i < std::min(buttons.size(), modules.size()); ++i) {
    if (modules[i].interactionBase && !force) continue;
    modules[i].interactionBase = buttons[i];
    SetUp(int(i));
  }
}

// --- opening and closing ---

void ContextMenu::Open(float seconds, bool force, bool silent) {
  if (!IsActiveAndEnabled() || (_isAnimating && !interruptable && !force)) return;
  if (isOpen) {
    // Stands before the test of force, so in these modes even a forced Open closes an open menu.
    if (closeMode == CloseMode::OnButton || closeMode == CloseMode::Toggle) return Close();
    if (!force) return;
  }
  if (seconds < kShortest) seconds = duration;
  _timer = Time::Now();
  if (flipMode != FlipMode::Never) {
    const bool isFlipped =
        std::ranges::any_of(modules, [this](auto& module) { return module.ShouldBeFlipped(flipMode); });
    for (ContextMenuModule& module : modules) module.flippedX = isFlipped;
  } else {
    ShiftIntoView();
  }
  for (std::size_t i = 0; i < modules.size(); ++i) {
    const TweenHandle way = modules[i].Show(distance, seconds, sequencing * float(i));
    if (!way) continue;
    // Hide made the button untappable, and its arrival undoes that if it is enabled. The module is
    // looked up by index because a reference would dangle if the list had grown meanwhile.
    way->onComplete += {this, [this, i] {
                          ContextMenuModule* module = At(modules, int(i));
                          if (module && module->interactionBase) {
                            module->interactionBase->SetActive(module->enabled);
                          }
                        }};
  }
  if (!silent) SoundManager::Play(openClip, {.volume = volume});
  _isAnimating = true;
  CancelInvoke(&ContextMenu::BeOpen);
  Invoke(&ContextMenu::BeOpen, duration + sequencing * float(modules.size()));
  ResetAutoClose();
  Tell(OnMenuOpen, Opened);
}

// At the edge of the view no finger would reach half of its buttons. But they stay beside their thing: the
// view may have left that while it was tapped.
void ContextMenu::ShiftIntoView() {
  const Camera* camera = Camera::Main();
  if (!camera) return;
  std::optional<Bounds> all;
  for (ContextMenuModule& module : modules) {
    // OpenPosition adds the shift, so one left from the last opening would falsify the measured
    // area.
    module.shift = {};
    const auto one = module.OpenArea();
    if (!all) all = one;
    if (one) all->Encapsulate(*one);
  }
  if (!all) return;
  const Rect screen = camera->Area();
  const Vector2 low = camera->ScreenToWorld(screen.Min()), high = camera->ScreenToWorld(screen.Max());
  // How far a span must move along one axis to lie in view, but no further than its own length. In
  // a view from -5 to 5, a span from -7 to -3 moves by 2, while one from -20 to -16 would need 15
  // and moves by 4.
  const auto way = [](float from, float to, float least, float most) {
    const float whole = from < least ? least - from : std::min(most - to, 0.0f);
    return std::clamp(whole, from - to, to - from);
  };
  const Vector3 shift{way(all->Min().x, all->Max().x, low.x, high.x),
                      way(all->Min().y, all->Max().y, low.y, high.y), 0};
  for (ContextMenuModule& module : modules) module.shift = shift;
}

// Until this has run an unforced Close is refused, even if the menu is interruptable.
void ContextMenu::BeOpen() {
  _isAnimating = false;
  isOpen = true;
}

void ContextMenu::Close(float seconds, bool force, bool silent) {
  if (!IsActiveAndEnabled() || (_isAnimating && !interruptable && !force) || (!isOpen && !force)) return;
  if (seconds < 0) seconds = duration;
  const auto count = float(modules.size());
  const float pause = inverseCloseSequence && seconds > 0 ? sequencing : 0;
  for (std::size_t i = 0; i < modules.size(); ++i) {
    // With three buttons and a pause of 0.1 the delays are 0.3, 0.2 and 0.1, so the last button
    // leaves first. The first lands 0.3 after the plain flight time, just when CloseFinish is due.
    modules[i].Hide(distance, seconds, pause * (count - float(i)), spin);
  }
  if (!silent) SoundManager::Play(closeClip, {.volume = volume});
  isOpen = false;
  _isAnimating = seconds > 0;
  CancelInvoke(&ContextMenu::BeOpen);  // it was forced while buttons flew out
  ToggleAutoClose(false);
  CancelInvoke(&ContextMenu::CloseFinish);
  if (_isAnimating) Invoke(&ContextMenu::CloseFinish, seconds + pause * count);
  Tell(OnMenuClose, Closed);
}

void ContextMenu::ResetAutoClose() {
  ToggleAutoClose(false);
  if (autoClose > kShortest) Invoke<ContextMenu>(&ContextMenu::Close, autoClose);
}

void ContextMenu::ToggleAutoClose(bool enable) {
  if (enable) return ResetAutoClose();
  CancelInvoke<ContextMenu>(&ContextMenu::Close);
}

// --- fingers ---

void ContextMenu::Choose(ContextMenuBase* button) {
  if (closeMode == CloseMode::Toggle || closeMode == CloseMode::Never) {
    AnimateTap(button->transform, 1, 1);
  } else {
    // Refused while the menu is still opening; the sound and AnyClicked follow all the same.
    Close();
  }
  SoundManager::Play(clickClip, {.volume = volume});
  ResetAutoClose();
  AnyClicked.Invoke();
}

// The growth begun by Show outlasts the flight, so a tapped button may not have its full size yet.
// It is brought to 1 first, and the curve then leads to 1.1 and back. With a duration of 0.3 the
// pulse takes 0.3 seconds.
void ContextMenu::AnimateTap(Transform* button, float strength, float length) {
  Tweens::Kill(button);
  const float seconds = std::min(duration * length, kLongestPulse);
  Tweens::Scale(button, 1, kBackToSize)->onComplete +=
      {this, [this, button, strength, seconds] {
         Tweens::Scale(button, strength * kPulse, seconds)->SetEase(clickAnimation);
       }};
}

// With a duration of 0.05 and a single button the menu is open after 0.15 seconds, yet a press at
// 0.18 is still ignored.
void ContextMenu::PointerDown() {
  if (closeMode == CloseMode::Always && Time::Now() - _timer >= kUntouchable) Close();
}

// --- single buttons ---

void ContextMenu::ChangeButtonState(int index, bool enabled, bool active) {
  ContextMenuModule* module = At(modules, index);
  if (!module) return;
  module->enabled = enabled;
  module->Refresh(active, disabledTint);
}

void ContextMenu::ChangeButtonDisableTint(int index, Color color) {
  ContextMenuModule* module = At(modules, index);
  if (!module) return;
  module->disabledTint = color;
  module->disabledTintUsage = ContextMenuModule::TintUsage::Custom;
}

void ContextMenu::ChangeButtonDisableTint(int index) {
  if (auto* module = At(modules, index)) module->disabledTintUsage = ContextMenuModule::TintUsage::Default;
}
