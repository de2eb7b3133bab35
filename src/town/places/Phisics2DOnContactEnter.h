#pragma once

#include "engine/objects/Routine.h"
#include "framework/actions/ActionAudioControl.h"
#include "framework/events/FrameworkEvent.h"
#include "town/particles/ParticleSystemEntity.h"

class Draggable;
class Socket;

// A trampoline: it throws what lands on it. What is wider than it falls through.
class Phisics2DOnContactEnter : public Component {
 public:
  enum class PhysicActionType { AddForce = 0, AddVelocity = 1 };

  PhysicActionType physicActionType = PhysicActionType::AddForce;
  Vector2 forceValue;                         // without one it only sounds and sparkles
  float timeToResetKinematicWhenDown = 0.1f;  // seconds; until then nothing holds what it throws
  bool insideCollider = false;                // what sticks out falls through, too
  bool setNullParentWhenFalling = false;
  int draggableSortingOrderWhenFalling = 0;  // of what is detached
  MAYBE Ref<ParticleSystemEntity> psOnCollision;
  MAYBE Ref<ActionAudioControl> audioControl;
  MAYBE Ref<Socket> socketForReceive;  // pets go there
  FrameworkEvent OnExecuteForce;
  FrameworkEventTransform OnExecuteForceTarget;  // before, with the thing

 private:
  void OnContactBegin(const ContactReport& contact) override;
  Routine Answer(Ref<Draggable> item);
  void Launch(Draggable* item);
  Routine LetFall(Ref<Draggable> item);
};
