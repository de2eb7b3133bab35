#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/maths/Vector.h"
#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"
#include "engine/tween/Tween.h"

// A tap never meets with silence: furniture, hooks and whatever else is drawn in a SortingGroup, but has no
// answer of its own, wobbles and sounds like the AudioSource beside its group, or like wood.
class Knock : public Component {
 public:
  NOT_STORED Ref<AudioClip> wood;

 private:
  void OnStart() override;
  void PointerUp(Vector2 place, int pointerID);
  void Answer(Vector2 place);

  TweenHandle _wobble;
};
