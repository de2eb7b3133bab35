#pragma once

#include "engine/physics/Physics.h"
#include "framework/actions/modules/ActionModuleTransformRotation.h"
#include "framework/actions/modules/ModuleDraggableSnap.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/interaction/RawConditions.h"
#include "town/things/ToolEffect.h"

// Lets a tool work on what it is held over, without any socket: a watering can leans to the plant, tips, and
// water runs. Let go or moved away, it is upright again.
class DraggableInteractionsCustomizer : public Component {
 public:
  Vector3 raycastOffset;     // from the item to the middle of the circle in which it looks
  float raycastSize = 0.3f;  // its radius
  LayerMask layerMask;       // floors have colliders too
  bool searchForDisabler = false;
  RawConditions::Block rawConditions;  // of the item as source and what lies there as target
  bool useSnapModule = true;
  ModuleDraggableSnap snapModule;  // leans the picture to it
  bool useTransformModule = true;
  ActionModuleTransformRotation rotationModule;  // tips the picture
  MAYBE Ref<ParticleSystemEntity> particleSystemEntity;
  Ref<AudioClip> sound;
  bool soundIs3D = true;
  bool soundLoop = false;
  float rotationModuleDuration = 0.2f;  // seconds
  float rotationModuleDelay = 0.1f;
  float particleAndSoundDelay = 0.2f;
  float executeDurationLimit = -1;                        // seconds; -1 has no limit
  FrameworkEventTransform ended, started, rotationEnded;  // with what it works on

  Event<Component*> onStart, onEnd, onRotationEnd;

  void ExecuteModules();
  void RevertModules();  // nothing unless it works

 private:
  void OnCreate() override;
  void OnDisable() override { RevertModules(); }
  void Hold();
  void LetGo();
  void EndRotation();
  Transform* FindTarget(const Physics::Hits& hits) const;

  Ref<Transform> _sprites;
  Ref<Transform> _target;
  ToolEffect _effect;
  bool _isWorking = false;
  bool _hasWorked = false;  // on what lies there: not again before it has left it
};

// Keeps tools off what it stands on, while it is enabled.
class DraggableInteractionsCustomizerDisabler : public Component {};
