/*
 * Fits the box and the picture of its object to the limits of the current room, once, at creation.
 * The limits are first turned into local coordinates, in which both are measured. Without a room
 * nothing changes.
 */
#include "town/places/SpansRoom.h"

#include <cmath>

#include "engine/drawing/SpriteRenderer.h"
#include "engine/physics/BoxCollider2D.h"
#include "framework/rooms/Room.h"

void SpansRoom::OnCreate() {
  const Room* room = CurrentRoom();
  if (!room) return;
  const float from = transform->ToLocal({room->LeftLimit, 0, 0}).x,
              to = transform->ToLocal({room->RightLimit, 0, 0}).x;
  if (auto* box = Get<BoxCollider2D>()) Stretch(box, from, to);
  if (auto* picture = Get<SpriteRenderer>(); picture && picture->sprite) Repeat(picture, from, to);
}

void SpansRoom::Stretch(BoxCollider2D* box, float from, float to) const {
  // The left edge stays where it was; only the right one moves.
  if (startsHere) from = box->Offset().x - box->Size().x / 2;
  box->SetSize({to - from, box->Size().y});
  box->SetOffset({(from + to) / 2, box->Offset().y});
}

// Whole pictures, so that the one that stands here stays as it is.
void SpansRoom::Repeat(SpriteRenderer* picture, float from, float to) const {
  constexpr float kNothing = 0.01f;  // of a picture: nobody would see it
  const Rect own = picture->sprite->Bounds();
  // For a picture from -1 to 1 and a room from -6 to 6, before is ceil(2.49) = 3 and behind is
  // ceil(3.49) = 4: seven pictures, 14 wide, beginning at -7.
  const float before = startsHere ? 0 : std::ceil((own.x - from) / own.width - kNothing);
  const float behind = std::ceil((to - own.x) / own.width - kNothing);
  picture->drawMode = SpriteDrawMode::Tiled;
  picture->size = {(before + behind) * own.width, own.height};
  const float shift = own.x - before * own.width - picture->LocalBounds().x;
  transform->SetPosition(transform->ToWorld({shift, 0, 0}));
}
