#pragma once

#include <vector>

#include "engine/controls/Canvas.h"
#include "engine/controls/Pointer.h"
#include "engine/controls/TapRuns.h"
#include "engine/input/Touch.h"
#include "engine/objects/Ref.h"

class Selectable;

// Tells controls what fingers do, once in each frame.
class Pointers {
 public:
  static Pointers& Get();
  Pointers();

  // The same as a finger that taps it; nothing happens where that would meet nothing.
  static void Tap(SceneObject* control);

  Ref<Selectable> selected;  // the last one that was pressed, until a finger presses something else

 private:
  struct Finger {
    PointerEvent event;
    Ref<SceneObject> pressed, clicked, dragged;  // who takes what
    Canvas::Remembered front;                    // until it drags
    Ref<Selectable> over;
    bool isDragging = false;
  };

  void Run();
  void Press(Touch& touch);
  static void Move(Finger& finger, Vector2 position);
  static void EndPress(Finger& finger, bool isCancelled);
  static void Release(Finger& finger, bool isLost);
  static void SetOver(Finger& finger, Selectable* over);

  std::vector<Finger> _fingers;
  TapRuns _runs;
};
