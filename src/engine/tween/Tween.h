#pragma once

#include <vector>

#include "engine/maths/AnimationCurve.h"
#include "engine/objects/Event.h"
#include "engine/tween/Ease.h"

// Files store the numbers of these.
enum class LoopMode { Restart = 0, ThereAndBack = 1, Incremental = 2 };
enum class TweenPhase { Normal = 0, Late = 1, Physics = 2, ByHand = 3 };

inline constexpr int kEndless = -1;

struct PosedProperty;

// A change that takes its time. Tweens.h starts them:
//
//   _slide = Tweens::MoveLocal(transform, {0, 1, 0}, 0.3f)->SetEase(Ease::OutBack)->SetDelay(0.1f);
//   _slide->onComplete += {this, &Drawer::Rest};
//
// It begins with what it finds when its delay is over, never completes inside the call that starts it, and
// ends without a word when its target is destroyed.
class Tween {
 public:
  Event<> onUpdate;    // after each step
  Event<> onComplete;  // after the last loop
  Event<> onKill;      // it is over, completed or not

  // To be written in a row.
  Tween* SetDelay(float seconds);
  Tween* SetSpeed(float unitsPerSecond);  // takes the place of the duration
  Tween* SetEase(Ease ease, float overshoot = kOvershoot);
  Tween* SetEase(const AnimationCurve& curve);  // up to its last keyframe; without any it changes nothing
  Tween* SetLoops(int count, LoopMode mode = LoopMode::Restart);  // or kEndless
  Tween* SetPhase(TweenPhase phase);

  // Stops it where it is, or jumps to its end and completes it. One without end cannot be completed. What
  // would have ended where it began, such as a swing, is back there.
  void Kill(bool complete = false);
  // Stops it where it is, in any case. What would have come back is saved as if it had, and the next swing
  // begins there, too.
  void Halt();
  void Pause() { _paused = true; }
  void Resume() { _paused = false; }
  void GoTo(float seconds);  // and plays on; the delay does not count
  void Rewind();             // back to where it began, to stay there; Resume waits for the delay again
  void Step(float seconds);  // for TweenPhase::ByHand

  bool IsActive() const;  // not over yet
  bool IsPlaying() const { return IsActive() && !_paused; }
  float Elapsed() const;  // without the delay, with all loops
  float Delay() const { return _delay; }
  float Duration() const { return _duration; }  // of one loop

  virtual ~Tween() = default;

 protected:
  explicit Tween(float seconds = 0) : _duration(seconds) {}
  Tween(Tween&&) = default;
  Tween& operator=(Tween&&) = default;

  // Takes what it finds as its start, and tells how long the way from there is.
  virtual float Begin() = 0;
  // 0 is the start and 1 the end of a loop.
  virtual void Show(float progress, long loop) = 0;
  virtual bool HasTarget() const = 0;
  virtual void KillOf(const Object* target, bool complete) = 0;
  virtual void HaltOf(const Object* target) = 0;
  virtual void OnStop() {}  // before its end
  virtual void OnHalt() {}
  virtual void OnEnd() = 0;
  virtual bool IsAwaited() const { return onComplete.Count() > 0; }  // its end does more than look nice
  // Changes its targets to how they were before it or, if it will end, to how they will be then.
  virtual void TakePose(std::vector<PosedProperty>& before, bool willEnd) = 0;
  void End(bool silently = false);

  LoopMode Mode() const { return _loopMode; }
  int Loops() const { return _loops; }
  bool HasBegun() const { return _begun; }
  bool LeadsBack() const;  // its curve does

 private:
  friend class TweenHandle;
  friend class TweenRunner;
  friend class TweenSequence;

  double Length() const;  // with delay and loops
  void Measure();
  float Eased(float progress) const;
  void MoveTo(double time);
  void PlayTo(double time);  // for a sequence: tells when it is complete, but does not end it
  void Complete();

  long _id = 0;      // 0 when it is over
  double _time = 0;  // since the start of the delay
  float _delay = 0;
  float _duration;
  float _speed = 0;  // 0: the duration counts
  int _loops = 1;
  LoopMode _loopMode = LoopMode::Restart;
  TweenPhase _phase = TweenPhase::Normal;
  bool _begun = false;
  bool _paused = false;
  Ease _ease = Ease::Default;
  float _overshoot = kOvershoot;
  AnimationCurve _curve;
};

// Keeps hold of a tween that may be over: then nothing that is asked of it has an effect.
class RUNTIME TweenHandle {
 public:
  TweenHandle() = default;
  TweenHandle(Tween* tween) : _tween(tween), _id(tween ? tween->_id : 0) {}

  Tween* operator->() const;
  explicit operator bool() const { return _id && _tween->_id == _id; }

 private:
  friend class TweenRunner;
  Tween* _tween = nullptr;
  long _id = 0;
};
