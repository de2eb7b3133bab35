#pragma once

#include "engine/drawing/SpriteRenderer.h"

// The trunk, with windows of those who live there.
class Nimbra1TreeMinigameTileMgr : public Component {
 public:
  std::vector<Ref<Sprite>> windowSprites;
  std::vector<Ref<SpriteRenderer>> windowRenderers;  // slots, see ComeDown
  float startPosOfTile = 0;                          // local height of the top
  float unitsToShiftBy = 0;                          // a step, also of the platforms
  float moveTime = 0.2f;                             // seconds

  void Begin();  // a game, with other windows
  void ShiftTiles();

 private:
  void OnStart() override { Begin(); }
};
