#pragma once

#include <vector>

#include "engine/input/Touch.h"
#include "engine/maths/Rect.h"
#include "engine/objects/Ref.h"

class Graphic;

// Small children tap two or three times where once is enough. Quick taps at one place are a run, and all of
// it is meant for what lay there when it began: what has appeared since takes none of them. Only who drums on
// and on gets an answer from that, too.
class TapRuns {
 public:
  // Tells the touch whether it is meant for the control in front there, or without one for the room.
  void Press(Touch& touch, const Graphic* front);
  void Release(const Touch& touch);
  void LeaveWorld();  // what it shows next is another one

 private:
  struct Control {
    Ref<SceneObject> taker;  // of taps on it, if any
    Rect area;               // in pixels
  };
  struct Run {
    Vector2 place;
    double begin = -kInfinity;  // in real time, or since when another world can be seen
    double lastTap = 0;
    int finger = 0;                 // that taps now, or kNobody
    Ref<SceneObject> first;         // who took the first tap takes them all, wherever it moves
    std::vector<Control> controls;  // that were there when it began, from front to back
    bool isForLastWorld = false;
    bool hasTravelled = false;  // since it began, however long ago
  };

  static void Begin(Run& run, const Graphic* front);
  static bool IsMeant(const Run& run, Vector2 place, const Graphic* front);

  std::vector<Run> _runs;
};
