#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "engine/objects/Routine.h"
#include "engine/physics/BoxCollider2D.h"
#include "framework/interaction/Clickable.h"

class Socket;

// A shelf that becomes a bed, and back. Whoever sleeps in it falls out first.
class FoldingBed : public Component {
 public:
  float frameTime = 0.1f;   // seconds for each picture
  Vector2 moveShelvesHere;  // where the shelf's places are while it is a shelf
  Vector2 bedCollOffset, shelfCollOffset;
  Ref<Clickable> mainClickable;
  Ref<BoxCollider2D> mainCollider;
  Ref<SpriteRenderer> mainSpriteRenderer;
  std::vector<Ref<Sprite>> stateSprites;    // a shelf, half-way, a bed
  MAYBE Ref<SceneObject> doors;             // of the shelf
  std::vector<Ref<SceneObject>> topLights;  // of the bed
  std::vector<Ref<SceneObject>> blankets;   // gone with each change
  std::vector<Ref<Socket>> sleepSockets, pillowSockets;
  Ref<SceneObject> shelfSockets;
  bool changeToBed = false;  // what the next tap does

 private:
  void OnStart() override;
  void Change();
  Routine Unfold();
  Routine Fold();
  void WakeAll();
  void ShowPlaces(bool shown);
  void ShowState(std::size_t state);
  void MoveShelves(Vector2 place);
};
