#pragma once

#include "engine/animation/Animator.h"
#include "engine/drawing/SortingGroup.h"
#include "framework/actions/ActionTransform.h"
#include "framework/shell/ManagerRunner.h"
#include "town/errands/ShareableVehicleTask.h"
#include "town/particles/ParticleSystemEntity.h"

class Socket;

// A sleigh that comes through the air: it crosses the sky some times, glides down into the middle of the
// street, and later flies off again. The view flies along, and no touch counts until it is over.
//
// The sleigh's own place is the middle of the view; what is seen of it hangs below.
class SantaVehicleTask : public ShareableVehicleTask {
 public:
  enum class SantaVehicleStates {
    LeftRightAnimation = 0,
    GoingDown = 1,
    Landed = 2,
    GoingUp = 3,
    CameraGoingDown = 4,
    Finished = 5,
  };

  MAYBE Ref<Socket> characterSocket;
  Ref<Socket> bagSocket;
  float moveSpeed = 5;  // world units a second, and the seconds that the view takes back down
  Ref<CharacterTag> characterTag;
  std::vector<Ref<ParticleSystemEntity>> trailPSEntities;
  Ref<SortingGroup> vehicleSortingGroup;
  std::vector<Ref<Animator>> reindeerAnimators;  // with the triggers Run, Float, and Idle1 to Idle3
  float randomIdleAnimationInterval = 0;         // seconds
  float changeRunAnimationHeight = 0;            // from there on they float
  float topYPosition = 0, bottomYPosition = 0;
  Vector2 middleOfSceneForCameraReset;  // where the view is when the sleigh has gone
  Ref<AudioClip> idle3AnimationSound, santaComesIn, santaGoesOut, santaBells;

  // The flights across the sky: each its own move, order, size and loudness of the bells.
  Ref<Transform> baseTransform;  // that moves
  Vector2 startPosition;
  float waitBetweenAnimations = 0.2f;  // seconds
  std::vector<Ref<ActionTransform>> movementActionTransforms;
  std::vector<int> movementSortingOrders;
  std::vector<Vector2> movementScales;  // a negative one mirrors it
  std::vector<float> santaBellsVolumes;

 private:
  STORED SantaVehicleStates currentSantaVehicleState = SantaVehicleStates::Finished;

  Parts GetParts() const override { return {}; }
  float InitialPosition() const override;
  float StopPosition() const override;
  void OnStart() override;

  void TransitionFromStartToExecute() override;
  Routine FlyIn();
  void VehicleLanded();
  void LeaveScene() override;
  Routine FlyOut();
  void VehicleDoneReset();
  void ComeToRest() override;

  Routine FlyTogether(Vector2 place, Ease ease);
  void PutAt(Vector2 place);
  void ManageInputs(bool enable);
  static void StreetSoundsManager(bool turnOff);  // nothing but the sleigh is heard
  void SeatSanta();
  void ChangeSantaEmotion() const;

  void AnimationController(const std::string& trigger);
  void CheckHeightProgress();
  void RandomIdleAnimation();

  RoutineHandle _flight;
  RefCounter::Handle _noTouches;  // while it flies
  std::string _currentAnimation;
};
