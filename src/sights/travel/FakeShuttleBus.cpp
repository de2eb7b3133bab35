#include "sights/travel/FakeShuttleBus.h"

#include "engine/physics/Rigidbody2D.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/navigation/RoomSpawnPoint.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/rooms/RoomManager.h"
#include "town/characters/CharacterController.h"
#include "town/pets/Pet.h"

namespace {

constexpr float kCameraTweenDuration = 2.2f;  // seconds, as the following
constexpr float kBrakes = 2;
constexpr float kBeforeUnloading = 0.5f;
constexpr float kOutOfView = 10;  // world units beyond the end of the room
constexpr Vector2 kThrow{-3, 2};  // units a second: light things fly no further than heavy ones

bool TryToPut(Draggable* item, const std::vector<Ref<Socket>>& places) {
  // A full seat would put out who sits there.
  return std::ranges::any_of(
      places, [&](Socket* place) { return !place->IsFull() && place->TryToReceive(item->object); });
}

}  // namespace

// Not in OnStart: whoever comes through the door is there before that.
void FakeShuttleBus::OnCreate() {
  EnableSockets(true);
  if (auto* point = roomSpawnPointGuid.Get<RoomSpawnPoint>()) {
    point->OnItemSpawned += {this, &FakeShuttleBus::TakeAboard};
  }
  for (Socket* seat : characterSockets) {
    // Whoever got up may have made room for somebody else.
    seat->onRemovedHandlerBase += {this, [this] { Invoke(&FakeShuttleBus::LookWhoIsLeft, 0); }};
  }
}

void FakeShuttleBus::OnStart() {
  isEmpty = IsTheBusEmpty();
  const Room* room = CurrentRoom();
  const float place = transform->Position().x;
  const bool isAway = place < room->LeftLimit || place > room->RightLimit;
  if (alreadyComing || (isAway && !isEmpty)) return BringInsideRoom();
  ThrowOut();               // a save may have come before it did that
  readyToLeave = !isEmpty;  // as soon as the last one is out
  if (!isEmpty) return;
  OpenDoors(false);
  transform->SetPosition({FarAway(), destinationPosition.y});
}

// --- it comes ---

void FakeShuttleBus::TakeAboard(Draggable* item) {
  if (!std::exchange(alreadyComing, true)) BringInsideRoom();
  readyToLeave = false;  // whoever still sat in it makes room, and it waits for the others
  const bool isPassenger = item->Get<CharacterController>() || item->Get<Pet>();
  TryToPut(item, isPassenger ? characterSockets : normalSockets);
}

void FakeShuttleBus::BringInsideRoom() {
  if (_drive) return;
  transform->SetPosition({CurrentRoom()->LeftLimit - kOutOfView, destinationPosition.y});
  Play(breakingSound, kBrakes);
  _drive = Tweens::MoveX(transform, destinationPosition.x, travelDuration)->SetEase(Ease::OutSine);
  _drive->onComplete += {this, &FakeShuttleBus::Unload};
  StartWheelRotation(false);
  MainCameraController& camera = Find<RoomManager>()->GameCameraController();
  if (Tween* view = camera.TweenCamera({destinationPosition.x, camera.WorldPosition().y}, true,
                                       kCameraTweenDuration, false)) {
    view->SetEase(Ease::Linear);
  }
}

void FakeShuttleBus::Unload() {
  _driving.End();
  Play(hornSound);
  OpenDoors(true);
  alreadyComing = false;
  Invoke(&FakeShuttleBus::ThrowDraggablesOutFromTrunk, kBeforeUnloading);
}

void FakeShuttleBus::ThrowOut() {
  for (Socket* place : normalSockets) {
    for (SocketHandlerBase* thing : GuestsOf(*place)) {
      place->TryToRemove(thing, true, false);
      thing->Get<Rigidbody2D>()->velocity += kThrow;
    }
  }
}

void FakeShuttleBus::ThrowDraggablesOutFromTrunk() {
  ThrowOut();
  isEmpty = IsTheBusEmpty();
  readyToLeave = true;
  TryToLeave();
}

// --- it goes ---

void FakeShuttleBus::LookWhoIsLeft() {
  isEmpty = IsTheBusEmpty();
  TryToLeave();
}

void FakeShuttleBus::TryToLeave() {
  if (!isEmpty || !readyToLeave) return;
  isEmpty = readyToLeave = false;
  EmptyBoot();
  EnableSockets(false);
  OpenDoors(false);
  StartWheelRotation(leaveRoomToTheLeft);
  _drive = Tweens::MoveX(transform, FarAway(), travelDuration)->SetEase(Ease::InSine);
  _drive->onComplete += {this, &FakeShuttleBus::WaitOutside};
}

void FakeShuttleBus::WaitOutside() {
  _driving.End();
  EnableSockets(true);
}

// --- its parts ---

bool FakeShuttleBus::IsTheBusEmpty() const {
  return std::ranges::all_of(characterSockets, [](const Socket* seat) { return GuestsOf({seat}).empty(); });
}

// No toy is taken along.
void FakeShuttleBus::EmptyBoot() {
  for (Socket* place : normalSockets) place->TryToRemoveAll(true, true);
}

void FakeShuttleBus::EnableSockets(bool areEnabled) {
  for (const auto* places : {&characterSockets, &normalSockets}) {
    for (Socket* place : *places) place->SetEnabled(areEnabled);
  }
}

void FakeShuttleBus::OpenDoors(bool areOpen) {
  Switch(doorAction, areOpen);
  Switch(trunkAction, areOpen);
}

void FakeShuttleBus::Play(AudioClip* sound, float delay) {
  SoundManager::Play(sound, {.delay = delay, .target = transform});
}

void FakeShuttleBus::StartWheelRotation(bool isGoingLeft) {
  _driving.Hum(engineSound, transform);
  _driving.Turn(frontWheel, isGoingLeft);
  _driving.Turn(rearWheel, isGoingLeft);
}

float FakeShuttleBus::FarAway() const {
  const Room* room = CurrentRoom();
  return leaveRoomToTheLeft ? room->LeftLimit - kOutOfView : room->RightLimit + kOutOfView;
}
