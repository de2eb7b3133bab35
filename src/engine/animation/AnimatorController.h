#pragma once

#include <optional>
#include <span>
#include <string>
#include <vector>

#include "engine/maths/Lists.h"
#include "engine/objects/DataAsset.h"
#include "engine/objects/Ref.h"
#include "engine/tween/Ease.h"

class Sprite;

// What the animators of one kind of object can play, and what leads from one state to the next. As content:
//
//   {
//     "class": "AnimatorController",
//     "triggers": ["Ring"],
//     "booleans": ["isNight"],
//     "states": [
//       {"name": "Rest"},
//       {"name": "Ring",
//        "tracks": [{"path": "clapper", "property": "angle", "times": [0, 0.1, 0.3], "values": [0, 20, 0]}],
//        "events": [{"time": 0.1, "method": "PlaySound", "text": "ding"}],
//        "transitions": [{"to": "Rest"}]}
//     ],
//     "transitions": [{"to": "Ring", "when": ["Ring", "!isNight"]}]
//   }
class AnimatorController : public DataAsset {
 public:
  static constexpr int kNone = -1;

  // One number of one object over time, or the pictures that it shows.
  struct Track {
    std::string path;             // from the animator down, "arm/hand"; the animator's own object when empty
    std::string property;         // see AnimatedProperty.h
    std::vector<float> times;     // seconds, ascending
    std::vector<float> values;    // one for each time
    Ease ease = Ease::InOutSine;  // between two of them
    std::vector<Ref<Sprite>> sprites;  // in place of values; without times they share the state's length

    std::size_t LastBefore(float time) const;  // the index of the last time that has come, or 0
    float ValueAt(float time) const;
  };

  // Calls the method of this name, on all components of the animator's object that have it.
  struct TimelineEvent {
    float time = 0;  // seconds
    std::string method;
    std::optional<int> number;  // what it takes: a number, a text or nothing
    std::optional<std::string> text;
  };

  struct Transition {
    std::string to;
    // All of these: "Jump", "!isOpen", "speed > 0.5". None: at the end of the animation.
    std::vector<std::string> when;
    float fade = 0.1f;  // seconds

   private:
    friend class AnimatorController;
    struct Condition {
      int parameter;
      float above, below;  // what its value lies between
    };
    int _target = kNone;
    std::vector<Condition> _conditions;
  };

  struct State {
    std::string name;
    float length = 0;  // seconds; 0 is up to the last time in it
    float speed = 1;
    bool loop = false;
    std::vector<Track> tracks;
    std::vector<TimelineEvent> events;
    std::vector<Transition> transitions;
  };

  NOT_STORED std::vector<std::string> triggers;  // set by code, used up by the transition that they cause
  NOT_STORED std::vector<std::string> booleans;
  NOT_STORED std::vector<std::string> floats;
  NOT_STORED std::vector<State> states;            // the first is where it begins
  NOT_STORED std::vector<Transition> transitions;  // out of any state, before those of the state

  // Whoever uses it calls this first: looks up what is written by name, and logs what does not exist.
  void Resolve();

  int FindState(std::string_view stateName) const;
  // Parameters are triggers, booleans and floats, in this order. Their number is the hash of their name.
  int CountParameters() const { return Count(_parameters); }
  int FindParameter(int number) const;

  // What leads out of a state. Uses up the triggers that are asked for.
  struct Step {
    int state = kNone;
    float fade = 0;
  };
  Step Leave(const State& state, bool isAtEnd, std::span<float> parameters) const;

 private:
  void Resolve(State& state);
  void Resolve(Transition& transition);
  Transition::Condition Parse(const std::string& condition) const;
  Step Leave(const std::vector<Transition>& transitions, bool isAtEnd, std::span<float> parameters) const;

  bool _isResolved = false;
  std::vector<int> _parameters;
};
