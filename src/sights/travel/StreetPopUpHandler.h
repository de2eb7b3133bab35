#pragma once

#include "engine/controls/Canvas.h"
#include "framework/actions/ActionAudioControl.h"
#include "framework/interaction/Clickable.h"

class AppStatusController;
class StreetPopUp;

// Opens a window beside what is tapped, which tells of another game of the family.
class StreetPopUpHandler : public Component {
 public:
  struct PopupAnimationProperties {
    float WaitTime = 1;           // seconds that it stays open
    float AnimationDuration = 1;  // seconds, to open and to close
    Vector2 EndScale{0.05f, 0.05f};
    Vector2 offsetFromCameraBounds{2.5f, 1.25f};
  };

  std::vector<Ref<Clickable>> clickables;  // each below the sign of its game
  Ref<SceneObject> popUpWindow;
  MAYBE Ref<ActionAudioControl> sound;
  MAYBE Ref<Canvas> canvas;
  PopupAnimationProperties PopupAnimation;

  void GenerateNewWindow(Vector2 position, const Transform* clickableTransform);
  void DestroyEveryPopUp();

 private:
  void OnStart() override;
  void OpenWindowAt(UpInputData tap);
};

// Opens a copy of the window just above a place of the world, as far as that is in view. One at a time:
// nullptr while the canvas shows another one, or when there is nothing to tell.
StreetPopUp* OpenStreetPopUp(const SceneObject* window, const Canvas* canvas, Vector2 place,
                             AppStatusController* game,
                             const StreetPopUpHandler::PopupAnimationProperties& animation);
