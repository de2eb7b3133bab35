#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/maths/AnimationCurve.h"
#include "engine/objects/Routine.h"
#include "engine/tween/Tween.h"
#include "framework/input/IInput.h"
#include "framework/interaction/PlacementCollider.h"

class Draggable;
class KeyTag;
class Nimbra15FishHandler;

// Water on which things float. Its object stands at the surface and has a solid collider below that. What
// lands there dips, comes up again, and bobs until it leaves.
class Nimbra15ObjectFloatingOnCollider : public Component {
 public:
  struct DraggableTween {
    Ref<Draggable> draggable;
    float collisionYOffset = 0;     // where it began
    AnimationCurve animationCurve;  // these are the water's, as they were then
    float fallYClamp = 0;
    float velocityValue = 0;         // lets it dip deeper; nobody sets it
    float colliderQuarterValue = 0;  // where it rests
    float colliderHalfValue = 0;     // how deep it bobs
    float floatingSpeed = 0;
    float fallSpeed = 0;
    Ref<Nimbra15ObjectFloatingOnCollider> objectFloating;
    TweenHandle tween;
  };
  // A thing that bounces elsewhere.
  struct SaveKinematicWhenDown {
    Ref<Draggable> draggable;
    Ref<Nimbra15ObjectFloatingOnCollider> objectFloating;
  };

  MAYBE Ref<Nimbra15FishHandler> fishHandler;  // takes back what is a fish
  AnimationCurve animationCurve;               // there and back
  std::vector<Ref<KeyTag>> exceptionKeyTags;   // these things lie still
  float fallSpeed = 0;                         // units a second
  float floatingSpeed = 0;
  float fallYClamp = 0;                             // nothing dips below this height
  float characterFloatingSubstractionValue = 0.4f;  // units that people bob
  Ref<AudioClip> characterInWaterSound, itemInWaterSound;
  MAYBE Ref<PlacementCollider> placementCollider;  // on the same object
  std::vector<SaveKinematicWhenDown> savedKinematicWhenDown;
  std::vector<DraggableTween> draggablesTween;

 private:
  void OnStart() override;
  void OnContactBegin(const ContactReport& contact) override;
  void OnChildrenChanged() override;
  void RestartFloating();

  Routine TakeIn(Ref<Draggable> item);
  bool CheckIfException(const Draggable* item) const;
  void Listen(Draggable* item, bool listen);
  void End(Draggable* item);
  DraggableTween* FloatOf(const Draggable* item);
  bool BouncesElsewhere(const Draggable* item) const;

  void DraggablePointerDown(DownInputData inputData);
  void DraggablePointerUp(UpInputData inputData);
  bool MayPlace() const { return !_staysInWater; }

  void Float(DraggableTween& floating, float y);
  void DoFallTween(Draggable* item);
  void DoBackTween(Draggable* item);
  void DoFloatingTween(Draggable* item);
  static Tween* Move(DraggableTween& floating, float to, float speed);

  bool _staysInWater = false;  // what was let go last
};
