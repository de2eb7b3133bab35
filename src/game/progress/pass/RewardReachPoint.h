#pragma once

#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "engine/particles/ParticleSystem.h"

// The number of a level, beside the bar.
class RewardReachPoint : public Component {
 public:
  Ref<Text> RewardStepNumber;
  Color unreachedColor = Color::kWhite, reachedColor = Color::kWhite;
  Ref<ParticleSystem> ps;
  Ref<Image> stepIconFill;  // behind the number: it grows when the level is reached

  void Setup(int index);
  void Reach();    // with a burst: the bar has just got there
  void Reached();  // without: it was reached some time ago
};

// The numbers of all levels.
class OrvelPassRewardReachPointController : public Component {
 public:
  Ref<RewardReachPoint> spawnModel;
  Ref<Transform> holder;

  void SpawnIndexes(int amount);
  const std::vector<Ref<RewardReachPoint>>& GetReachRewardPoints() const { return _reachPoints; }

 private:
  std::vector<Ref<RewardReachPoint>> _reachPoints;
};
