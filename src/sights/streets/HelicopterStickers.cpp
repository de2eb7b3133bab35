#include "sights/streets/HelicopterStickers.h"

#include "engine/objects/Transform.h"

namespace {

// A helicopter may have fewer doors.
void PutSticker(SpriteRenderer* part, Sprite* sticker, Vector2 place) {
  if (!part) return;
  part->sprite = sticker;
  part->transform->SetLocalPosition(place);
}

void ReadPlace(const SpriteRenderer* part, Vector2& place) {
  if (part) place = part->transform->LocalPosition().XY();
}

}  // namespace

void HelicopterStickers::SetSprites() const {
  PutSticker(body, bodySticker, bodyPosition);
  PutSticker(backDoorClosed, backDoorClosedSticker, backDoorClosedPosition);
  PutSticker(backDoorOpen, backDoorOpenSticker, backDoorOpenPosition);
  PutSticker(frontDoorClosed, frontDoorClosedSticker, frontDoorClosedPosition);
  PutSticker(frontDoorOpen, frontDoorOpenSticker, frontDoorOpenPosition);
}

void HelicopterStickers::SetPositions() {
  ReadPlace(body, bodyPosition);
  ReadPlace(backDoorClosed, backDoorClosedPosition);
  ReadPlace(backDoorOpen, backDoorOpenPosition);
  ReadPlace(frontDoorClosed, frontDoorClosedPosition);
  ReadPlace(frontDoorOpen, frontDoorOpenPosition);
}
