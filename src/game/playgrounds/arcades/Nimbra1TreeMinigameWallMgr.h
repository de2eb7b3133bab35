#pragma once

#include "engine/drawing/SpriteRenderer.h"

// What stands to the side of the tree.
class Nimbra1TreeMinigameWallMgr : public Component {
 public:
  std::vector<Ref<SpriteRenderer>> walls;  // slots, see ComeDown
  float startPosOfWalls = 0;               // local height of the top
  float unitsToShiftBy = 0;                // a step
  float moveTime = 0.2f;                   // seconds

  void ShiftTiles();
};
