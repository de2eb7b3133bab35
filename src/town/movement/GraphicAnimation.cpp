#include "town/movement/GraphicAnimation.h"

#include "engine/tween/Tweens.h"

void GraphicAnimation::LoopAnimation::Play() {
  if (!owner || !owner->object->IsActiveInHierarchy() || duration <= 0) return;
  const Vector3 goal = transformToMoveTo->Position();
  const auto start = [&](Transform* sprite, float seconds) {
    return Tweens::Move(sprite, goal, seconds)->SetEase(Ease::Linear)->SetLoops(kEndless);
  };
  // Once the third one runs, the first lies on one of the others. It is there when a save begins anew.
  _running.tweens = {start(firstSprite, duration / 2), start(secondSprite, duration),
                     start(thirdSprite, duration)->SetDelay(duration / 2)};
}

void GraphicAnimation::LoopAnimation::Resume() {
  for (const TweenHandle& tween : _running.tweens) tween->Resume();
}

void GraphicAnimation::LoopAnimation::Pause() {
  for (const TweenHandle& tween : _running.tweens) tween->Pause();
}

void GraphicAnimation::PlayAnimation() {
  for (LoopAnimation& animation : loopAnimations) {
    animation.SetOwner(this);
    animation.copyPicture1 = animation.firstSprite;
    animation.Play();
  }
}

void GraphicAnimation::ResumeAnimation() {
  for (LoopAnimation& animation : loopAnimations) animation.Resume();
}

void GraphicAnimation::PauseAnimation() {
  for (LoopAnimation& animation : loopAnimations) animation.Pause();
}
