/*
 * Plays a list of tweens and calls as if it were a single tween. Insert keeps the parts in order
 * of their start and stretches the length. Show turns the progress into a place on that length and
 * moves there from _shown, with PlayForward or PlayBack, after finishing loops that were passed
 * since the last step. The tweens in it have left the runner's lists, so they are moved from here
 * and ended in OnEnd.
 */
#include "engine/tween/TweenSequence.h"

#include <algorithm>

#include "engine/tween/TweenRunner.h"

TweenSequence* TweenSequence::Insert(float at, Tween* tween) {
  TweenRunner::Get().Leave(tween);
  if (tween->_loops == kEndless) tween->_loops = 1;
  // The length is taken now, so delay, loops and speed of the tween have to be set before.
  // Inserted at 1 with a delay of 0.5 and a duration of 2, it ends at 3.5.
  return Insert({at, at + float(tween->Length()), tween, {}});
}

TweenSequence* TweenSequence::Insert(float at, Handler<void()> call) {
  return Insert({at, at, {}, std::move(call)});
}

TweenSequence* TweenSequence::Insert(Part part) {
  const auto isBefore = [](const Part& a, const Part& b) { return a.start < b.start; };
  Stretch(part.end);
  // upper_bound puts a part behind those with the same start, so they play in the order they were
  // inserted.
  _parts.insert(std::upper_bound(_parts.begin(), _parts.end(), part, isBefore), std::move(part));
  return this;
}

TweenSequence* TweenSequence::Wait(float seconds) {
  Stretch(_length + seconds);
  return this;
}

void TweenSequence::Stretch(float length) {
  _length = std::max(_length, length);
  _duration = _length;
}

void TweenSequence::Show(float progress, long loop) {
  const bool isMirrored = Mode() == LoopMode::ThereAndBack;
  if (loop < _loop) _loop = loop;
  // With a length of 2, a step from 1.8 to 0.1 of the next loop plays up to 2, goes back to 0 and
  // then on to 0.1, so that calls at 1.9 are not lost.
  for (; _loop < loop; ++_loop) {  // what is left of the loops before
    if (isMirrored && _loop % 2) {
      PlayBack(0);
    } else {
      PlayForward(_length);
      if (!isMirrored) PlayBack(0);
    }
  }
  const float at = Clamp01(progress) * _length;
  at < _shown ? PlayBack(at) : PlayForward(at);
}

void TweenSequence::PlayForward(float to) {
  const float from = std::exchange(_shown, to);
  for (std::size_t i = 0; i < _parts.size() && _parts[i].start <= to; ++i) {
    const Part& part = _parts[i];
    // What ended at or before the old place is done: from 1 to 2, a call at 1.5 is made, but one
    // at 1 is not repeated.
    if (part.end <= from) continue;
    if (part.tween) {
      Tween& tween = *part.tween.operator->();
      tween.PlayTo(part.end <= to ? tween.Length() : to - part.start);
    } else if (part.call) {
      const Handler<void()> call = *part.call;  // it may end the sequence
      Guarded("a sequence", call.Owner(), call);
    }
  }
}

void TweenSequence::PlayBack(float to) {
  // Below zero, since a call at 0 would otherwise count as made and be left out of the next loop.
  const float from = std::exchange(_shown, to > 0 ? to : kBeforeStart);
  for (std::size_t i = _parts.size(); i-- > 0;) {
    const Part& part = _parts[i];
    // In reverse order, so that of two parts changing the same thing the earlier one writes last.
    // A negative time becomes 0 in MoveTo.
    if (part.tween && part.start < from && part.end > to) part.tween->MoveTo(to - part.start);
  }
}

bool TweenSequence::HasTarget() const {
  const auto isAlive = [](const Part& part) {
    return part.call ? part.call->IsAlive() : part.tween && part.tween->IsActive();
  };
  // An empty sequence counts as alive, so one made of waiting alone can run its time.
  return _parts.empty() || std::any_of(_parts.begin(), _parts.end(), isAlive);
}

void TweenSequence::KillOf(const Object* target, bool complete) {
  for (std::size_t i = 0; i < _parts.size(); ++i) {  // a callback may end the sequence
    if (_parts[i].tween) _parts[i].tween->KillOf(target, complete);
  }
}

void TweenSequence::HaltOf(const Object* target) {
  for (std::size_t i = 0; i < _parts.size(); ++i) {
    if (_parts[i].tween) _parts[i].tween->HaltOf(target);
  }
}

// Of two that change the same, the first one knows how it was, and the last one how it will be.
void TweenSequence::TakePose(std::vector<PosedProperty>& before, bool willEnd) {
  // Two loops there and back end at the start, three at the far end.
  const bool comesBack = !willEnd || (Mode() == LoopMode::ThereAndBack && Loops() % 2 == 0);
  for (std::size_t i = 0; i < _parts.size(); ++i) {
    const Part& part = _parts[comesBack ? _parts.size() - 1 - i : i];
    if (part.tween) part.tween->TakePose(before, !comesBack);
  }
}

void TweenSequence::OnEnd() {
  // The list is emptied first, which also stops a PlayForward that is still under way. For a call
  // the handle is empty, and End does nothing.
  for (const Part& part : std::exchange(_parts, {})) part.tween->End();
  TweenRunner::Get().Return(this);
}
