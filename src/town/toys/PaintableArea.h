#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "engine/physics/BoxCollider2D.h"
#include "framework/actions/DataHolders.h"
#include "framework/interaction/Clickable.h"
#include "framework/interaction/Zone.h"
#include "town/toys/Painting.h"

class Draggable;
struct DraggableEventData;
struct ZoneEventData;

// A wall on which spray cans leave pictures: where a can has been, its motif shows, until somebody wipes it
// off.
//
// A can is a thing with the wall's word in its name, and a DataHolderInt with the number of its motif, or -1
// to wipe. A DataHolderVector2 tells where its nozzle is.
class PaintableArea : public Component {
 public:
  std::string draggableName = "graffitispray";  // that word, in small letters
  std::vector<Ref<Texture2D>> paintedTextures;  // the motifs
  Color defaultColor{1, 1, 1, 0};               // of the clean wall
  Ref<Texture2D> brushTexture;                  // without it the brush is round
  int brushRadius = 20;                         // pixels, of which a new wall has 100 to a world unit
  MAYBE Ref<Clickable> eraseClickable;          // wipes below the finger
  bool compareOnExit = false;                   // when a can leaves, the wall may be finished, or clean
  bool finishOnExit = false;                    // completes a finished picture
  int defaultDivergencePercentage = 10;         // that may be missing
  int updateEveryXDrag = 1;
  FrameworkEvent PaintingFinished, PaintErased;
  int finishedTextureIndex = -1;  // of the motif, until somebody goes on painting
  std::vector<Color> pixels;      // of a painted wall while its room is saved, row by row from below

  Event<int> OnPaintingFinished;
  Event<> OnPaintingErased;

  bool IsErased();  // whether it is clean; wipes off what little is left
  void ErasePainting();
  void SetBrushRadius(int radius) { brushRadius = radius; }
  void CompareToLastTemplate(int acceptableMissingPercentage);
  void FinishLastPainting() { PaintPaintingByIndex(_motif); }
  void PaintPaintingByIndex(int index);  // where the last one is

 private:
  void OnStart() override;
  void OnDestroy() override;
  template <class T>
  T* Part();
  Bitmap CleanWall() const;
  void MakeWall();
  void RestorePixels();

  void TakeTool(ZoneEventData*, DraggableEventData* event);
  void ItemDragged(ZoneEventData*, DraggableEventData* event);
  void ItemLeft(ZoneEventData*, DraggableEventData* event);
  void WipeUnder(HoldInputData finger);
  void CheckWhetherErased();

  void UpdateTexture(Vector2 worldPosition);
  void TellFinished(int motif);
  bool HasMotif(int index) const;
  Painting::Paint LastPaint() const;
  void Upload() { _texture->SetPixels(_wall); }

  void BeforeSaving();
  void PlayOn();

  Ref<BoxCollider2D> _area;
  Ref<SpriteRenderer> _renderer;
  Ref<Sprite> _original;  // from content, if any: it belongs to all of the game
  Ref<Sprite> _painted;   // what shows while the child plays
  Ref<Texture2D> _texture;
  Bitmap _wall;
  std::vector<Bitmap> _motifs;  // no larger than the wall

  Ref<Draggable> _tool;  // that is over it
  int _motif = -1;       // of the last tool
  int _dragsSinceUpdate = 0;
};
