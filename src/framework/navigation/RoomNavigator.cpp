#include "framework/navigation/RoomNavigator.h"

#include "engine/input/Touch.h"
#include "engine/physics/AnchoredJoint2D.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/interaction/ZoneEventData.h"
#include "framework/navigation/GoToSpawnPoint.h"
#include "framework/rooms/RoomSaver.h"
#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"

namespace {

constexpr float kClickDelay = 0.25f;  // seconds, for the tap to be seen
constexpr float kItemDelay = 1;       // seconds, to take the item out again

// Such as the end of a hose: it stays where the rest of it is.
bool IsTied(const Draggable* item) {
  return item->object->VisitBelow<AnchoredJoint2D>(
      [item](const AnchoredJoint2D* joint) {
        return joint->connectedBody && !joint->connectedBody->transform->IsBelow(item->transform);
      },
      Inactive::Include);
}

}  // namespace

void RoomNavigator::OnCreate() {
  NavigatorBase::OnCreate();
  if (!managerRunner) return;
  if (!managerRunner->FillManager(roomManager)) {
    return Debug::LogErrorFormat("{0} could not find room manager on {1}. Find a framework dev!",
                                 Class().name, object->name);
  }
  managerRunner->FillManager(inputManager);
}

void RoomNavigator::OnStart() {
  if ((clickable = Get<Clickable>())) {
    clickable->onPointerDown += {this, &RoomNavigator::TakeFinger};
  }
  if ((zone = Get<Zone>())) {
    zone->onDraggableEnter += {this, &RoomNavigator::BeginToOpen};
    zone->onDraggableExit += {this, &RoomNavigator::StopOpening};
  }
  if (roomManager) {
    roomManager->OnSimpleUnfocusFocus += {this, &RoomNavigator::ForgetTap};
    const auto rest = [this] {  // another way may be quicker: saved like this, it would stay shut
      if (IsInvoking(&RoomNavigator::Navigate)) ForgetTap();
    };
    roomManager->OnRoomBeforeSave += {this, rest};
  }
}

// --- who opens it ---

// A finger that has come through one door and taps on would be thrown from room to room for ever.
void RoomNavigator::TakeFinger(const DownInputData& press) {
  const std::span<const Touch> touches = Touches::All();
  const Touch* finger = At(touches, press.pointerIndex);
  if (!finger || !finger->hasTravelled) OpenByFinger();
}

void RoomNavigator::OpenByFinger() {
  TapAnimation();
  LoadRoom();
}

void RoomNavigator::LoadRoom() {
  if (!object->IsActiveInHierarchy()) return;
  if (clickable) clickable->SetEnabled(false);
  LoadRoom(kClickDelay);
}

// Who taps on and on does not put it off: the earliest call counts.
void RoomNavigator::LoadRoom(float customDelay) {
  if (object->IsActiveInHierarchy()) Invoke(&RoomNavigator::Navigate, customDelay);
}

void RoomNavigator::CancelLoadRoom() { CancelInvoke(&RoomNavigator::Navigate); }

void RoomNavigator::BeginToOpen(ZoneEventData*, DraggableEventData* item) {
  if (!item->draggable->WasDragged()) return;
  Invoke(&RoomNavigator::Navigate, kItemDelay);
  item->draggable->draggableRigidbody2D->bodyType = BodyType::Dynamic;
}

void RoomNavigator::StopOpening() {
  if (clickable) clickable->SetEnabled(true);
  CancelLoadRoom();
}

// The tap that was cut short is forgotten.
void RoomNavigator::ForgetTap() {
  if (!clickable || clickable->IsEnabled()) return;
  clickable->SetEnabled(true);
  BeginIdleLoop();
}

// --- through it ---

void RoomNavigator::Navigate() {
  CancelLoadRoom();
  if (managerRunner) {
    managerRunner->Start(PrepareRoomChange());
  } else {
    Debug::LogError("Could not start coroutine IE_PrepareRoomChange because there is no ManagerRunner!");
  }
  if (clickable) clickable->SetEnabled(true);
}

// What was only touched comes along too. A twin hands over its original.
void RoomNavigator::TakeHeldItems() {
  for (IInput* input : inputManager->GetInputs()) {
    if (auto* item = dynamic_cast<Draggable*>(input)) item->PickUp();
  }
  for (IInput* input : inputManager->GetInputs()) AddToTransferList(input);
}

Routine RoomNavigator::PrepareRoomChange() {
  TakeHeldItems();
  inputManager->DropAllInputs();
  co_await EndOfFrame();  // by then they are let go
  GoToRoom();
}

void RoomNavigator::GoToRoom() {
  if (!goToRoom) return Debug::LogWarningFormat("{0} {1} room to load is null.", Class().name, object->name);
  if (!roomManager->IsInMainMenu()) *NavigationHasBeenMade = true;

  // Things are carried only to where a child can play with them, and only if the change comes about.
  const bool isForPlay = goToRoom->menuPreset == MenuPreset::GamePlay;
  const auto inputs = std::exchange(savedInputs, {});
  const auto transfer = [from = Ref<Room>(roomManager->CurrentRoom()), to = goToRoom, inputs, isForPlay] {
    if (isForPlay) TransferItems(from, to->name, inputs);
  };
  const float start = overrideRoomStartLocation ? startLocation : RoomManager::kOwnStart;
  roomManager->SaveUnloadAndGoToRoom(goToRoom, start, transfer);
}

void RoomNavigator::TransferItems(Room* from, const std::string& toRoomName,
                                  const std::vector<Ref<IInput>>& inputs) {
  for (const Ref<IInput>& input : inputs) {
    auto* item = dynamic_cast<Draggable*>(input.Get());
    if (!item || IsTied(item)) continue;
    // Whoever has just taken it lets it go as it was.
    if (auto* handler = item->Get<SocketHandlerBase>()) handler->DiscardFromCurrentSocket(false);
    Tweens::Kill(item->transform);
    if (item->resetScaleAndRotationOnDrag) {  // at once: the other shoe has just come off a foot
      item->transform->SetAngle(0);
      item->transform->SetLocalScale(Vector3::kOne);
    }
    item->object->GetOrAdd<GoToSpawnPoint>()->spawnFromRoom = from;
    from->RoomSaver().MoveSceneObjectToRoom(item->object, toRoomName);
  }
}

void RoomNavigator::RemoveFromTransferList(IInput* input) { std::erase(savedInputs, Ref<IInput>(input)); }
