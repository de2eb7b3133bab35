/*
 * Flies the sleigh in and out with two routines, FlyIn and FlyOut, in place of the base class's
 * drive. They end in VehicleLanded and VehicleDoneReset, which ComeToRest also calls when a save
 * cuts a flight short; both must therefore set up the whole end state from any point of the
 * flight. PutAt is their common reset of tweens, sleigh and view. ManageInputs brackets each
 * flight, and `vehicleState` tells which way it is going.
 */
#include "town/errands/SantaVehicleTask.h"

#include "engine/audio/AudioSource.h"
#include "engine/drawing/SortingGroup.h"
#include "engine/time/Random.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Socket.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/EnvironmentManagerBase.h"
#include "framework/shell/InputManager.h"
#include "framework/shell/sound/SoundManager.h"
#include "town/characters/CharacterController.h"
#include "town/characters/CharacterFace.h"
#include "town/components/EventDelayer.h"
#include "town/errands/Parking.h"
#include "town/menus/MenuCharacter.h"
#include "town/menus/MenuManager.h"

namespace {

constexpr int kDefaultSortingOrder = 27234;
constexpr float kBehindEdge = 10;   // world units of the sleigh that are still seen when the view stops
constexpr float kLastStretch = 13;  // world units
constexpr float kLastStretchTime = 0.75f;  // seconds
constexpr float kHeightCheck = 0.2f;       // seconds

}  // namespace

float SantaVehicleTask::InitialPosition() const {
  return CurrentRoom()->LeftLimit + GameCamera().CameraSize() / 2;  // the leftmost place of the view
}
float SantaVehicleTask::StopPosition() const {
  return Parking::Find(this, (CurrentRoom()->LeftLimit + CurrentRoom()->RightLimit) / 2);
}

void SantaVehicleTask::OnStart() {
  ShareableVehicleTask::OnStart();
  vehicleSortingGroup->sortingOrder = kDefaultSortingOrder;
  // A sleigh that was saved while waiting starts with an empty seat, because ComeToRest puts
  // everybody out before a save.
  if (vehicleState == State::Wait) SeatSanta();
  if (auto* rooms = Find<RoomManager>()) rooms->OnSimpleUnfocusFocus += {this, &SantaVehicleTask::SeatSanta};
}

// --- in ---

void SantaVehicleTask::TransitionFromStartToExecute() {
  gotoPositionX = StopPosition();
  SetOpen(false);
  Bring(characterTag, characterSocket);
  vehicleState = State::Execute;
  _flight = Start(FlyIn());
  ManageInputs(false);
}

Routine SantaVehicleTask::FlyIn() {
  currentSantaVehicleState = SantaVehicleStates::LeftRightAnimation;
  PutAt({InitialPosition(), topYPosition});
  AnimationController("Float");
  // Has to follow PutAt, which sets this transform back to zero.
  baseTransform->SetLocalPosition(Vector3(startPosition));
  for (ParticleSystemEntity* trail : trailPSEntities) trail->Play();
  // The lists run in step, one entry for each crossing. A list shorter than the moves makes `at`
  // throw. With three moves of 2 seconds and a wait of 0.2, this part lasts 6.6 seconds.
  for (std::size_t i = 0; i < movementActionTransforms.size(); ++i) {
    PlayLoop(santaBells, santaBellsVolumes.at(i));
    co_await Seconds(waitBetweenAnimations);
    baseTransform->SetLocalScale({movementScales.at(i).x, movementScales[i].y, 1});
    vehicleSortingGroup->sortingOrder = movementSortingOrders.at(i);
    movementActionTransforms[i]->Execute();
    // Execute only sets the move going; without this wait the next crossing would cut in.
    co_await Seconds(movementActionTransforms[i]->property.duration);
  }
  PlayLoop(engineSound);
  currentSantaVehicleState = SantaVehicleStates::GoingDown;
  vehicleSortingGroup->sortingOrder = kDefaultSortingOrder;
  SoundManager::Play(santaComesIn);
  SoundManager::Play(hornSound);
  ChangeSantaEmotion();
  Invoke(&SantaVehicleTask::CheckHeightProgress, 0, kHeightCheck);
  co_await FlyTogether({gotoPositionX, bottomYPosition}, Ease::OutSine);
  VehicleLanded();
}

// Wherever it was.
void SantaVehicleTask::VehicleLanded() {
  PutAt({gotoPositionX, bottomYPosition});
  currentSantaVehicleState = SantaVehicleStates::Landed;
  for (ParticleSystemEntity* trail : trailPSEntities) trail->Stop();
  PlayLoop(nullptr);
  // Goes before the idle trigger, or the next check would set the reindeer running on the ground.
  CancelInvoke(&SantaVehicleTask::CheckHeightProgress);
  AnimationController("Idle1");
  Invoke(&SantaVehicleTask::RandomIdleAnimation, randomIdleAnimationInterval, randomIdleAnimationInterval);
  ManageInputs(true);
  // Sets the state to Wait, opens the sleigh and, through Stop, lets go of `peace`.
  ArriveInStreet();
}

// --- out ---

void SantaVehicleTask::LeaveScene() {
  DiscardSockets(Who::NoPerson);
  SetOpen(false);
  ManageInputs(false);
  // Left is set whatever game was asked for, so LeaveStreet finds no next game to open.
  vehicleState = State::Left;
  _flight = Start(FlyOut());
}

Routine SantaVehicleTask::FlyOut() {
  currentSantaVehicleState = SantaVehicleStates::GoingUp;
  (*OnVehicleMovedToInitialPosition)();  // the view goes with it, wherever it was
  SoundManager::Play(santaGoesOut);
  PlayLoop(engineSound);
  for (ParticleSystemEntity* trail : trailPSEntities) trail->Play();
  CancelInvoke(&SantaVehicleTask::RandomIdleAnimation);
  Invoke(&SantaVehicleTask::CheckHeightProgress, 0, kHeightCheck);
  co_await FlyTogether({FinalPosition() - kBehindEdge, topYPosition}, Ease::InSine);
  // The view stays behind while the sleigh covers the rest, about 17 units a second, out of sight.
  taskTween = Tweens::MoveX(transform, transform->Position().x + kLastStretch, kLastStretchTime)
                  ->SetEase(Ease::Linear);
  co_await Seconds(kLastStretchTime);

  currentSantaVehicleState = SantaVehicleStates::CameraGoingDown;
  GameCamera().FreeMoveCamera(middleOfSceneForCameraReset);
  // Here `moveSpeed` is a duration: at 5 the view takes five seconds. A higher value makes the
  // flights faster but this descent slower.
  cameraTween = GameCamera().FreeTweenCamera({middleOfSceneForCameraReset.x, bottomYPosition}, moveSpeed);
  co_await Seconds(moveSpeed);
  VehicleDoneReset();
}

void SantaVehicleTask::VehicleDoneReset() {
  PutAt({FinalPosition(), bottomYPosition});
  // PutAt has just taken the view along to the sleigh's final place, so it is brought back to the
  // street here.
  GameCamera().FreeMoveCamera({middleOfSceneForCameraReset.x, bottomYPosition});
  currentSantaVehicleState = SantaVehicleStates::Finished;
  for (ParticleSystemEntity* trail : trailPSEntities) trail->StopAndClear();
  CancelInvokes();
  ManageInputs(true);
  LeaveStreet();
}

// --- both ---

void SantaVehicleTask::ComeToRest() {
  if (_flight.IsRunning()) {
    // Stopped first, so that the routine cannot wake later and finish the flight a second time.
    _flight.Stop();
    // Execute means it was coming in. Landing turns the state to Wait, and the base class then
    // puts everybody out for the save.
    vehicleState == State::Execute ? VehicleLanded() : VehicleDoneReset();
  }
  ShareableVehicleTask::ComeToRest();
}

// The view and the sleigh.
Routine SantaVehicleTask::FlyTogether(Vector2 place, Ease ease) {
  // A way of 30 across and 40 down is 50 units, which at a `moveSpeed` of 5 takes 10 seconds. The
  // speed must be above zero.
  const float seconds = Distance(transform->Position().XY(), place) / moveSpeed;
  taskTween = Tweens::Move(transform, place, seconds)->SetEase(ease);
  // With a right limit of 40 and a camera size of 16 the view stops at 32, while the sleigh flies
  // on. Both take the same time, so they still arrive together.
  const float lastView = CurrentRoom()->RightLimit - GameCamera().CameraSize() / 2;
  cameraTween = GameCamera().FreeTweenCamera({std::min(place.x, lastView), place.y}, seconds)->SetEase(ease);
  co_await Seconds(seconds);
}

// As it is without a flight.
void SantaVehicleTask::PutAt(Vector2 place) {
  // Tweens are killed before anything is placed, or they would pull the sleigh or the view away
  // again.
  taskTween->Kill();
  for (ActionTransform* movement : movementActionTransforms) {
    movement->Halt(false);
    movement->SetIsOn(false);
  }
  Tweens::Kill(baseTransform);
  baseTransform->SetLocalPosition({});
  baseTransform->SetLocalScale({1, 1, 1});
  vehicleSortingGroup->sortingOrder = kDefaultSortingOrder;
  transform->SetPosition(Vector3(place));
  cameraTween->Kill();
  GameCamera().FreeMoveCamera(place);
}

void SantaVehicleTask::ManageInputs(bool enable) {
  // Enabling does not give `peace` back: Stop does that, in the ArriveInStreet or LeaveStreet that
  // follows each landing or departure.
  if (!enable) peace = ManagerRunner::FindManagerRunner()->DoNotInterrupt.GetHandle();
  _noTouches = enable ? RefCounter::Handle() : Find<InputManager>()->SwitchOff();
  CloseCharacterMenu();
  if (auto* menus = Find<MenuManager>()) enable ? menus->ChangeToGamePlay() : menus->ChangeToDisabled();
  StreetSoundsManager(!enable);
}

// The scenery has one object for each time of the day.
void SantaVehicleTask::StreetSoundsManager(bool turnOff) {
  const auto* environment = Find<EnvironmentManagerBase>();
  const bool isDaytime = !environment || environment->IsDaytime();
  const SceneObject* street = Scenes::FindObject(isDaytime ? "Background sound" : "NightSprites Events");
  if (!street) return;
  if (auto* sound = street->Get<AudioSource>()) turnOff ? sound->Stop() : sound->Play();
  if (auto* calls = street->Get<EventDelayer>()) turnOff ? calls->StopDelay(0) : calls->StartDelay(0);
}

// A save has put him out.
void SantaVehicleTask::SeatSanta() {
  // Bring returns him at once if he already sits there, so repeated calls change nothing.
  if (vehicleState == State::Wait) Bring(characterTag, characterSocket);
}

void SantaVehicleTask::ChangeSantaEmotion() const {
  auto* face = characterSocket ? characterSocket->object->GetBelow<CharacterFace>() : nullptr;
  if (face) face->ChangeEmotion(CharacterEmotionType::Smile, false);
}

// --- reindeer ---

void SantaVehicleTask::AnimationController(const std::string& trigger) {
  // The height check asks five times a second; only a change may reach the animators, or the same
  // trigger would be set over and over.
  if (std::exchange(_currentAnimation, trigger) == trigger) return;
  for (Animator* reindeer : reindeerAnimators) reindeer->SetTrigger(trigger);
}

void SantaVehicleTask::CheckHeightProgress() {
  AnimationController(transform->LocalPosition().y > changeRunAnimationHeight ? "Float" : "Run");
}

// One of them does something else for a moment: the second one has a trick of its own.
void SantaVehicleTask::RandomIdleAnimation() {
  // These triggers bypass AnimationController, so the remembered one stays Idle1 and the next
  // flight's Run or Float still counts as a change. With a single reindeer only the other branch
  // is taken.
  if (reindeerAnimators.size() > 1 && Random::Range(0, 2) == 1) {
    reindeerAnimators[1]->SetTrigger("Idle3");
    SoundManager::Play(idle3AnimationSound, {.volume = 0.5f});
  } else {
    Random::Pick(reindeerAnimators)->SetTrigger("Idle2");
  }
}
