#include "town/errands/ShareableVehicleTask.h"

#include "engine/device/Device.h"
#include "engine/drawing/SortingGroup.h"
#include "engine/physics/Rigidbody2D.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/rooms/ClonesHandler.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/rooms/RoomManager.h"
#include "framework/rooms/RoomSaver.h"
#include "framework/rooms/SaveManager.h"
#include "framework/rooms/Shareable.h"
#include "framework/shell/AppManager.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/Debug.h"
#include "framework/utility/space/BoundsExtensions.h"
#include "framework/utility/space/TransformExtensions.h"
#include "town/characters/CharacterController.h"
#include "town/errands/Parking.h"
#include "town/menus/MenuCharacter.h"
#include "town/menus/MenuManager.h"
#include "town/phone/PhoneSystemManager.h"
#include "town/phone/PhoneUI.h"

namespace {

constexpr float kVehicleTweenSpeed = 20;  // world units a second
constexpr float kWaitForMenu = 0.5f;      // seconds, until it is down
constexpr float kCameraTweenSpeed = 1;    // seconds, down to the street
constexpr float kShakeStrength = 0.025f;  // world units
constexpr int kStreetSortingOrder = 30000;
constexpr float kBeside = 1.2f;  // world units, from one who gets out to the next

void PlayOnce(AudioClip* sound, Transform* at) { SoundManager::Play(sound, {.is3D = false, .target = at}); }

// Saved for the family, shown in the menu or somewhere in the game.
CharacterController* FindCharacter(const CharacterTag* tag) {
  const SceneObject* stored = CurrentRoom()->RoomSaver().LoadCharacter(tag->name);
  if (stored) return stored->Get<CharacterController>();
  for (CharacterController* character : Scenes::All<CharacterController>(Inactive::Include)) {
    if (ShareableTag::AreEqual(Shareable::TagOf(character->object), tag)) return character;
  }
  return nullptr;
}

}  // namespace

void ShareableVehicleTask::OnStart() {
  ClonesHandler::HandleClones();  // who sits in it has come from somewhere else
  if (auto* group = Get<SortingGroup>()) group->sortingOrder = kStreetSortingOrder;
  for (Socket* seat : Seats()) seat->onBeforeRecevingTry += {this, &ShareableVehicleTask::DiscardBabies};
  BeforeSave({this, &ShareableVehicleTask::ComeToRest});
}

void ShareableVehicleTask::OnDestroy() {
  _driving.End();
  PlayLoop(nullptr);
}

// --- along the street ---

bool ShareableVehicleTask::IsInStreet() {
  const Room* room = CurrentRoom();
  return room && room->RoomType == Room::RoomTypes::Entrance;
}

MainCameraController& ShareableVehicleTask::GameCamera() {
  return Find<RoomManager>()->GameCameraController();
}

float ShareableVehicleTask::Width() const { return CalculateBoundsFromRenderers(this).Size().x; }
float ShareableVehicleTask::InitialPosition() const { return CurrentRoom()->LeftLimit - Width(); }
float ShareableVehicleTask::StopPosition() const {
  return Parking::Find(this, GameCamera().WorldPosition().x);
}
float ShareableVehicleTask::FinalPosition() const { return CurrentRoom()->RightLimit + Width(); }

void ShareableVehicleTask::MoveToInitialPosition() {
  if (!IsInStreet()) return;
  (*OnVehicleMovedToInitialPosition)();  // whoever had the view gives it back
  MainCameraController& camera = GameCamera();
  cameraTween =
      camera.FreeTweenCamera({camera.WorldPosition().x, camera.OrtographicSize()}, kCameraTweenSpeed);
  SetXPosition(this, InitialPosition());
  vehicleState = State::Start;
}

// It takes the place of the drive before, whose end nobody hears of.
void ShareableVehicleTask::Drive(float gotoX, Ease ease, Arrival arrived) {
  taskTween->Kill();
  peace = ManagerRunner::FindManagerRunner()->DoNotInterrupt.GetHandle();
  _driving.End();
  _driving.Shake(body ? body->transform : nullptr, kShakeStrength);
  for (SceneObject* wheel : {frontWheel.Get(), rearWheel.Get()}) {
    _driving.Turn(wheel ? wheel->transform : nullptr);
  }
  _driving.Hum(engineSound, transform);
  Tween* drive = Tweens::MoveLocalX(transform, gotoX, 0)->SetSpeed(kVehicleTweenSpeed)->SetEase(ease);
  drive->onComplete += {this, arrived};
  taskTween = drive;
}

void ShareableVehicleTask::Stop(bool playBrakesSound) {
  taskTween->Kill();
  peace = {};
  _driving.End();
  Tell(OnStopped, Stopped, this);
  if (playBrakesSound) PlayOnce(brakesSound, transform);
}

void ShareableVehicleTask::End() {
  Stop(false);
  Find<PhoneSystemManager>()->EndActiveTask();
}

// --- in ---

void ShareableVehicleTask::Execute(int newGameId) {
  gameId = newGameId;
  Tell(OnExecuteStarted, ExecuteStarted, this);
  switch (vehicleState) {
    case State::Execute:
    case State::LeaveForAnotherGame:
      return DriveOut();
    case State::Wait:
      if (gameId != 0) return GoToEndPosition(gameId);
      Find<PhoneSystemManager>()->SetActiveTask(this);
      break;
    case State::Start:
    case State::Left:
    case State::Cancel:
      break;
  }
  TransitionFromStartToExecute();
}

void ShareableVehicleTask::TransitionFromStartToExecute() {
  gotoPositionX = StopPosition();
  SetOpen(false);
  MoveToInitialPosition();
  PrepareExecute();
  PlayOnce(hornSound, transform);
  vehicleState = State::Execute;
  Drive(gotoPositionX, Ease::OutSine, &ShareableVehicleTask::ArriveInStreet);
}

void ShareableVehicleTask::ArriveInStreet() {
  vehicleState = State::Wait;
  Stop(true);
  SetOpen(true);
  auto* phone = Find<PhoneSystemManager>();
  phone->EndJsonTask(TaskName(), BundleId());
  Tell(OnExecuteEnded, ExecuteEnded, this);
  phone->phoneUI->ShowOnSceneNavigationUI(navigateToOtherAppsMode != NavigateToOtherAppsMode::None);
}

void ShareableVehicleTask::Revert() {
  Tell(OnRevertStarted, RevertStarted, this);
  Drive(CurrentRoom()->LeftLimit, Ease::Linear, &ShareableVehicleTask::ArriveBack);
}

void ShareableVehicleTask::ArriveBack() {
  Stop(true);
  Tell(OnRevertEnded, RevertEnded, this);
}

// --- out ---

void ShareableVehicleTask::CloseCharacterMenu() {
  const auto* menus = Find<MenuManager>();
  if (menus && menus->menuCharacter) menus->menuCharacter->HideInstant(true);
}

void ShareableVehicleTask::StartLeaveTheSceneProcess() {
  const auto* menus = Find<MenuManager>();
  MenuCharacter* people = menus ? menus->menuCharacter.Get() : nullptr;
  if (!people || !people->isOpen) return LeaveScene();
  people->Hide(-1, true);
  Invoke(&ShareableVehicleTask::LeaveScene, kWaitForMenu);
}

void ShareableVehicleTask::GoToEndPosition(int newGameId) {
  gameId = newGameId;
  LeaveScene();
}

// The strip of people has everybody who drives away. A pet or a toy would be lost beyond the end of the
// street.
void ShareableVehicleTask::LeaveScene() {
  if (vehicleState == State::Cancel || IsTaskForCurrentGame()) DiscardSockets(Who::NoPerson);
  SetOpen(false);
  DriveOut();
}

void ShareableVehicleTask::DriveOut() {
  if (vehicleState != State::Cancel) {
    vehicleState = IsTaskForCurrentGame() ? State::Left : State::LeaveForAnotherGame;
  }
  const float gotoX = FinalPosition();
  ShowLeaving(gotoX);
  Drive(gotoX, Ease::InSine, &ShareableVehicleTask::LeaveStreet);
}

// The view goes back to it, and along with it to another game, as far as the street goes.
void ShareableVehicleTask::ShowLeaving(float gotoX) const {
  MainCameraController& camera = GameCamera();
  const Vector2 here{transform->Position().x, camera.WorldPosition().y};
  camera.MoveCamera(here, false, false);
  if (vehicleState != State::LeaveForAnotherGame || !TakesPlayerAlong()) return;
  const float part = (CurrentRoom()->RightLimit - camera.WorldPosition().x) / (gotoX - here.x);
  camera.TweenCamera({gotoX, here.y}, true, 0, false)
      ->SetSpeed(kVehicleTweenSpeed * part)
      ->SetEase(Ease::InSine);
}

void ShareableVehicleTask::LeaveStreet() {
  Stop(false);
  PlayLoop(nullptr);
  auto* phone = Find<PhoneSystemManager>();
  const int nextGame = vehicleState == State::LeaveForAnotherGame ? gameId : 0;
  if (vehicleState == State::LeaveForAnotherGame) {
    vehicleState = State::Start;  // it waits here, until the other game takes it over
    AddTaskToJson();
  } else {
    phone->EndJsonTask(TaskName(), BundleId());
    DiscardSockets();
    vehicleState = IsTaskForCurrentGame() ? State::Left : State::Start;
    gameId = 0;
  }
  const IShareableTask* started = phone->CurrentlyStartedTask.Get();
  if (started && ShareableTag::AreEqual(started->TaskId(), TaskId())) {
    phone->EndActiveTask();
    phone->phoneUI->EnableButton(TaskName());
  }
  Tell(OnTaskEnded, TaskEnded, this);
  if (nextGame == 0 || !TakesPlayerAlong()) return;
  Find<SaveManager>()->SetGoToRoomInfo("Entrance", RoomManager::kOwnStart);
  Find<AppManager>()->OpenApp(nextGame);
}

// Whatever way it is on, it has arrived. Who sits in a waiting one gets out.
void ShareableVehicleTask::ComeToRest() {
  taskTween->Kill(true);
  if (vehicleState == State::Wait) DiscardSockets();
}

// --- doors and seats ---

// Closed, it takes no part in the physics, and neither do those in it: no finger finds them, and no button
// sends it on.
void ShareableVehicleTask::SetOpen(bool isOpen) {
  if (!isOpen) Find<PhoneSystemManager>()->phoneUI->HideOnSceneNavigationUI();
  if (auto* physics = Get<Rigidbody2D>()) physics->simulated = isOpen;
  for (Socket* seat : Seats()) isOpen ? seat->EnableAllElements() : seat->DisableAllElements();
  const Parts parts = GetParts();
  bool hasMoved = false;
  for (ActionBase* door : Existing(parts.doors)) {
    if (door->IsOn() == isOpen) continue;
    isOpen ? door->Execute() : door->Revert();
    hasMoved = true;
  }
  if (hasMoved) PlayOnce(isOpen ? parts.doorOpenSound : parts.doorCloseSound, transform);
}

// Not those of who sits in it. Nobody drives away in a place that its kind does not know.
std::vector<Socket*> ShareableVehicleTask::Seats() const {
  auto seats = object->AllBelow<Socket>(Inactive::Include);
  std::erase_if(seats,
                [](const Socket* seat) { return seat->object->GetAbove<Draggable>(Inactive::Include); });
  return seats;
}

// Beside it, one after the other: behind it nobody would find them.
void ShareableVehicleTask::DiscardSockets(Who who) {
  float place = transform->Position().x - Width() / 2;
  for (Socket* seat : Seats()) {
    seat->EnableAllElements();
    for (SocketHandlerBase* item : Existing(std::vector(seat->elements))) {
      if (who == Who::NoPerson && item->Get<CharacterController>()) continue;
      if (seat->TryToRemove(item, true, true)) SetXPosition(item, place -= kBeside);
    }
  }
}

// There is one seat for each: who carries a baby puts it down first.
void ShareableVehicleTask::DiscardBabies(SocketHandlerBase* item) {
  const auto people = item->object->AllBelow<CharacterController>();
  if (people.size() > 1) people.front()->DiscardElementsFromHands(true, true);
}

CharacterController* ShareableVehicleTask::Bring(const CharacterTag* tag, Socket* seat) const {
  CharacterController* character = tag && seat ? FindCharacter(tag) : nullptr;
  if (character && seat->IsHoldingMe(character->object)) return character;
  if (!character || seat->Count() > 0) {
    Debug::LogWarning("Simple vehicle can not load character " + ShareableTag::ToString(tag));
    return nullptr;
  }
  if (auto* handler = character->Get<SocketHandlerBase>()) handler->DiscardFromCurrentSocket(false);
  MenuCharacter::BringIntoRoom(character);
  character->object->SetActive(true);
  character->transform->SetPosition(seat->transform->Position());
  seat->TryToReceive(character->object, nullptr, nullptr, ReceivingSetting::DisableTweens());
  return character;
}

// --- who it is, and who is told ---

bool ShareableVehicleTask::IsTaskForCurrentGame() const {
  return gameId == 0 || Find<AppManager>()->IsActiveGame(gameId);
}

void ShareableVehicleTask::AddTaskToJson() const {
  Find<PhoneSystemManager>()->AddTaskInfoToJsonQueue(TaskName(), BundleId());
}

std::string ShareableVehicleTask::TaskName() const { return ShareableTag::ToString(TaskId()); }

std::string ShareableVehicleTask::BundleId() const {
  return gameId == 0 ? Device::Get().app : Find<AppManager>()->GetIdentifierFromGameId(gameId);
}
