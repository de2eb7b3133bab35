#pragma once

#include "town/things/Furniture.h"

// Something with a board that is seen from above: things stay on it where they are let go, and what falls
// lands on it. The board is the upper part of its picture.
class Table : public Furniture {
 public:
  NOT_STORED float width = 0;      // of the board; 0 is nearly the whole picture
  NOT_STORED float height = 0.7f;  // of the board, as it is drawn

  // In content. What stands there from the beginning needs only an x.
  void FillReferences();

 private:
  static void PutOnBoard(Transform* thing, float foot);
};
