#pragma once

#include "engine/audio/AudioClip.h"
#include "framework/interaction/Clickable.h"

// Grows a flower wherever it is tapped, unless there is one.
class Nimbra1FlowerBush : public Component {
 public:
  Ref<SceneObject> flowerToGenerate;  // a template with a CircleCollider2D, as small as it begins
  Ref<AudioClip> sound;

 private:
  void OnStart() override;
  void Press(DownInputData finger) { _place = finger.worldPosition; }
  void Grow();
  bool IsFree(Vector2 place) const;

  Vector2 _place;
};
