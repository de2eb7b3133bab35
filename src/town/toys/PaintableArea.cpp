/*
 * Paints on a private copy of the wall's picture, held as a bitmap and uploaded to its own texture
 * after changes. A tool that enters the zone chooses the motif, or the eraser, and its drags reach
 * UpdateTexture; a finger held on eraseClickable wipes the same way. When an item leaves, the wall
 * may be compared with the motif or with the plain colour, then completed and reported. Around a
 * save the pixels are stored if needed and the original sprite is put back for a moment.
 */
#include "town/toys/PaintableArea.h"

#include "engine/maths/Lists.h"
#include "framework/interaction/Draggable.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/utility/Debug.h"
#include "framework/utility/TextExtensions.h"
#include "town/light/FlatLightReceiver.h"

namespace {

constexpr float kPixelsPerUnit = 100;

}  // namespace

// --- the wall ---

template <class T>
T* PaintableArea::Part() {
  T* part = object->GetBelow<T>();
  if (!part)
    Debug::LogErrorCat("PaintableArea must have a ", ClassOf<T>::info.SimpleName(), " in order to work");
  return part;
}

void PaintableArea::OnStart() {
  auto* zone = Part<Zone>();
  if (!zone || !(_area = Part<BoxCollider2D>())) return;
  // UpdateTexture takes the object's position for the middle of the area, which an offset would
  // shift.
  if (_area->Offset() != Vector2()) {
    Debug::LogWarning("The offset of the boxCollider was set to 0 by the PaintableArea script", this);
    _area->SetOffset({});
  }
  if (!(_renderer = Part<SpriteRenderer>())) return;
  MakeWall();
  RestorePixels();
  for (Texture2D* motif : paintedTextures) {
    // An empty bitmap keeps the place of a missing texture, so indices still match
    // paintedTextures; HasMotif turns it down by its width of 0.
    _motifs.push_back(motif ? Painting::ShrunkTo(motif->Pixels(), _area->Size() * kPixelsPerUnit) : Bitmap());
  }

  zone->onDraggableEnter += {this, &PaintableArea::TakeTool};
  zone->onDraggableDrag += {this, &PaintableArea::ItemDragged};
  zone->onDraggableExit += {this, &PaintableArea::ItemLeft};
  if (eraseClickable) {
    eraseClickable->onPointerHold += {this, &PaintableArea::WipeUnder};
    eraseClickable->onPointerUp += {this, &PaintableArea::CheckWhetherErased};
  }
  BeforeSave({this, &PaintableArea::BeforeSaving}, {this, &PaintableArea::PlayOn});
}

// As nobody has painted on it.
Bitmap PaintableArea::CleanWall() const {
  if (_original) return _original->texture->Pixels();
  // An area of 3 by 2 units gives 300 by 200 pixels.
  const Vector2 size = _area->Size() * kPixelsPerUnit;
  Bitmap wall(int(size.x), int(size.y));
  std::ranges::fill(wall.pixels, Color32(defaultColor));
  return wall;
}

void PaintableArea::MakeWall() {
  // CleanWall reads this, so it must be set first.
  _original = _renderer->sprite;
  _wall = CleanWall();
  _texture = Texture2D::Create(_wall.width, _wall.height);
  if (_original) {
    const Rect& part = _original->rect;
    // The pivot is passed as a fraction: 50 pixels in a part 200 wide become 0.25.
    _painted =
        Sprite::Create(_texture, part, {_original->pivot.x / part.width, _original->pivot.y / part.height},
                       _original->pixelsPerUnit);
  } else {
    _painted = Sprite::Create(_texture);
    auto* light = Get<FlatLightReceiver>();
    // A saved one knows it.
    if (light && !light->IsControllingRenderer(_renderer)) light->AddTarget(_renderer, Color::kWhite);
  }
  Upload();
  _renderer->sprite = _painted;
}

void PaintableArea::RestorePixels() {
  if (pixels.size() == _wall.pixels.size()) {
    std::ranges::transform(pixels, _wall.pixels.begin(), [](const Color& color) { return Color32(color); });
    Upload();
  } else if (!pixels.empty()) {
    Debug::LogWarning("A picture of another size was saved for this wall", this);
  }
  pixels = {};
}

// The save has the pixels, 16 bytes for each, so a clean wall goes without. What is painted on is no picture
// of the game's, and would be written once more.
void PaintableArea::BeforeSaving() {
  if (_wall.pixels != CleanWall().pixels) pixels.assign(_wall.pixels.begin(), _wall.pixels.end());
  _renderer->sprite = _original;
}

void PaintableArea::PlayOn() {
  pixels = {};
  _renderer->sprite = _painted;
}

void PaintableArea::OnDestroy() {
  Destroy(_painted);
  Destroy(_texture);
}

// --- cans ---

void PaintableArea::TakeTool(ZoneEventData*, DraggableEventData* event) {
  Draggable* item = event->draggable;
  if (!HasText(item->Name(), draggableName)) return;
  auto* motif = item->Get<DataHolderInt>();
  if (!motif) return;
  const int index = motif->GetValue();
  // A negative index is the eraser. One without a motif is ignored, and the tool chosen before
  // stays.
  if (index >= 0 && !HasMotif(index)) return;
  _motif = index;
  _tool = item;
}

void PaintableArea::ItemDragged(ZoneEventData*, DraggableEventData* event) {
  if (event->draggable != _tool) return;
  auto* nozzle = _tool->Get<DataHolderVector2>();
  UpdateTexture(_tool->transform->Position().XY() + (nozzle ? nozzle->GetValue() : Vector2()));
}

void PaintableArea::ItemLeft(ZoneEventData*, DraggableEventData* event) {
  if (!_tool) return;
  // IsErased handles the eraser and the comparison a motif; each returns early in the other's
  // case.
  if (compareOnExit && !IsErased()) CompareToLastTemplate(defaultDivergencePercentage);
  if (event->draggable == _tool) _tool = nullptr;
}

void PaintableArea::WipeUnder(HoldInputData finger) {
  // Stays in force after the finger lifts, until a tool with a valid index enters the zone.
  _motif = -1;
  UpdateTexture(finger.worldPosition);
}

void PaintableArea::CheckWhetherErased() {
  if (compareOnExit) IsErased();
}

// --- what they leave ---

void PaintableArea::UpdateTexture(Vector2 worldPosition) {
  // With updateEveryXDrag at 3 two calls are skipped and the third paints; at 1 or less none is
  // skipped.
  if (++_dragsSinceUpdate < updateEveryXDrag) return;
  _dragsSinceUpdate = 0;
  finishedTextureIndex = -1;
  const Vector2 size = _area->Size(), corner = transform->Position().XY() - size / 2;
  const float x = InverseLerp(0, size.x, worldPosition.x - corner.x);
  const float y = InverseLerp(0, size.y, worldPosition.y - corner.y);
  // On an area 3 wide and 300 pixels across, a point 0.75 from the left edge lands on pixel 75.
  Painting::Stroke(_wall, int(x * float(_wall.width)), int(y * float(_wall.height)),
                   {brushRadius, brushTexture ? &brushTexture->Pixels() : nullptr}, LastPaint());
  Upload();
}

bool PaintableArea::HasMotif(int index) const {
  return index >= 0 && index < Count(_motifs) && _motifs[index].width > 0;
}

Painting::Paint PaintableArea::LastPaint() const {
  if (HasMotif(_motif)) return Painting::Centered(_motifs[_motif], _wall);
  return {Color32(defaultColor)};
}

void PaintableArea::CompareToLastTemplate(int acceptableMissingPercentage) {
  if (!HasMotif(_motif)) return;
  const Painting::Paint paint = LastPaint();
  // At most this share of the motif may be missing; one that equals the limit still counts as
  // finished.
  if (Painting::PercentMissing(_wall, paint) > float(acceptableMissingPercentage)) return;
  if (finishOnExit) {
    Painting::Complete(_wall, paint);
    Upload();
  }
  TellFinished(_motif);
}

void PaintableArea::PaintPaintingByIndex(int index) {
  // The placement comes from the motif in use, so there must be one; with the eraser nothing
  // happens.
  if (!HasMotif(_motif) || !HasMotif(index)) return;
  Painting::Paint paint = LastPaint();
  paint.motif = &_motifs[index];
  Painting::Complete(_wall, paint);
  Upload();
  TellFinished(index);
}

void PaintableArea::TellFinished(int motif) {
  // Listeners of this event run before finishedTextureIndex is set, those of OnPaintingFinished
  // after it.
  PaintingFinished.Invoke();
  finishedTextureIndex = motif;
  OnPaintingFinished(motif);
}

bool PaintableArea::IsErased() {
  if (_motif >= 0) return false;
  // With a limit of 5, a wall on which 4 percent differs from defaultColor is wiped clean and
  // reported, and one with 6 stays as it is.
  const float left = Painting::PercentOtherThan(_wall, Color32(defaultColor));
  if (left > float(defaultDivergencePercentage)) return false;
  ErasePainting();
  return true;
}

void PaintableArea::ErasePainting() {
  std::ranges::fill(_wall.pixels, Color32(defaultColor));
  Upload();
  Tell(PaintErased, OnPaintingErased);
}
