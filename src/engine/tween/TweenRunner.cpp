/*
 * Owns the places of all tweens and a list of handles for each phase. Start fills a free place,
 * gives it a new id and joins it to its list; Run steps one list and afterwards frees the places
 * of tweens that ended. TakePose and PlayOn belong together: the first notes in _beforePose what
 * it changes, the second puts it back.
 */
#include "engine/tween/TweenRunner.h"

#include <algorithm>

#include "engine/time/FrameLoop.h"
#include "engine/time/PerGame.h"
#include "engine/time/Rest.h"
#include "engine/time/Time.h"

namespace {

PerGame<TweenRunner> runner;

}  // namespace

TweenRunner& TweenRunner::Get() { return *runner; }

TweenRunner::TweenRunner() {
  // TweenPhase::ByHand gets no entry here: its tweens stay in their list, but only their own Step
  // moves them.
  FrameLoop::Add(Phase::Tweens, [] { runner->Run(TweenPhase::Normal); });
  FrameLoop::Add(Phase::LateTweens, [] { runner->Run(TweenPhase::Late); });
  FrameLoop::Add(Phase::PhysicsHooks, [] { runner->Run(TweenPhase::Physics); });
  Rest::Add({[] { runner->TakePose(); }, [] { runner->PlayOn(); },
             [](float most) { return runner->TimeToEnd(most); }});
}

template <class T>
T* TweenRunner::Start(Places<T>& places, T tween) {
  // A deque, since growing at its end leaves the addresses of the others valid, and handles hold
  // such addresses.
  if (places.free.empty()) places.free.push_back(&places.all.emplace_back());
  T* started = places.free.back();
  places.free.pop_back();
  *started = std::move(tween);
  // Has to be set before Join, which copies it into a handle. A handle to an earlier tween in this
  // place keeps the old number, say 7 against 12, and so counts as over.
  started->_id = ++_lastId;
  Join(started);
  return started;
}

PropertyTween* TweenRunner::Start(PropertyTween tween) { return Start(_tweens, std::move(tween)); }
TweenSequence* TweenRunner::Start(TweenSequence sequence) { return Start(_sequences, std::move(sequence)); }

void TweenRunner::Join(Tween* tween) { _running[int(tween->_phase)].push_back(tween); }

void TweenRunner::Leave(const Tween* tween) {
  auto& tweens = _running[int(tween->_phase)];
  const auto found =
      std::find_if(tweens.rbegin(), tweens.rend(), [&](const TweenHandle& t) { return t._tween == tween; });
  if (found != tweens.rend()) *found = {};  // keeps its place, for they may be running
}

void TweenRunner::Run(TweenPhase phase) {
  auto& tweens = _running[int(phase)];
  const std::size_t count = tweens.size();  // what starts meanwhile waits for the next frame
  for (std::size_t i = 0; i < count; ++i) {
    if (tweens[i]) tweens[i]._tween->Step(Time::Frame());
  }
  // Both are called before the test, as a short-circuit would leave ended sequences waiting
  // whenever a tween had ended.
  const bool anyTweens = TakeBack(_tweens), anySequences = TakeBack(_sequences);
  if (!anyTweens && !anySequences) return;
  for (auto& list : _running) std::erase_if(list, [](const TweenHandle& tween) { return !tween; });
}

template <class T>
bool TweenRunner::TakeBack(Places<T>& places) {
  if (places.returned.empty()) return false;
  places.free.insert(places.free.end(), places.returned.begin(), places.returned.end());
  places.returned.clear();
  return true;
}

template <class Call>
void TweenRunner::ForAllNow(const Call& call) {
  const long last = _lastId;  // what callbacks start goes on
  for (auto& tweens : _running) {
    for (std::size_t i = 0; i < tweens.size(); ++i) {
      // Goes by index, as a callback may start tweens and make the list grow; their higher ids
      // keep them out.
      if (tweens[i] && tweens[i]._id <= last) call(*tweens[i]._tween);
    }
  }
}

void TweenRunner::KillAll(const Object* target, bool complete) {
  ForAllNow([&](Tween& tween) { tween.KillOf(target, complete); });
}

void TweenRunner::HaltAll(const Object* target) {
  ForAllNow([&](Tween& tween) { tween.HaltOf(target); });
}

void TweenRunner::SettleSwings(const TweenProperty& property) {
  // Goes through the places, not the running lists, to reach tweens inside sequences, too.
  for (PropertyTween& tween : _tweens.all) {
    if (tween._id) tween.Settle(property.Target());
  }
  std::erase_if(_halted, [&](const HaltedProperty& one) {
    if (!one.IsThere()) return true;
    if (!one.Changes(property)) return false;
    one.rest.ComeBack();
    return true;
  });
}

void TweenRunner::TakePose() {
  for (const auto& tweens : _running) {
    for (const TweenHandle& tween : tweens) {
      if (tween && tween._tween->IsPlaying()) {
        tween._tween->TakePose(_beforePose, tween._tween->_loops != kEndless);
      }
    }
  }
  std::erase_if(_halted, [](const HaltedProperty& one) { return !one.IsThere(); });
  for (const HaltedProperty& one : _halted) {
    _beforePose.push_back(one.halted);
    one.rest.ComeBack();
  }
}

void TweenRunner::PlayOn() {
  // From last to first: if a property was noted twice, its oldest value is written last and stays.
  for (; !_beforePose.empty(); _beforePose.pop_back()) {
    const PosedProperty& before = _beforePose.back();
    if (before.property.Target()) before.ComeBack();
  }
}

float TweenRunner::TimeToEnd(float most) const {
  double longest = 0;
  for (const auto& tweens : _running) {
    for (const TweenHandle& tween : tweens) {
      if (!tween || !tween._tween->IsPlaying() || !tween._tween->IsAwaited()) continue;
      // With `most` at 5, tweens that have 2 and 8 seconds left give 2. An endless one has
      // infinity left and drops out.
      const double left = tween._tween->Length() - tween._tween->_time;
      if (left <= most) longest = std::max(longest, left);
    }
  }
  return float(longest);
}

Tween* TweenRunner::Nobody() {
  // Made anew at each call, so that settings and listeners given to the last one are gone.
  _nobody = PropertyTween();
  return &_nobody;
}
