/*
 * Marks levels beside the bar as reached, either with a burst and a bounce or at once, and makes
 * one numbered point per level from a template.
 */
#include "game/progress/pass/RewardReachPoint.h"

#include "engine/objects/NamedCopy.h"
#include "engine/tween/Tweens.h"

namespace {

constexpr float kReaching = 0.4f;  // seconds

}  // namespace

void RewardReachPoint::Setup(int index) {
  // Index 0 is shown as 1.
  RewardStepNumber->text = std::to_string(index + 1);
  RewardStepNumber->color = unreachedColor;
}

void RewardReachPoint::Reach() {
  ps->Play();
  RewardStepNumber->color = reachedColor;
  Tweens::Scale(stepIconFill->transform, 1, kReaching)->SetEase(Ease::OutBounce);
}

void RewardReachPoint::Reached() {
  RewardStepNumber->color = reachedColor;
  stepIconFill->transform->SetLocalScale({1, 1, 1});
}

void OrvelPassRewardReachPointController::SpawnIndexes(int amount) {
  // Points are added to those there are, so a second call would repeat the numbers from 1.
  for (int i = 0; i < amount; ++i) {
    _reachPoints.push_back(NamedCopy(spawnModel.Get(), holder));
    _reachPoints.back()->Setup(i);
  }
}
