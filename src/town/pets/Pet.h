#pragma once

#include "engine/objects/Routine.h"
#include "engine/tween/Tween.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/shell/sound/LoopedSound.h"
#include "town/pets/PetAnimator.h"
#include "town/pets/PetLeftRightMovementBehaviour.h"
#include "town/things/ToolEffect.h"

class Socket;

// An animal that a child can carry about. It stands, sits, sleeps or hangs as the place asks where it is put,
// blinks, gets dirty, and holds things in its mouth.
class Pet : public PetBase {
 public:
  void FillReferences();  // in content: a poodle without pictures has poodle_body, poodle_leg and so on
  void CheckContent() const;

  void ChangeState(StateType newState) override;

  PetLeftRightMovementBehaviour* GetPetMovementBehaviour() { return &_movement; }
  virtual void StartMovement() = 0;
  void StopMovement();
  void StartMovementAnimation();
  void StopMovementAnimation();

  void PlayTrick(PetTrickType trick);
  void StopTrick();

  void SetDirty();
  void SetClean();
  void CalculateColliders();  // as it is seen now

  // --- its mouth and its neck ---

  Socket* MouthSocket() const { return _mouthSocket; }
  void EnableMouth();
  void DisableMouth();
  void PlayMouthAnimation();
  void StopMouthAnimation();
  void SetMouthAccessory(SceneObject* accessory);
  void SetNeckAccessory(SceneObject* accessory);
  void RemoveMouthAccessory();  // it falls down
  void RemoveNeckAccessory();

  // --- its eyes ---

  void StartBlinking();  // with open eyes
  void StopBlinking() { _blinking.Stop(); }
  void OpenEyes() { ShowEyelids(false); }
  void CloseEyes() { ShowEyelids(true); }

  // --- its sounds ---

  void PlayTapSound();
  void PlaySleepSound();
  void PlayWalkSound();
  void PlayRunSound();
  void PlayJumpSound();
  void StopAllSounds();  // its voice comes to its end

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnStart() override;
  void OnUpdate() override;
  void OnDisable() override;

  // On the ground: no place tells it what to do.
  bool IsFree() const { return !_isInTheAir && !(_handler && _handler->InSocket()); }
  void Enter(StateType state);

 private:
  void OnTriggerEnter(const ContactReport& contact) override;

  void BeTaken();
  void Carried();
  void DroppedInAir() { _isInTheAir = true; }
  void Landed();
  void ReceivedBySocket(Socket* socket);
  void RemovedFromSocket() { ChangeState(StateType::Standing); }
  static StateType StateIn(const Socket* socket, StateType otherwise);
  void RestBeforeSave();

  void ShowState();
  void ShowDirt();
  void ShowEyelids(bool areShown);
  void OpenMouth();
  Routine Blink();

  PetLeftRightMovementBehaviour _movement{this};
  Ref<PetAnimator> _animator;
  Ref<DraggableSocketHandler> _handler;
  Ref<Socket> _mouthSocket, _mouthAccessorySocket, _neckAccessorySocket;
  bool _isInTheAir = false;  // let go there, and not down yet
  bool _isDirty = false;
  RoutineHandle _blinking;
  TweenHandle _chewing;
  Ref<AudioController> _voice;
  LoopedSound _sleepSound, _walkSound, _runSound;
  ToolEffect _jumpSound;
};
