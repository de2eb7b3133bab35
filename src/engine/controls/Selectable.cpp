/*
 * Keeps a control's looks in step with its state. The finger counts, the interactable flag and the
 * selection that Pointers holds are weighed against each other in CurrentState, and nothing here
 * announces a change. Instead OnLateUpdate compares the outcome with the state shown last and lets
 * Show apply a tint, a sprite or an animation trigger when they differ.
 */
#include "engine/controls/Selectable.h"

#include <algorithm>

#include "engine/animation/Animator.h"
#include "engine/controls/Image.h"
#include "engine/controls/Pointers.h"
#include "engine/objects/SceneObject.h"

namespace {

// In the order of the states.
constexpr Color ColorBlock::*kColors[] = {&ColorBlock::normal, &ColorBlock::highlighted, &ColorBlock::pressed,
                                          &ColorBlock::selected, &ColorBlock::disabled};
// Normal has no sprite of its own: its null entry makes Show take the override away again.
constexpr Ref<Sprite> SpriteState::*kSprites[] = {nullptr, &SpriteState::highlighted, &SpriteState::pressed,
                                                  &SpriteState::selected, &SpriteState::disabled};
constexpr std::string AnimationTriggers::*kTriggers[] = {
    &AnimationTriggers::normal, &AnimationTriggers::highlighted, &AnimationTriggers::pressed,
    &AnimationTriggers::selected, &AnimationTriggers::disabled};

}  // namespace

void Selectable::OnCreate() {
  if (!targetGraphic) targetGraphic = Get<Graphic>();
}

// Without a fade, so that it doesn't appear in the looks of an earlier state first.
void Selectable::OnEnable() { Show(0); }

// Whatever changed its state, nobody has to tell.
void Selectable::OnLateUpdate() {
  if (CurrentState() != _shown) Show(colors.fadeDuration);
}

// A finger that is still down when the control goes would otherwise leave it pressed when it comes
// back.
void Selectable::OnDisable() { _fingersDown = _fingersOver = 0; }

// The first match wins: a selected control under a finger is Pressed, turns Selected when the
// finger lifts, and can be Highlighted only while something else is selected.
Selectable::State Selectable::CurrentState() const {
  return !interactable                      ? State::Disabled
         : _fingersDown > 0                 ? State::Pressed
         : Pointers::Get().selected == this ? State::Selected
         : _fingersOver > 0                 ? State::Highlighted
                                            : State::Normal;
}

void Selectable::OnPointerDown(const PointerEvent&) { ++_fingersDown; }

// The release of a press that OnDisable has already forgotten must not bring the count below zero.
void Selectable::OnPointerUp(const PointerEvent&) { _fingersDown = std::max(_fingersDown - 1, 0); }

void Selectable::Show(float seconds) {
  // Noted even if the transition shows nothing, or OnLateUpdate would call again in each frame.
  _shown = CurrentState();
  const auto number = std::size_t(_shown);
  if (transition == Transition::ColorTint && targetGraphic) {
    targetGraphic->SetTint(colors.*kColors[number] * colors.colorMultiplier, seconds);
  } else if (transition == Transition::SpriteSwap) {
    auto* image = As<Image>(targetGraphic.Get());
    if (image) image->overrideSprite = kSprites[number] ? spriteState.*kSprites[number] : nullptr;
  } else if (auto* animator = Get<Animator>(); animator && transition == Transition::Animation) {
    // Clears what earlier states have set, so that only the current state's trigger remains.
    for (const auto trigger : kTriggers) animator->ResetTrigger(animationTriggers.*trigger);
    animator->SetTrigger(animationTriggers.*kTriggers[number]);
  }
}
