#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "framework/interaction/Clickable.h"

// A lever with fixed places: the area in which the finger is that holds it decides.
class Nimbra1DragSpriteManager : public Component {
 public:
  // One side of an area: it goes through `transform`. Without that the area has no end there.
  struct Limit {
    bool enabled = true;
    MAYBE Ref<Transform> transform;
  };
  struct Level {
    Ref<Sprite> sprite;                   // shown while the finger is there
    MAYBE Ref<Transform> targetPosition;  // where moveTarget goes
    Limit limitLeft, limitRight, limitBot, limitTop;

    bool IsCrossed(Vector2 position) const;  // the position lies outside of the area
  };

  bool enableOnStart = true;
  MAYBE Ref<Transform> moveTarget;
  NOT_STORED std::vector<Level> levels;  // of two that overlap the later one counts

 private:
  void OnStart() override;
  void Hold(HoldInputData finger);

  Ref<SpriteRenderer> _spriteRenderer;
};
