#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "engine/objects/Routine.h"
#include "engine/physics/PolygonCollider2D.h"
#include "framework/interaction/Clickable.h"

// A fish, or another creature, that moves about by itself within the collider above it: a way in any
// direction, a rest, and so on. It looks along its own upward axis. A tap frightens it away from the finger.
class FishMovement : public Component {
 public:
  Vector2 speedInterval = Vector2::kOne;  // units a second
  Vector2 moveDistanceInterval;           // units
  Vector2 stopDurationInterval;           // seconds
  bool moveOnStart = false;
  bool checkBounds = false;  // all of its picture has to be in the zone, not only a part of its colliders
  bool useTurnBackDistance = false;
  float turnBackDistance = 0;  // units, from outside the zone
  bool flipX = false, flipY = false;
  Vector2 flipRotationIntervall;  // degrees, between which its picture is flipped
  MAYBE Ref<Clickable> scareClickable;
  Vector2 scareDurationInterval;  // seconds
  Vector2 scareSpeedInterval = Vector2::kOne;
  std::vector<Ref<Collider2D>> myColliders;

  void MoveTo(Vector3 position, float delay);  // and goes on from there
  void StartMove();
  void StopMove();

  void AddToCollider2D(Collider2D* collider2D);
  void AddToCollider2D(Collider2D* collider2D, Vector2 position);  // local
  void ChangeZoneCollider(Collider2D* collider2D) { zoneCollider = collider2D; }
  void SetSpeedInterval(Vector2 interval) { speedInterval = interval; }
  void SetMoveDistanceInterval(Vector2 interval) { moveDistanceInterval = interval; }
  void SetStopDurationInterval(Vector2 interval) { stopDurationInterval = interval; }
  void SetTurnBackDistance(float distance) { turnBackDistance = distance; }
  void MoveOnStart(bool does) { moveOnStart = does; }

 private:
  void OnStart() override;
  bool HasReferences() const { return zoneCollider && !myColliders.empty(); }
  bool IsTouchingZone() const;
  bool IsZoneOverlapingMyCenter() const;

  Routine Movement();
  Routine MovementTo(Vector3 position, float delay);
  Routine Scare(Vector2 finger);
  void ScareAway(UpInputData inputData);

  void LookAlong(Vector2 way);
  void Step();
  bool StepTo(const Vector3& place);

  Ref<Collider2D> zoneCollider;
  Ref<SpriteRenderer> spriteRenderer;
  Ref<PolygonCollider2D> polyColl;  // of the clickable: off while it flees
  bool isMoving = false;
  Vector2 lastPosition;  // where it was inside for certain
  double lastTime = 0;   // when it last stopped fleeing
  float _speed = 0;
};
