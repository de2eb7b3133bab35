#pragma once

#include <deque>
#include <vector>

#include "engine/tween/PropertyTween.h"
#include "engine/tween/TweenSequence.h"

// Keeps all tweens of the game and moves them on, each in its phase.
class TweenRunner {
 public:
  TweenRunner();
  static TweenRunner& Get();

  PropertyTween* Start(PropertyTween tween);
  TweenSequence* Start(TweenSequence sequence);
  void KillAll(const Object* target, bool complete);
  void HaltAll(const Object* target);
  void Remember(const HaltedProperty& halted) { _halted.push_back(halted); }
  void SettleSwings(const TweenProperty& property);  // before it begins to swing

  // A tween in the care of a sequence leaves.
  void Join(Tween* tween);
  void Leave(const Tween* tween);

  // The next one may have the place of a tween that is over, though not before the end of the phase: it may
  // be ending itself.
  void Return(PropertyTween* tween) { _tweens.returned.push_back(tween); }
  void Return(TweenSequence* sequence) { _sequences.returned.push_back(sequence); }

  // For whoever writes down what is animated, see Rest.h.
  void TakePose();
  void PlayOn();
  float TimeToEnd(float most) const;

  // Stands in for tweens that are over.
  Tween* Nobody();

 private:
  template <class T>
  struct Places {
    std::deque<T> all;
    std::vector<T*> free;
    std::vector<T*> returned;
  };
  template <class T>
  T* Start(Places<T>& places, T tween);
  template <class T>
  bool TakeBack(Places<T>& places);
  void Run(TweenPhase phase);
  template <class Call>
  void ForAllNow(const Call& call);

  static constexpr int kPhases = 4;

  Places<PropertyTween> _tweens;
  Places<TweenSequence> _sequences;
  std::vector<TweenHandle> _running[kPhases];  // in order of starting
  long _lastId = 0;
  std::vector<HaltedProperty> _halted;
  std::vector<PosedProperty> _beforePose;
  PropertyTween _nobody;
};
