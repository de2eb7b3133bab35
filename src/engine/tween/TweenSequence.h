#pragma once

#include <optional>
#include <vector>

#include "engine/tween/Tween.h"

// Tweens, pauses and calls, one after the other or side by side:
//
//   Tweens::Sequence()
//       ->Append(Tweens::Scale(transform, 1.2f, 0.2f))
//       ->Insert(0, Tweens::MoveLocalY(transform, 25, 0.2f))
//       ->Wait(1)
//       ->Append({this, &Gift::Rattle})
//       ->SetLoops(kEndless, LoopMode::ThereAndBack);
//
// A tween in it is no longer on its own: it runs and ends with the sequence. Calls are made on the way
// forward only. A sequence ends without a word once nobody is left in it.
class TweenSequence final : public Tween {
 public:
  TweenSequence() { SetEase(Ease::Linear); }

  TweenSequence* Append(Tween* tween) { return Insert(_length, tween); }
  TweenSequence* Append(Handler<void()> call) { return Insert(_length, std::move(call)); }
  TweenSequence* Insert(float at, Tween* tween);
  TweenSequence* Insert(float at, Handler<void()> call);
  TweenSequence* Wait(float seconds);

 private:
  friend class TweenRunner;
  struct Part {
    float start;
    float end;
    TweenHandle tween;
    std::optional<Handler<void()>> call;
  };

  float Begin() override { return _length; }
  void Show(float progress, long loop) override;
  bool HasTarget() const override;
  void KillOf(const Object* target, bool complete) override;
  void HaltOf(const Object* target) override;
  void OnEnd() override;
  bool IsAwaited() const override { return true; }  // it may make calls on its way
  void TakePose(std::vector<PosedProperty>& before, bool willEnd) override;

  TweenSequence* Insert(Part part);
  void Stretch(float length);
  void PlayForward(float to);
  void PlayBack(float to);

  static constexpr float kBeforeStart = -1;

  std::vector<Part> _parts;  // by start
  float _length = 0;
  float _shown = kBeforeStart;
  long _loop = 0;
};
