/*
 * Plays timelines on objects, and once per frame moves each active animator on. Prepare turns the
 * tracks of the controller into channels, one for each distinct property, and notes their values
 * before anything is changed. Advance may enter another state, then moves time on, fires the
 * events passed on the way, and lets Show write the values. An event may itself start another
 * state or switch the animator off, which is why the steps report whether to go on. TakePose and
 * PlayOn put the rest values in place for a while and then bring the played ones back.
 */
#include "engine/animation/Animator.h"

#include <algorithm>

#include "engine/log/Border.h"
#include "engine/maths/Maths.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Value.h"
#include "engine/time/FrameLoop.h"
#include "engine/time/PerGame.h"
#include "engine/time/Rest.h"
#include "engine/time/Time.h"

// All active ones.
struct Animators {
  Animators();
  static void Advance();

  std::vector<Animator*> active;  // nullptr: gone since the last frame
  // Those whose pose was taken, in that order, until playOn has dealt with them.
  std::vector<Ref<Animator>> posed;
};

namespace {

PerGame<Animators> animators;

// Lies before time 0, so that an event at the very beginning of a state still fires.
constexpr float kNothingFired = -1;

}  // namespace

Animators::Animators() {
  FrameLoop::Add(Phase::Animations, Advance);
  const auto takePose = [] {
    // Copied: what is animated may be whether another one is active.
    for (Animator* animator : animators->active) animators->posed.push_back(animator);
    for (Animator* animator : animators->posed) {
      if (animator) animator->TakePose();
    }
  };
  const auto playOn = [] {
    // Goes backwards: if two animators change the same property, the later one saw what the first
    // had put there, so the first one's value has to come back last.
    for (; !animators->posed.empty(); animators->posed.pop_back()) {
      if (Animator* animator = animators->posed.back()) animator->PlayOn();
    }
  };
  Rest::Add({takePose, playOn});
}

void Animators::Advance() {
  auto& active = animators->active;
  // Gaps are removed here, before the loop, and not in OnDisable, where it would shift the others
  // while they are being gone through.
  std::erase(active, nullptr);
  // Animators enabled during this loop wait for the next frame. They can also make the list grow,
  // hence the index instead of an iterator.
  const std::size_t count = active.size();
  for (std::size_t i = 0; i < count; ++i) {
    if (Animator* animator = active[i])
      Guarded("an animation", animator, [&] { animator->Advance(Time::Frame()); });
  }
}

void Animator::OnEnable() { animators->active.push_back(this); }
void Animator::OnDisable() { std::ranges::replace(animators->active, this, nullptr); }

bool Animator::Prepare() {
  if (!controller) return false;
  // The work is done once per controller; another controller starts everything afresh.
  if (_prepared == controller) return !controller->states.empty();
  _prepared = controller;
  controller->Resolve();
  _parameters.assign(controller->CountParameters(), 0);
  _channels.clear();
  _channelOfTrack.clear();
  for (const auto& state : controller->states) {
    // Keeps one entry per track, kNone included, because Enter finds the tracks of a state by
    // counting.
    for (const auto& track : state.tracks) _channelOfTrack.push_back(FindChannel(track));
  }
  if (controller->states.empty()) return false;
  // Comes after the channels are found, because their rest values must be read before a state
  // shows anything.
  Enter(0, 0);
  return true;
}

int Animator::FindChannel(const AnimatorController::Track& track) {
  if (track.times.empty()) return AnimatorController::kNone;
  AnimatedProperty property;
  std::string problem = property.Find(transform, track.path, track.property);
  // True when the two do not fit: a reference without sprites, or a number with them.
  if (problem.empty() && property.IsReference() == track.sprites.empty()) problem = "it takes other values";
  if (!problem.empty()) {
    if (logWarnings)
      Log::Warning("cannot animate \"" + track.property + "\" of \"" + track.path + "\": " + problem, this);
    return AnimatorController::kNone;
  }
  const auto known = std::ranges::find(_channels, property, &Channel::property);
  // States that change the same property share a channel, so its rest value is the same for all of
  // them.
  if (known != _channels.end()) return known - _channels.begin();
  Channel channel;
  channel.property = property;
  if (property.IsReference()) {
    channel.restObject = property.GetObject();
  } else {
    channel.rest = property.Get();
  }
  _channels.push_back(channel);
  return _channels.size() - 1;
}

void Animator::Play(const std::string& state) {
  if (!Prepare()) return;
  const int found = controller->FindState(state);
  if (found == AnimatorController::kNone) {
    if (logWarnings) Log::Warning("there is no animation \"" + state + "\"", this);
    return;
  }
  Enter(found, 0);
  Show();
}

const std::string& Animator::StateName() const {
  static const std::string none;
  // Asks _prepared and not the controller, since _state is an index into the states of the former.
  return _prepared && !_prepared->states.empty() ? _prepared->states[_state].name : none;
}

void Animator::SetFloat(int parameter, float value) {
  // Prepare comes first, or the list of parameters might still be empty or belong to another
  // controller.
  const int index = Prepare() ? controller->FindParameter(parameter) : AnimatorController::kNone;
  if (index != AnimatorController::kNone) _parameters[index] = value;
}

void Animator::Enter(int state, float fade) {
  for (Channel& channel : _channels) {
    channel.track = nullptr;
    // A fade starts from what is there now, even if an earlier fade was not finished.
    if (!channel.property.IsGone() && !channel.property.IsReference()) channel.from = channel.property.Get();
  }
  const auto& states = controller->states;
  std::size_t track = 0;
  // Skips the tracks of earlier states: if states 0 and 1 have 2 and 3 tracks, those of state 2
  // begin at 5.
  for (int i = 0; i < state; ++i) track += states[i].tracks.size();
  for (const auto& changed : states[state].tracks) {
    const int channel = _channelOfTrack[track++];
    if (channel != AnimatorController::kNone) _channels[channel].track = &changed;
  }
  _state = state;
  // Tells FireEvents that a state has begun, even when it is the same one again.
  ++_entries;
  _time = 0;
  _hasEnded = false;
  _firedUpTo = kNothingFired;
  _fade = fade;
  _sinceEntry = 0;
  _isSettling = true;
}

void Animator::Advance(float seconds) {
  if (!Prepare()) return;
  // Asked before time moves on, so a state that ended in the last frame is left now and at most
  // one change is made here.
  const auto [next, fade] = controller->Leave(controller->states[_state], _hasEnded, _parameters);
  if (next != AnimatorController::kNone) Enter(next, fade);
  // Fades run in plain seconds; the speeds only affect the time within the state.
  _sinceEntry += seconds;
  const auto& state = controller->states[_state];
  if (MoveOn(state, seconds * speed * state.speed)) Show();
}

bool Animator::MoveOn(const AnimatorController::State& state, float seconds) {
  // With a negative speed time runs back, but not past the beginning.
  _time = std::max(_time + seconds, 0.0f);
  // With a length of 1, a time of 0.9 and a step of 0.3, events up to 1 fire, the time becomes
  // 0.2, and the events from 0 to 0.2 fire in the new round.
  while (_time >= state.length) {
    _hasEnded = true;
    if (!FireEvents(state, state.length)) return false;
    // A loop without length has to stop here too, since taking away 0 would never end.
    if (!state.loop || state.length <= 0) {
      _time = state.length;
      return true;
    }
    _time -= state.length;
    _firedUpTo = kNothingFired;
  }
  return FireEvents(state, _time);
}

bool Animator::FireEvents(const AnimatorController::State& state, float upTo) {
  const int entry = _entries;
  // Stored before the calls, so that an event which starts another state does not have its fresh
  // value overwritten.
  const float from = std::exchange(_firedUpTo, upTo);
  for (const auto& event : state.events) {
    // Takes events after `from` up to and including `upTo`, so none fires twice at a border. Those
    // passed while fireEvents is off are not made up for.
    if (!fireEvents || event.time <= from || event.time > upTo) continue;
    Call(event);
    if (entry != _entries || !IsActiveAndEnabled()) return false;
  }
  return true;
}

void Animator::Call(const AnimatorController::TimelineEvent& event) {
  int number = event.number.value_or(0);
  std::string text = event.text.value_or("");
  // A number goes before a text if an event has both. With neither, the count is 0 and the type is
  // not used.
  const ValueType* type = event.number ? &valueType<int> : &valueType<std::string>;
  void* argument = event.number ? static_cast<void*>(&number) : &text;
  const std::size_t count = event.number || event.text ? 1 : 0;
  bool isHeard = false;
  // Size and component are read anew each time, because a called method may add or remove
  // components.
  for (std::size_t i = 0; i < object->Components().size(); ++i) {
    Component* component = object->Components()[i];
    const auto method = FindMethod(component->Class(), event.method, {&type, count});
    if (!method) continue;
    isHeard = true;
    Guarded("an animation event", component, [&] { CallMethod(component, method, {&argument, count}); });
  }
  if (!isHeard && logWarnings)
    Log::Warning("nobody here has a method \"" + event.method + "\" for its animation", this);
}

void Animator::Show() {
  // Without a fade this is 1 at once and nothing is divided by 0. After 0.05 of 0.2 seconds it is
  // 0.25.
  const float faded = _sinceEntry < _fade ? _sinceEntry / _fade : 1;
  for (const Channel& channel : _channels) {
    const auto& [property, rest, restObject, from, track, shown, shownObject] = channel;
    if (property.IsGone() || !(track || _isSettling)) continue;
    if (property.IsReference()) {
      // Sprites cannot be blended, so the last one before the present time is shown without a
      // fade.
      property.SetObject(track ? References::Get(&track->sprites[track->LastBefore(_time)])
                               : restObject.Get());
      continue;
    }
    if (property.HasSteps()) {
      property.Set(track ? track->values[track->LastBefore(_time)] : rest);
      continue;
    }
    const float value = track ? track->ValueAt(_time) : rest;
    // What remains of the old value shrinks to nothing: from 4 to 8 at 0.25 it is -4, and 8 - 4 *
    // 0.75 gives 5. Angles take their difference from DeltaAngle.
    const float left = property.IsAngle() ? DeltaAngle(value, from) : from - value;
    property.Set(value + left * (1 - faded));
  }
  // The call with a finished fade has put the untouched properties fully at rest; after it they
  // belong to others again.
  _isSettling = faded < 1;
}

void Animator::TakePose() {
  for (Channel& channel : _channels) {
    const AnimatedProperty& property = channel.property;
    // Properties that the state leaves alone may have been changed by others, so their values are
    // not replaced.
    if (property.IsGone() || !(channel.track || _isSettling)) continue;
    if (property.IsReference()) {
      channel.shownObject = property.GetObject();
      property.SetObject(channel.restObject);
    } else if ((channel.shown = property.Get()) != channel.rest) {
      property.Set(channel.rest);
    }
  }
}

void Animator::PlayOn() {
  for (const Channel& channel : _channels) {
    const AnimatedProperty& property = channel.property;
    // The same test as in TakePose, so that only values which were noted there are written back.
    if (property.IsGone() || !(channel.track || _isSettling)) continue;
    if (property.IsReference()) {
      property.SetObject(channel.shownObject);
    } else if (channel.shown != channel.rest) {
      property.Set(channel.shown);
    }
  }
}
