#pragma once

#include "engine/tween/Tween.h"
#include "framework/actions/ActionSceneObjectAnimator.h"
#include "framework/interaction/Clickable.h"
#include "framework/shell/sound/LoopedSound.h"

// A cabin that glides up a cable, and the view with it, to another room or another game of the family. Who
// sits in it comes along.
class GondolaLift : public Component {
 public:
  static constexpr int BRENMOOR_GAME_ID = 2012;  // at the upper end of every cable, if it is on the device

  AnimationCurve frontCabinMovementCurve;  // of height, scale and view
  Vector2 frontCabineEndLocalPosition;
  float animationDuration = 10;  // seconds
  float cabinEndScaleValue = 0.3f;
  std::string goToRoomName;
  Ref<Clickable> blockerClickable;  // in front of the cabin on its way
  MAYBE Ref<ActionSceneObjectAnimator> doorAnimator;
  Ref<AudioClip> workingSoundAudioClip;
  FrameworkEvent OnReset;

  void StartMovingFrontCabin();
  void OpenCabin();
  void ResetCabin();

 private:
  void OnCreate() override;
  void OnStart() override;
  void LeaveRoom();
  void Stay();
  void TakeViewDown();
  void ShowBlocker(bool isShown);

  TweenHandle _ride;
  LoopedSound _hum;
};
