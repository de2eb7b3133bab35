#pragma once

#include <vector>

#include "engine/input/Touch.h"
#include "engine/maths/Rect.h"
#include "engine/objects/Ref.h"

class Graphic;

// Small children tap two or three times where once is enough. Quick taps at one place are a run, and all of
// it is meant for what lay there when it began: what has appeared since takes none of them.
class TapRuns {
 public:
  // Whether a press is meant for the control in front there, or without one for the room.
  bool Press(const Touch& touch, const Graphic* front);
  void Release(const Touch& touch);
  void LeaveWorld();  // what it shows next is another one

 private:
  struct Control {
    Ref<SceneObject> taker;  // of taps on it, if any
    Rect area;               // in pixels
  };
  struct Run {
    Vector2 place;
    double begin, lastTap;          // in real time
    int finger;                     // that taps now, or kNobody
    Ref<SceneObject> first;         // who took the first tap takes them all, wherever it moves
    std::vector<Control> controls;  // that were there when it began, from front to back
    bool isForLastWorld = false;
  };

  void Begin(const Touch& touch, const Graphic* front);

  std::vector<Run> _runs;
};
