/*
 * Turns an animation described by names into indices and ranges of numbers, then tells what value
 * a track has at a time and which transition leads out of a state. Resolve has to run first, since
 * Leave reads the targets and conditions that it fills in, and FindParameter searches the list
 * that it builds. The caller holds the parameter values, one for each entry of that list and in
 * its order. Leave reads them there and sets the triggers that it uses up to 0.
 */
#include "engine/animation/AnimatorController.h"

#include <algorithm>
#include <charconv>

#include "engine/log/Log.h"
#include "engine/maths/Maths.h"
#include "engine/reflection/Hash.h"

namespace {

constexpr float kSecondsPerSprite = 0.1f;  // unless times or the state's length tell

}  // namespace

// With times 0, 0.1 and 0.3, both 0.1 and 0.2 give 1: a time counts as come at its very moment.
// The first place covers what lies before it, too.
std::size_t AnimatorController::Track::LastBefore(float time) const {
  const auto next = std::upper_bound(times.begin(), times.end(), time);
  return next == times.begin() ? 0 : next - times.begin() - 1;
}

// Needs at least one time, and a value for each. After the last time the last value stays. With
// times 0, 0.1, 0.3 and values 0, 20, 0, the time 0.2 is half way from 20 to 0, so an ease that is
// at 0.5 there gives 10.
float AnimatorController::Track::ValueAt(float time) const {
  const std::size_t last = LastBefore(time), next = last + 1;
  if (next == times.size()) return values[last];
  const float t = Evaluate(ease, (time - times[last]) / (times[next] - times[last]));
  return values[last] + (values[next] - values[last]) * t;
}

void AnimatorController::Resolve() {
  // Only the first call does the work, so names that are changed later are not looked up again.
  if (std::exchange(_isResolved, true)) return;
  _parameters.clear();
  // Triggers have to come first: Leave knows them by an index below their count.
  for (const auto* names : {&triggers, &booleans, &floats}) {
    for (const std::string& parameter : *names) _parameters.push_back(GetInt32Hash(parameter));
  }
  // After the parameters, because Parse looks them up.
  for (State& state : states) Resolve(state);
  for (Transition& transition : transitions) Resolve(transition);
}

void AnimatorController::Resolve(State& state) {
  float last = 0;
  for (Track& track : state.tracks) {
    const std::size_t count = track.sprites.empty() ? track.values.size() : track.sprites.size();
    if (!track.sprites.empty() && track.times.empty()) {
      // Four sprites in a state of 2 seconds start at 0, 0.5, 1 and 1.5. Without a length they
      // take 0.1 seconds each and the state becomes 0.4 long, so that the last one is seen as long
      // as the others.
      const float step = state.length > 0 ? state.length / count : kSecondsPerSprite;
      for (std::size_t i = 0; i < count; ++i) track.times.push_back(i * step);
      last = std::max(last, count * step);
    }
    if (count != track.times.size()) {
      Log::Error("\"" + track.path + "\" has " + std::to_string(track.times.size()) + " times for " +
                     std::to_string(count) + " values in state \"" + state.name + "\"",
                 this);
      // Times without a value go, so that an index from LastBefore also fits the values. Values
      // without a time stay and are not reached.
      track.times.resize(std::min(count, track.times.size()));
    }
    if (!track.times.empty()) last = std::max(last, track.times.back());
  }
  // Events of the same time keep the order in which they are written, and the last one is the
  // latest for the next line.
  std::ranges::stable_sort(state.events, {}, &TimelineEvent::time);
  if (!state.events.empty()) last = std::max(last, state.events.back().time);
  if (state.length <= 0) state.length = last;
  for (Transition& transition : state.transitions) Resolve(transition);
}

void AnimatorController::Resolve(Transition& transition) {
  transition._target = FindState(transition.to);
  // The transition stays in its list without a target, and Leave passes over it.
  if (transition._target == kNone) Log::Error("there is no state \"" + transition.to + "\" to go to", this);
  transition._conditions.clear();
  for (const std::string& condition : transition.when) transition._conditions.push_back(Parse(condition));
}

// Makes an open range of each condition: "speed > 0.5" is 0.5 to infinity, "speed < 2" is minus
// infinity to 2, "Jump" is 0.5 to infinity and "!isOpen" is minus infinity to 0.5. So Leave needs
// one comparison for all kinds.
AnimatorController::Transition::Condition AnimatorController::Parse(const std::string& condition) const {
  constexpr float kHalf = 0.5f;  // triggers and booleans are 0 or 1
  constexpr std::string_view kBlanks = " ";
  std::string_view parameter = condition;
  float above = kHalf, below = kInfinity;
  if (parameter.starts_with('!')) {
    parameter.remove_prefix(1);
    above = -kInfinity;
    below = kHalf;
  } else if (const std::size_t sign = condition.find_first_of("<>"); sign != std::string::npos) {
    const std::size_t start = std::min(condition.find_first_not_of(kBlanks, sign + 1), condition.size());
    float limit = 0;
    const char* end = condition.data() + condition.size();
    // The number has to reach the end of the text: "0.5x" is logged, though its 0.5 still counts.
    if (std::from_chars(condition.data() + start, end, limit).ptr != end) {
      Log::Error("\"" + condition + "\" compares with something that is no number", this);
    }
    above = condition[sign] == '>' ? limit : -kInfinity;
    below = condition[sign] == '<' ? limit : kInfinity;
    parameter = parameter.substr(0, sign);
    // "speed > 0.5" leaves "speed " before the sign, and with the blank its hash would be another.
    parameter = parameter.substr(0, parameter.find_last_not_of(kBlanks) + 1);
  }
  const int found = FindParameter(GetInt32Hash(parameter));
  // A condition without a parameter never holds, so its transition is never taken.
  if (found == kNone) Log::Error("there is no parameter \"" + std::string(parameter) + "\" to ask for", this);
  return {found, above, below};
}

int AnimatorController::FindState(std::string_view stateName) const {
  return IndexOf(states, stateName, &State::name);
}

int AnimatorController::FindParameter(int number) const { return IndexOf(_parameters, number); }

AnimatorController::Step AnimatorController::Leave(const State& state, bool isAtEnd,
                                                   std::span<float> parameters) const {
  // The state gives only its own transitions and is not compared with the target, so a general
  // transition can lead into the state that is already playing.
  const Step step = Leave(transitions, isAtEnd, parameters);
  return step.state != kNone ? step : Leave(state.transitions, isAtEnd, parameters);
}

AnimatorController::Step AnimatorController::Leave(const std::vector<Transition>& ways, bool isAtEnd,
                                                   std::span<float> parameters) const {
  // The first one that holds wins, so their order in the content is their priority.
  for (const Transition& way : ways) {
    const auto holds = [&](const Transition::Condition& condition) {
      if (condition.parameter == kNone) return false;
      const float value = parameters[condition.parameter];
      return condition.above < value && value < condition.below;
    };
    // Without conditions it waits for the end; with conditions the end does not matter.
    if (way._target == kNone || (way._conditions.empty() && !isAtEnd)) continue;
    if (!std::ranges::all_of(way._conditions, holds)) continue;
    // Only now, when all conditions hold: a trigger whose transition fails on another condition
    // stays set for a later call.
    for (const auto& [parameter, above, below] : way._conditions) {
      if (parameter < Count(triggers)) parameters[parameter] = 0;
    }
    return {way._target, way.fade};
  }
  return {};
}
