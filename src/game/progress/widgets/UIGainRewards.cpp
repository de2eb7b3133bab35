#include "game/progress/widgets/UIGainRewards.h"

#include "engine/maths/Lists.h"
#include "engine/objects/Copy.h"
#include "engine/tween/Tweens.h"

void UIGainRewards::Settings(int rewardAmount, float delay, float seconds) {
  DestroyRewards();
  rewardCount = rewardAmount;
  delayBetweenRewards = delay;
  duration = seconds;
  CreateRewards();
}

void UIGainRewards::CreateRewards() {
  while (Count(_rewards) < rewardCount) {
    Image* reward = Copy(rewardTemplate.Get(), transform);
    reward->sprite = rewardSprite;
    reward->SetNativeSize();
    reward->transform->SetLocalScale({});
    _rewards.push_back(reward);
  }
}

void UIGainRewards::DestroyRewards() {
  for (Image* reward : Existing(_rewards)) DestroyNow(reward->object);
  _rewards.clear();
}

void UIGainRewards::SetStartGatherPosition(const Vector3& position) { startPoint->SetPosition(position); }
void UIGainRewards::SetEndGatherPosition(const Vector3& position) { endPoint->SetPosition(position); }

void UIGainRewards::StartFlying() {
  Switch(gainSound, true);
  Reset();
  for (std::size_t i = 0; i < _rewards.size(); ++i) Fly(_rewards[i], delayBetweenRewards * float(i));
}

void UIGainRewards::Fly(Image* reward, float delay) {
  Transform* place = reward->transform;
  const Vector3 goal = endPoint->Position();
  const float size = scaleCurve.Evaluate(0);
  place->SetLocalScale({size, size, size});
  Tweens::Scale(place, 1, duration)->SetDelay(delay)->SetEase(scaleCurve)->onComplete +=
      {place, [place] { place->SetLocalScale({}); }};
  Tweens::MoveX(place, goal.x, duration)->SetDelay(delay)->SetEase(xCurve);
  Tween* last = Tweens::MoveY(place, goal.y, duration)->SetDelay(delay)->SetEase(yCurve);
  if (reward == _rewards.back()) last->onComplete += {this, [this] { OnFlyComplet(); }};
}

void UIGainRewards::Reset() {
  for (const Image* reward : _rewards) {
    Tweens::Kill(reward->transform);
    reward->transform->SetLocalScale({});
    reward->transform->SetPosition(startPoint->Position());
  }
}
