#pragma once

#include "engine/controls/Canvas.h"
#include "framework/actions/ActionAudioControl.h"
#include "framework/interaction/Clickable.h"

// Opens a window beside what is tapped, which tells of another game of the family.
class StreetPopUpHandler : public Component {
 public:
  struct PopupAnimationProperties {
    float WaitTime = 1;           // seconds that it stays open
    float AnimationDuration = 1;  // seconds, to open and to close
    Vector2 EndScale{0.05f, 0.05f};
    Vector2 offsetFromCameraBounds{2.5f, 1.25f};
  };

  std::vector<Ref<Clickable>> clickables;
  Ref<SceneObject> popUpWindow;
  Ref<ActionAudioControl> sound;
  Ref<Canvas> canvas;
  PopupAnimationProperties PopupAnimation;
};
