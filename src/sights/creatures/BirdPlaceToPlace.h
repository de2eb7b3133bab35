#pragma once

#include "engine/maths/AnimationCurve.h"
#include "framework/actions/ActionTransform.h"
#include "framework/interaction/Clickable.h"
#include "framework/shell/sound/LoopedSound.h"

// A bird on one of several perches. Touched, it flies in an arc to another one.
class BirdPlaceToPlace : public Component {
 public:
  std::vector<Ref<Transform>> places;  // with a DataHolderBool each that tells whether it is taken
  MAYBE Ref<Clickable> clickable;      // the bird
  AnimationCurve curve;                // of its height
  Ref<AudioClip> birdSound;            // while it flies
  bool startOnAwake = true;            // then `clickable` has to be set
  bool multipleBirds = false;          // they share the perches: one each
  FrameworkEvent onFlyingStarted, onFlyingEnd;

  RUNTIME int newIndex = 0;    // where it flies
  RUNTIME int lastIndex = -1;  // where it sits or will sit

  void FlyToNewPlace();

 private:
  void OnCreate() override;
  void OnStart() override;

  void FindPerch();
  void CountBirds() const;
  bool GenerateRandomIndex();  // false when no perch is free
  bool Fly();
  void SitDown();
  void Land();

  Ref<ActionTransform> _flapping;
  LoopedSound _sound;
};
