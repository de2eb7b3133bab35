#pragma once

#include "engine/maths/AnimationCurve.h"
#include "framework/actions/ActionSceneObjectSwap.h"

class N20InsectSpawner;

// An insect that flies about between the places that its spawner knows, and rests at each. Whoever catches it
// has a thing to carry instead.
class N20Insect : public Component {
 public:
  MAYBE Ref<ActionSceneObjectSwap> draggableTransformer;  // starts when it is caught
  MAYBE Ref<SceneObject> draggableGo;                     // the thing to carry; some are only to look at
  MAYBE Ref<N20Insect> sourceTemplate;                    // what it is a copy of
  float movementSpeed = 0;                                // world units per second, along the longer axis
  float waitTimeToNextDestination = 10;                   // seconds
  AnimationCurve yCurve;
  Vector2 addOffsetFirstDestinationInterval{-0.5f, 0.5f};
  FrameworkEvent OnFlyStarted, OnFlyEnded, OnStopped, OnCatched, OnFirstDestinationReached;
  MAYBE Ref<N20InsectSpawner> insectSpawner;
  bool firstDestination = true;  // it is on its way out
  bool isFlying = false;         // also while it rests

  void InitializeInsect(N20InsectSpawner* spawner);
  void Fly();
  void StopFlying();
  // Nobody can catch it while its toy is elsewhere.
  bool IsComplete() const { return draggableGo || !draggableTransformer; }

 private:
  void OnStart() override;
  void TakeToy();
  void RestAndFlyOn();
  void TurnIntoToy();
  const Transform* GetRandomDestination();

  int _lastIndex = -1;
};
