#include "framework/actions/modules/ActionModuleSpriteTint.h"

#include "framework/utility/space/SpriteColor.h"

namespace Framework::Actions {

using Utility::GetSpriteColor;
using Utility::SetSpriteColor;

// --- which sprites ---

void ActionModuleSpriteRenderer::FindSprites(Transform* target) {
  if (_foundOn == target && !forceInit && !_sprites.empty()) return;
  _foundOn = target;
  _sprites.clear();
  target->object->VisitBelow<SpriteRenderer>(
      [this](SpriteRenderer* sprite) {
        _sprites.push_back(sprite);
        return !recursive;
      },
      Inactive::Include);
}

std::vector<SpriteRenderer*> ActionModuleSpriteRenderer::Sprites() const {
  std::vector<SpriteRenderer*> there;
  for (SpriteRenderer* sprite : _sprites) {
    if (sprite && sprite->transform->IsBelow(_foundOn)) there.push_back(sprite);
  }
  return there;
}

// --- their colours ---

Color ActionModuleSpriteTint::Goal(const SpriteRenderer* sprite, const Color& wanted) const {
  const Color present = GetSpriteColor(sprite);
  if (mode == Mode::AlphaOnly) return present.WithAlpha(wanted.a);
  return mode == Mode::ColorOnly ? wanted.WithAlpha(present.a) : wanted;
}

void ActionModuleSpriteTint::Play(const Run& run) {
  FindSprites(run.target);
  actionBasicProperty = run.property;
  const std::vector<SpriteRenderer*> sprites = Sprites();
  if (run.isForward) {
    initialColors.clear();
    for (const SpriteRenderer* sprite : sprites) initialColors.push_back(GetSpriteColor(sprite));
  }
  for (SpriteRenderer* sprite : sprites) {
    const Color goal = Goal(sprite, run.isForward ? executeValue : revertValue);
    Tween* tween = Tweens::Change(
        sprite, [](SpriteRenderer& changed) { return GetSpriteColor(&changed); },
        [](SpriteRenderer& changed, const Color& color) { SetSpriteColor(&changed, color); }, goal,
        run.property.duration);
    EndWith(tween->SetDelay(run.Delay())->SetPhase(TweenPhase::Late));
  }
}

void ActionModuleSpriteTint::ResetRenderersColors() {
  const std::vector<SpriteRenderer*> sprites = Sprites();
  for (std::size_t i = 0; i < std::min(sprites.size(), initialColors.size()); ++i) {
    SetSpriteColor(sprites[i], initialColors[i]);
  }
}

void ActionModuleSpriteTint::SetDuration(float seconds) {
  ActionModule::SetDuration(seconds);
  if (actionBasicProperty) actionBasicProperty->duration = seconds;
}

void ActionModuleSpriteTint::End(bool isForward) {
  StopOwn(true);  // the other sprites are as far, and the next run may begin at once
  ActionModule::End(isForward);
  if (loopOptions == LoopOptions::None || IsHalted()) return;
  if (isForward && loopOptions == LoopOptions::Yoyo) return Revert(PresentTarget(), *actionBasicProperty);
  if (isForward) ResetRenderersColors();
  Execute(PresentTarget(), *actionBasicProperty);
}

}  // namespace Framework::Actions
