#pragma once

#include "engine/objects/SceneObject.h"

// A calendar on the wall: on each new day that somebody comes in, its mark goes on by one cell.
class StaticCalendar : public Component {
 public:
  int indexDay = 0;     // the cells that it has come along, from the first one
  int lastDay = -1;     // of the year
  int numberCols = 0;   // how many rows there are
  int numberLines = 0;  // ... and cells in a row
  float distanceToMoveMarkOnX = 0, distanceToMoveMarkOnY = 0;  // the size of a cell
  Ref<SceneObject> mark;

 private:
  void OnStart() override { LookAtDate(); }
  void OnFocus(bool isPlayed) override {
    if (isPlayed) LookAtDate();
  }
  void LookAtDate();
};
