/*
 * Declares a prize box whose look depends on two separate things: whether the prize is locked, and
 * whether it is unreached, reached or claimed.
 */
#pragma once

#include "engine/controls/AspectRatioControl.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/TextComponent.h"
#include "engine/particles/ParticleSystem.h"
#include "game/progress/cards/RewardHolders.h"

// A prize on the pass: out of reach, to be had, or taken.
class RewardBox : public Component {
 public:
  // The member hides the type of the same name inside the class, hence the leading colons.
  Ref<::Button> Button;
  Ref<Image> image;
  Ref<TextComponent> visualAmount;
  Ref<ParticleSystem> particleEffect;
  Ref<AspectRatioControl> aspectRatioFitter;
  // They follow different calls, so a reached prize may still show its lock.
  Ref<SceneObject> lockedIcon, claimedIcon;
  Ref<Image> glow;

  virtual void SetIcon(Sprite* sprite);
  virtual void SetText(const std::string& text);
  void SetAccessState(RewardState::RewardAccessibility access);
  void SetState(RewardState::RewardStates state);
  void SetOneTimeButton(const Handler<void()>& action);

 private:
  void ShakeLock();
  void Shine(bool isShining);

 public:
  // Kept for files.
  KEPT_BEFORE(particleEffect) MAYBE Ref<Image> rewardStateImage;
};
