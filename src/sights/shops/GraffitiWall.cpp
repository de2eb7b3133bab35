/*
 * Paints on a bitmap in memory and passes it to the wall's renderer from time to time. A can in
 * the zone and a finger on the wall both end in UpdateTexture, which puts one stamp where they
 * are, with a picture or without. updateTimer counts the stamps that are not yet seen; Show resets
 * it and does nothing when there are none. Leaving the zone or lifting the finger shows what is
 * left.
 */
#include "sights/shops/GraffitiWall.h"

#include "framework/actions/DataHolders.h"
#include "framework/interaction/Draggable.h"
#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"
#include "framework/utility/TextExtensions.h"
#include "town/components/KeptPicture.h"
#include "town/light/FlatLightReceiver.h"
#include "town/toys/Painting.h"

void GraffitiWall::OnStart() {
  if (auto* clickable = Get<Clickable>()) {
    clickable->onPointerHold += {this, &GraffitiWall::SprayWithFinger};
    clickable->onPointerUp += {this, &GraffitiWall::Show};
  } else {
    // Spraying still works without it; what is lost is wiping.
    Debug::LogInfo("The clickable is null!", this);
  }
  auto* zone = Get<Zone>();
  if (!zone) return Debug::LogInfo("The zone is null!", this);
  zone->onDraggableEnter += {this, &GraffitiWall::BeginSpraying};
  zone->onDraggableDrag += {this, &GraffitiWall::SprayWithCan};
  zone->onDraggableExit += {this, &GraffitiWall::EndSpraying};
}

// --- cans ---

bool GraffitiWall::IsCan(const Component* thing) const { return HasText(thing->Name(), draggableName); }

void GraffitiWall::BeginSpraying(ZoneEventData*, DraggableEventData* event) {
  if (IsCan(event->draggable)) updateTimer = 0;
}

void GraffitiWall::SprayWithCan(ZoneEventData*, DraggableEventData* event) {
  if (!IsCan(event->draggable)) return;
  auto* picture = event->draggable->Get<DataHolderInt>();
  if (!picture) return Debug::LogError("Detected graffity but without data holder!", this);
  // A negative index stands for the first value.
  graffitiIndex = picture->GetValue(std::max(picture->currentIndex, 0));
  UpdateTexture(event->draggable->transform->Position().XY(), false);
}

void GraffitiWall::EndSpraying(ZoneEventData*, DraggableEventData* event) {
  if (!IsCan(event->draggable)) return;
  // Stamps the last position as well, then shows the rest even if updateEveryXDrag is not reached.
  UpdateTexture(event->draggable->transform->Position().XY(), false);
  Show();
}

// --- what they leave ---

void GraffitiWall::UpdateTexture(Vector2 position, bool clear) {
  const Ref<Texture2D>* graffiti = At(graffityTextures, graffitiIndex);
  // Wiping needs no picture, so it goes on even when the last can's number has none.
  if (!clear && (!graffiti || !*graffiti)) return;
  ++updateTimer;
  const auto* area = Get<BoxCollider2D>();
  if (!area || !brushTexture || !eraserTexture) {
    return Debug::LogInfo("A wall for graffiti needs a box and two brushes", this);
  }
  SetupRenderTexture(area);
  const Vector2 place = position - transform->Position().XY(), size = area->Size();
  // Measured from the wall's own position as the lower left corner: halfway across the box is 0.5
  // * 330 = 165 at the default width.
  const int x = int(InverseLerp(0, size.x, place.x) * float(textureWidth));
  const int y = int(InverseLerp(0, size.y, place.y) * float(textureHeight));
  Painting::Paint paint;
  if (!clear) paint.motif = &(*graffiti)->Pixels();
  Painting::Stroke(_wall, x, y, {0, &(clear ? eraserTexture : brushTexture)->Pixels()}, paint);
  // At 0 the first stamp already shows; at 5 it takes five of them.
  if (updateTimer >= updateEveryXDrag) Show();
}

// At the latest when nobody sprays any more: saves have what is seen.
void GraffitiWall::Show() {
  if (_wall.width > 0 && std::exchange(updateTimer, 0) > 0)
    KeptPicture::On(Get<SpriteRenderer>())->Show(_wall);
}

// Goes on with the picture that is on the wall.
void GraffitiWall::SetupRenderTexture(const BoxCollider2D* area) {
  // The bitmap is set up once, by the first stamp, and a size above zero marks that as done.
  if (_wall.width > 0) return;
  auto* renderer = object->GetOrAdd<SpriteRenderer>();
  auto* picture = KeptPicture::On(renderer);
  _wall = picture->Pixels();
  // A kept picture of another size cannot be gone on with, so the wall starts empty.
  if (_wall.width != textureWidth || _wall.height != textureHeight)
    _wall = Bitmap(textureWidth, textureHeight);
  picture->pictureName = "graffiti";
  // Puts the picture's corner where the stamps are measured from.
  picture->pivot = {};
  // Makes the picture as wide as the box: 330 pixels on 3.3 units are 100 for each.
  picture->pixelsPerUnit = float(textureWidth) / area->Size().x;
  auto* light = Get<FlatLightReceiver>();
  if (light && !light->IsControllingRenderer(renderer)) light->AddTarget(renderer, Color::kWhite);
}
