#pragma once

#include "engine/drawing/Texture2D.h"
#include "engine/physics/BoxCollider2D.h"
#include "framework/interaction/Clickable.h"
#include "framework/interaction/Zone.h"

struct DraggableEventData;
struct ZoneEventData;

// Where a spray can is moved over it, the can's picture comes out bit by bit. A finger wipes it off. Its
// lower left corner is where it stands.
//
// A can is a thing with the wall's word in its name, and a DataHolderInt with the number of its picture.
class GraffitiWall : public Component {
 public:
  int textureWidth = 330, textureHeight = 146;   // pixels
  std::vector<Ref<Texture2D>> graffityTextures;  // as large as the wall
  Ref<Texture2D> brushTexture, eraserTexture;    // of one size; what is opaque covers most
  std::string draggableName = "graffitispray";   // that word, in small letters
  int updateEveryXDrag = 0;                      // the wall shows each so many stamps

 private:
  void OnStart() override;
  void SprayWithFinger(HoldInputData finger) { UpdateTexture(finger.worldPosition, true); }
  void BeginSpraying(ZoneEventData*, DraggableEventData* event);
  void SprayWithCan(ZoneEventData*, DraggableEventData* event);
  void EndSpraying(ZoneEventData*, DraggableEventData* event);
  bool IsCan(const Component* thing) const;

  void UpdateTexture(Vector2 position, bool clear);
  void SetupRenderTexture(const BoxCollider2D* area);
  void Show();

  int updateTimer = 0;  // stamps since it was last shown
  int graffitiIndex = 0;
  Bitmap _wall;  // from the first stamp on
};
