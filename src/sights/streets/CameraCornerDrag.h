#pragma once

#include "engine/drawing/Camera.h"
#include "engine/objects/Routine.h"
#include "framework/utility/RefCounter.h"

class Draggable;

// Takes the view around the corner of a street: it glides there, the houses turn, and it goes on along the
// other side. What the child holds meanwhile stays where it is on the screen, and falls down there.
class CameraCornerDrag : public Component {
 public:
  Ref<Camera> cornerCamera;                                    // sees the houses that turn, and nothing else
  Ref<SceneObject> leftTriggerPosition, rightTriggerPosition;  // the left one is below the corner's middle
  Ref<Transform> cornerTransform;                              // what turns
  float duration = 1;                                          // seconds to the corner, and on from there
  float rotationDuration = 0.3f;                               // seconds

 private:
  struct HoldingDraggable {
    Ref<Draggable> draggable;
    Vector2 pixelPosition;
    bool keepItDisabled;  // its remote control steers it
  };
  enum class Side { Left, Right };

  void OnStart() override;
  void OnUpdate() override;
  void OnLateUpdate() override;
  void OnDestroy() override;

  void BeginTurn(Side to);
  Routine Turn(Side to);
  void TakeAlong(Draggable* item, bool keepItDisabled);
  void PutInPlace();
  void EnableInput();
  void Rest();

  float Reach() const;  // world units, from the middle of the view to its edge
  float MiddleX() const;
  float EndX(Side side) const;
  void TurnCornerTo(Side side);

  std::vector<HoldingDraggable> holdingDraggables;
  bool isInAnimation = false;
  RoutineHandle _turn;
  RefCounter::Handle _noTouches;  // while the view turns
};
