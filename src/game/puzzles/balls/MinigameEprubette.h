#pragma once

#include "engine/maths/Lists.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Clickable.h"
#include "framework/interaction/QuickTaps.h"
#include "game/puzzles/balls/MinigameBalls.h"

// A tube with balls, the last one on top.
class MinigameEprubette : public Component {
 public:
  Ref<Transform> TopPoint;  // where a ball hangs that was lifted out
  std::vector<Ref<Transform>> PlacesinEprubette = std::vector<Ref<Transform>>(5);  // from below
  Ref<::Clickable> Clickable;
  int maximumAllowed = 4;  // balls
  // How loud a ball is that is lifted, changes over, and is put down.
  float RiseBallSoudHeight = 0.25f, JumpBallSoundHeight = 0.25f, DropBallSoundHeight = 0.25f;

  Event<MinigameEprubette*> OnTapped;

  const std::vector<Ref<MinigameBallBase>>& Balls() const { return _balls; }
  MinigameBallBase* TopBall() const { return _balls.empty() ? nullptr : _balls.back().Get(); }
  bool HasRoom() const { return Count(_balls) < maximumAllowed; }
  bool HasBrick() const {
    return std::ranges::any_of(_balls, &MinigameBallBase::IsBrick, &Ref<MinigameBallBase>::operator*);
  }
  bool CheckIffilledBySameColor() const;  // or it is empty
  bool IsFirstTap(bool isBusy) { return _taps.IsFirst(isBusy); }

  MinigameBallBase* Take();
  Tween* Put(MinigameBallBase* ball);                     // it falls to its place
  Tween* DropOnTop(const MinigameBallBase* thing) const;  // the tube does not count it as one of its balls
  void CleanUp();

 private:
  void OnCreate() override;
  void OnPointerDown() { OnTapped(this); }

  QuickTaps _taps;
  std::vector<Ref<MinigameBallBase>> _balls;
};
