#pragma once

#include "engine/drawing/SpriteRenderer.h"

// One set of stickers for the big helicopter: a picture for each part, and its place there.
class HelicopterStickers {
 public:
  Ref<SpriteRenderer> body;
  Ref<Sprite> bodySticker;
  Vector2 bodyPosition;
  MAYBE Ref<SpriteRenderer> backDoorClosed;
  Ref<Sprite> backDoorClosedSticker;
  Vector2 backDoorClosedPosition;
  MAYBE Ref<SpriteRenderer> backDoorOpen;
  Ref<Sprite> backDoorOpenSticker;
  Vector2 backDoorOpenPosition;
  MAYBE Ref<SpriteRenderer> frontDoorClosed;
  Ref<Sprite> frontDoorClosedSticker;
  Vector2 frontDoorClosedPosition;
  MAYBE Ref<SpriteRenderer> frontDoorOpen;
  Ref<Sprite> frontDoorOpenSticker;
  Vector2 frontDoorOpenPosition;

  void SetSprites() const;
  void SetPositions();  // for designers: as they are now
};
