/*
 * Tints the sprites of a target with one tween each, and can begin again by itself. An Execute
 * notes their colours beforehand in a list that runs parallel to the sprites, so that a loop or a
 * resumed run can put them back. The first tween to complete ends the run for all, and End then
 * starts the next round.
 */
#include "framework/actions/modules/ActionModuleSpriteTint.h"

#include "framework/utility/space/SpriteTint.h"

// --- which sprites ---

void ActionModuleSpriteRenderer::FindSprites(Transform* target) {
  // An empty list is searched for again even on the same target, as sprites may have been added
  // since.
  if (_foundOn == target && !forceInit && !sprites.empty()) return;
  _foundOn = target;
  sprites.clear();
  target->object->VisitBelow<SpriteRenderer>(
      [this](SpriteRenderer* sprite) {
        sprites.push_back(sprite);
        // True ends the visit, so without recursive the first sprite is all there is.
        return !recursive;
      },
      Inactive::Include);
}

// --- their colours ---

Color ActionModuleSpriteTint::Goal(const SpriteRenderer* sprite, const Color& wanted) const {
  const Color present = GetSpriteColor(sprite);
  // A red sprite with alpha 1 and a wanted alpha of 0.5 stays red and goes to 0.5.
  if (mode == Mode::AlphaOnly) return present.WithAlpha(wanted.a);
  return mode == Mode::ColorOnly ? wanted.WithAlpha(present.a) : wanted;
}

void ActionModuleSpriteTint::Play(const Run& run) {
  FindSprites(run.target);
  actionBasicProperty = run.property;
  if (run.isForward) {
    // Has to come before the list is cleared: otherwise the half-way colours of the save would be
    // noted as the initial ones.
    if (run.isResumed) ResetRenderersColors();  // a save shows them as they will be
    initialColors.clear();
    for (const SpriteRenderer* sprite : sprites) {
      // White holds the place of a sprite that is gone, so that the indices still match.
      initialColors.push_back(sprite ? GetSpriteColor(sprite) : Color::kWhite);
    }
  }
  for (SpriteRenderer* sprite : sprites) {
    if (!IsThere(sprite)) continue;
    const Color goal = Goal(sprite, run.isForward ? executeValue : revertValue);
    EndWith(TintSprite(sprite, goal, run.property.duration)->SetDelay(run.Delay()));
  }
}

void ActionModuleSpriteTint::ResetRenderersColors() {
  // A Revert on another target finds new sprites but leaves the colours, so the lists can differ
  // in length.
  for (std::size_t i = 0; i < std::min(sprites.size(), initialColors.size()); ++i) {
    if (IsThere(sprites[i])) SetSpriteColor(sprites[i], initialColors[i]);
  }
}

// Whoever loads it finds only the sprites that are there.
void ActionModuleSpriteTint::BeforeSave(Room* room) {
  ActionModule::BeforeSave(room);
  // Goes from the back, so that erasing does not move the entries still to be looked at.
  for (std::size_t i = std::min(sprites.size(), initialColors.size()); i-- > 0;) {
    if (IsThere(sprites[i])) continue;
    sprites.erase(sprites.begin() + std::ptrdiff_t(i));
    initialColors.erase(initialColors.begin() + std::ptrdiff_t(i));
  }
}

void ActionModuleSpriteTint::SetDuration(float seconds) {
  ActionModule::SetDuration(seconds);
  // The next rounds of a loop read this copy, so it has to change too.
  if (actionBasicProperty) actionBasicProperty->duration = seconds;
}

// When a tween leads here, EndWith has already raised the run number, so completing the others
// does not end the run twice.
void ActionModuleSpriteTint::End(bool isForward) {
  StopOwn(true);  // the other sprites are as far, and the next run may begin at once
  ActionModule::End(isForward);
  if (loopOptions == LoopOptions::None || IsHalted()) return;
  if (isForward && loopOptions == LoopOptions::Yoyo) return Revert(PresentTarget(), *actionBasicProperty);
  // Play notes the initial colours afresh, and without this it would note the goal of the last
  // round.
  if (isForward) ResetRenderersColors();
  Execute(PresentTarget(), *actionBasicProperty);
}
