#pragma once

#include "engine/objects/Routine.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/shell/sound/LoopedSound.h"

class Collider2D;
class PlacementCollider;

// Lets an item on wheels roll a little when it is put down, the way it looks, and at most until the surface
// ends. Nothing rolls on shelves and tables.
class DraggableSlideOnCollider : public Component {
 public:
  Ref<AudioClip> slidingSound;
  std::vector<Ref<Transform>> wheels;
  float speed = 0.05f;             // world units in a thirtieth of a second
  MAYBE Ref<Transform> detection;  // the point that stays above the surface
  Vector3 mainScale;  // of its picture, the first child, while that looks left; its own unless set
  FrameworkEvent SlideStarted, SlideStopped;

  Event<> OnSlideStarted, OnSlideStopped;

  void StartSlide();
  void StopSlide();
  void ToggleSound(bool turnOn) { turnOn ? _sound.Play(slidingSound, this) : _sound.Stop(); }
  virtual void FlipX();  // to where it was moved
  virtual void ResetScale();
  void StartWheelRotation();
  void StopWheelRotatation() { _turning.Stop(); }

  bool isSliding = false;
  bool goingLeft = false;

 protected:
  void OnStart() override;
  void OnTriggerEnter(const ContactReport& contact) override;

  Ref<Transform> spritesTransform;
  Vector2 previousPosition;  // when it last turned, or could have

 private:
  void OnTriggerStay(const ContactReport& contact) override { OnTriggerEnter(contact); }
  void OnTriggerExit(const ContactReport& contact) override;
  void StandStill();
  void Placed(PlacementCollider* surface);
  void Landed(const ContactReport& contact);
  void RollOn(Collider2D* surface, const SceneObject* ground);

  Routine Slide();
  Routine WheelRotation();
  bool IsOnSurface() const;

  LoopedSound _sound;
  Ref<Collider2D> _surface;
  RoutineHandle _sliding, _turning;
  bool _isUnderEffector = false;  // something else pushes it
};
