#pragma once

#include "engine/maths/Lists.h"
#include "engine/physics/PolygonCollider2D.h"
#include "framework/shell/sound/LoopedSound.h"
#include "sights/appliances/DraggableKiller.h"
#include "town/movement/PathFollow.h"

// Drives once around its way when it is told to, sucks in litter and goes home. A save finds it there.
class CleaningRobot : public PathFollow {
 public:
  Ref<PolygonCollider2D> polygonCollider;  // its way; the first point is never driven to
  Ref<AudioClip> loopSound;
  std::vector<Vector2> pathPoints;
  int currentPositionIndex = 0;

  void StartSetup() override;
  void StartMovement() override;
  void MovementEnded() override;
  void ResetPosition();
  void PlayLoopSound() { _hum.Play(loopSound, this); }
  void StopLoopSound() { _hum.Stop(); }
  void SetPathPoint(Vector3 from, Vector3 to);

 private:
  void OnStart() override;
  void Rest();
  bool HasPoint() const { return currentPositionIndex < Count(pathPoints); }
  Vector3 CurrentPoint() const;

  Ref<DraggableKiller> _killer;
  LoopedSound _hum;
  bool _isAway = false;
};
