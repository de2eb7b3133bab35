#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/drawing/LineRenderer.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/objects/Routine.h"
#include "framework/identity/KeyTag.h"
#include "framework/interaction/Zone.h"

class AudioController;
class Draggable;
struct DraggableEventData;
class FlatLightReceiver;
struct ZoneEventData;

// A wall that takes the colour of the brush that is moved over it for two seconds. A trail follows the brush.
//
// A brush is a thing with that key tag, and a DataHolderColor.
class WallPainting : public Component {
 public:
  Ref<Zone> paintZone;
  Ref<KeyTag> brushKeyTag;
  Ref<SceneObject> trailTemplate;  // with a LineRenderer
  Ref<AudioClip> paintSound;
  float colorPercentage = 0;  // how far it has come from the old colour to the new one: 1 is all the way
  Color newColor = Color::kWhite, oldColor = Color::kWhite;

 private:
  void OnStart() override;
  void TakeBrush(ZoneEventData*, DraggableEventData* event);
  void PaintOn(ZoneEventData*, DraggableEventData* event);
  void LoseBrush(ZoneEventData*, DraggableEventData* event);
  bool IsBrush(const Draggable* thing) const;
  Routine FollowBrush(Color color);

  Ref<Draggable> currentBrushDraggable;
  Ref<LineRenderer> trailRenderer;
  Ref<FlatLightReceiver> wallFlatLightReceiver;  // knows the wall's own colour
  Ref<SpriteRenderer> wallSpriteRenderer;
  Ref<AudioController> audioController;
  RoutineHandle _following;
};
