#pragma once

#include "engine/objects/Routine.h"
#include "framework/events/FrameworkEvent.h"
#include "sights/appliances/HoseChain.h"

// The ends of a hose. One that is kinematic stays where it is let go; others hang and fall.
struct LineEndStart {
  MAYBE Ref<SceneObject> lineStart;
  bool setLineStartAsKinematic = false;
  Ref<SceneObject> lineEnd;
  bool setLineEndAsKinematic = false;
};

// A chain of joints between two things that a finger can hold, drawn as one soft line. It is made anew with
// each visit. A zone tells it when an end is held at its holder: let go there, it hangs.
class Hose : public Component {
 public:
  enum class RopeTypes { Free_To_Free = 0, Free_To_Lock = 1 };  // Lock: it begins where the hose is

  LineEndStart lineStartEnd;
  RopeTypes type = RopeTypes::Free_To_Free;
  bool snapToSocketOnStart = false;     // the end hangs in the holder
  bool clampSegmentsBelowMinY = false;  // so that it lies on the floor
  float minYPosition = 0.5f;
  int segments = 0;
  float distanceBetweenJoints = 0;
  float ropeWidth = 0.5f;
  Color ropeColor;
  MAYBE Ref<Transform> ropeEndSnapTransform;  // the holder
  Ref<Material> segmentMaterial;
  Ref<Texture> segmentTexture;
  float Mass = 1, LinearDrag = 1, AngDrag = 0.02f, GravityScale = 1;  // of each joint
  int hoseSortingOrder = 0;
  FrameworkEvent OnHoseHoldZoneEnter, OnHoseHoldZoneExit;  // it hangs there, and is taken from there
  Event<> OnHoldZoneEnter, OnHoldZoneExit;

  void isInZoneSetup(bool isInZone, Transform* holder);
  void SetRigidbodyToDefault(Rigidbody2D* body);

 private:
  void OnStart() override { TieUp(); }
  void OnLateUpdate() override;

  void TieUp();
  void TieEnds();
  Routine StayAboveFloor();

  void ListenTo(SceneObject* end);
  template <class Input>
  void ListenTo(Input* input, SceneObject* end);
  void Take(SceneObject* end);
  void LetGo(SceneObject* end);
  bool StaysInAir(const SceneObject* end) const;
  const Transform* Beginning() const;  // nullptr while it is in another room
  float Length() const;                // while nobody pulls
  bool IsLongEnough() const;
  void PutEndBesideStart();
  void HoldBack(const SceneObject* end, const Transform* other);

  HoseChain _chain;
  bool _isInZone = false;
  bool _wasInZone = false;  // these two when a finger came
  BodyType _typeBefore{};
};
