#pragma once

#include "engine/tween/Tween.h"
#include "framework/actions/ActionSceneObjectAnimator.h"
#include "framework/shell/sound/LoopedSound.h"

// On a window that an ActionSceneObjectAnimator opens. Half of the times a bird comes in, and sits there
// until it is tapped or the window shuts.
class Nimbra1Bird : public Component {
 public:
  // A template with a SortingGroup, a BoxCollider2D and a Clickable. Its first two children get its colour;
  // an ActionTransform beats its wings.
  Ref<SceneObject> bird;
  Ref<Transform> birdParent;
  Ref<Transform> startPoint, midlePoint, endPoint;  // places, as birdParent sees them
  float firstLerpTime = 0, secondLerpTime = 0;      // seconds to the middle, also for the way back, and on
  bool flipOnStart = false, flipOnSecond = false, flipOnReturn = false;
  std::vector<Color> colors;
  std::string sortingLayer;
  int sortingOrder = 0;
  std::vector<Ref<AudioClip>> sounds;  // while it flies

 private:
  void OnStart() override;
  void PerhapsCome();
  void FlyAway();

  void InstantiateBird();
  Tween* FlyTo(const Transform* place, float seconds);
  void FlyOn();
  void Land();
  void FoldWings();
  void Gone();
  void LetFly(bool isFlying);
  void WindowColliders(bool enabled);
  void Flip();

  Ref<SceneObject> _bird;
  LoopedSound _flutter;
  bool _isFlying = false;

 public:
  // Kept for files.
  KEPT_BEFORE(flipOnStart) float thirdLerpTime = 0;
};
