#include "game/puzzles/balls/MinigameBalls.h"

#include "engine/objects/Copy.h"
#include "engine/tween/Tweens.h"

namespace {

constexpr float kShake = 0.269f;  // world units, and seconds
constexpr int kShakes = 16;
constexpr float kShakeRandomness = 0.1f;  // degrees

}  // namespace

void MinigameBallBase::ShakeMenacingly() {
  Tweens::Kill(transform, true);  // each shake begins where the ball belongs
  Tweens::ShakePosition(transform, {kShake, kShake, 0}, kShake, kShakes, kShakeRandomness);
}

void MinigameBall::TryToChangeStarSprite() {
  OnChangeToStarSprite.Invoke();
  StarShape->SetActive(true);
  CircleShape->SetActive(false);
  Smoke();
}

void MinigameBall::ChangeMaterialColorRainbow() {
  color = BallColor::Rainbow;
  for (SceneObject* cover : rainbow) cover->SetActive(true);
  Smoke();
}

void MinigameBall::Smoke() { Copy(SmokePS.Get(), transform); }

void MinigameUnmovableBall::OnCreate() {
  actionSpriteAnimator->OnAnimationEnd += {this, &MinigameUnmovableBall::Vanish};
}
