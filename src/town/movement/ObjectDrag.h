#pragma once

#include "framework/interaction/Clickable.h"
#include "framework/shell/sound/LoopedSound.h"

// Follows the finger that presses `click`, within a box or a circle, and takes the view along at its edge.
class ObjectDrag : public Component {
 public:
  enum class ClmapTypes { Square = 0, Circle = 1, NoClamp = 2 };

  MAYBE Ref<Transform> maxPoint;  // corners of the box; without one it has no end on that side
  MAYBE Ref<Transform> minPoint;
  MAYBE Ref<Clickable> click;  // its object moves
  bool moveX = false;          // others may switch these two at any time
  bool moveY = false;
  bool shouldFlip = false;  // it looks to the finger
  Ref<AudioClip> movingSound;
  NOT_STORED float cameraSpeed = 0.4f;
  ClmapTypes ClampSetup = ClmapTypes::Square;
  float RotationClampDistance = 0;  // radius of the circle
  MAYBE Ref<Transform> Anchor;      // its centre

  void ResetIfOutOfBound(bool resetToZero);  // takes the corners anew, from their local places
  bool CheckCameraMovement();                // whether the view moved

 private:
  void OnStart() override;
  void Press();
  void Hold(HoldInputData finger);
  void Release() { _sound.Stop(); }
  void Hum(Vector2 way);
  Vector2 Goal(Vector2 finger, Vector2 here) const;

  Vector2 _low{-kInfinity, -kInfinity}, _high{kInfinity, kInfinity};
  float _halfWidth = 0;
  LoopedSound _sound;
};
