#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/objects/Event.h"
#include "framework/events/FrameworkEvent.h"
#include "town/pets/PetDirtPositionsByState.h"

enum class MovementMode { None = 0, Walking = 1, Running = 2 };
enum class PetTrickType { None = 0, Jump = 1 };

// What designers set about a pet, and what it tells others. What it does stands in Pet and DefaultPet.
class PetBase : public Component {
 public:
  FrameworkEvent StartedMoving;  // saves have it; no pet tells
  FrameworkEvent StoppedMoving, StateChanged, GotDirty, GotClean, TrickStarted, TrickEnded;
  std::vector<Ref<AudioClip>> tapSounds;  // one of them
  Ref<AudioClip> sleepAudioClip, runAudioClip, walkAudioClip, jumpAudioClip;
  MAYBE Ref<Transform> collisionDetector;  // on the ground below its nose: it has to go on there
  MAYBE Ref<SceneObject> head;
  MAYBE Ref<SceneObject> leftEyelid, rightEyelid;      // are shown while the eyes are shut
  MAYBE Ref<SceneObject> mouth, mouthAccessory, neck;  // have a socket each
  MAYBE Ref<SceneObject> tail, body, backRightLeg, backLeftLeg, frontRightLeg, frontLefttLeg;
  std::vector<PetDirtPositionsByState> dirtSceneObjects;

  // For conditions. Who comes back to the room finds it standing, or as its place asks.
  NOT_STORED StateType currentState = StateType::Standing;
  NOT_STORED MovementMode currentMovementMode = MovementMode::None;

  virtual void ChangeState(StateType newState) = 0;  // also to what it does already, which begins anew

  Event<> OnStoppedMoving;
  Event<StateType> OnStateChanged;  // also when it is told the same once more
  Event<> OnGotDirty, OnGotClean;
  Event<PetTrickType> OnTrickStarted;
  Event<> OnTrickEnded;
};
