/*
 * Switches a toy between being carried and being driven. A tap leads to DriveOff, which turns the
 * Draggable off and shows the remote; when the remote is put away, it calls
 * EnableDraggableComponent and the toy falls. In between, the arrows set _direction and
 * _shouldMove, and OnUpdate takes a step per frame while an arrow is held. Without a remote,
 * OnStart adds no tap handler.
 */
#include "town/toys/RemoteControlledToy.h"

#include "engine/drawing/SortingGroup.h"
#include "engine/physics/Rigidbody2D.h"
#include "engine/time/Time.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/rooms/RoomManager.h"
#include "framework/utility/Debug.h"
#include "town/toys/RemoteControl.h"

namespace {

constexpr int kOrderWhileDriving = 32000;  // before all that lies

Vector2 WayTo(RemoteToyDirections direction) {
  switch (direction) {
    case RemoteToyDirections::Left:
      return Vector2::kLeft;
    case RemoteToyDirections::Right:
      return Vector2::kRight;
    case RemoteToyDirections::Up:
      return Vector2::kUp;
    case RemoteToyDirections::Down:
      return Vector2::kDown;
  }
  return {};
}

}  // namespace

void RemoteControlledToy::OnStart() {
  _draggable = Get<Draggable>();
  // The remote is inactive while it waits, so the search has to include inactive objects.
  _remote = object->GetBelow<RemoteControl>(Inactive::Include);
  if (!_remote) {
    return Debug::LogWarningCat(Class().name,
                                " has no accessible remote. It will act as a simple draggable.");
  }
  _remote->Initialize(this);
  _draggable->onPointerTap += {this, &RemoteControlledToy::DriveOff};
}

// The remote is elsewhere while it is used.
void RemoteControlledToy::OnDestroy() {
  if (_remote) Destroy(_remote->object);
}

void RemoteControlledToy::DriveOff() {
  auto* handler = Get<DraggableSocketHandler>();
  // A toy in a socket must be released first; if the socket doesn't let go, it stays there and the
  // remote stays hidden.
  if (!IsEnabled() || (handler && !handler->DiscardFromCurrentSocket(false))) return;
  transform->SetParent(nullptr);
  transform->SetLocalScale(Vector3::kOne);  // a hand may have turned it around
  if (_draggable->sortingGroup) _draggable->sortingGroup->sortingOrder = kOrderWhileDriving;
  DisableDraggableComponent();
  _remote->Toggle(true);
  TakeViewAlong();
}

void RemoteControlledToy::TakeViewAlong() const {
  if (auto* rooms = Find<RoomManager>()) {
    rooms->GameCameraController().MoveCamera(transform->Position().XY(), true, false);
  }
}

void RemoteControlledToy::DisableDraggableComponent() {
  // Without this, physics would go on moving the toy while the arrows steer it.
  _draggable->draggableRigidbody2D->simulated = false;
  _draggable->SetEnabled(false);
}

void RemoteControlledToy::EnableDraggableComponent() {
  _draggable->draggableRigidbody2D->simulated = true;
  _draggable->SetEnabled(true);
  // Comes last, when body and Draggable work again.
  _draggable->BeginFall();
}

// --- driving ---

void RemoteControlledToy::StartMoving() {
  if (!IsEnabled()) return;
  _shouldMove = true;
  PlayAudioClip();
}

void RemoteControlledToy::StopMoving() {
  _shouldMove = false;
  // Just the lean is undone. The picture keeps its mirroring, so the toy still looks where it
  // went.
  transform->SetLocalAngle(0);
  StopAudioClip();
}

void RemoteControlledToy::OnUpdate() {
  if (!_shouldMove) return;
  Lean();
  // Below 1 the speed is squared: 0.25 gives 0.0625 units per thirtieth of a second, nearly 1.9
  // per second. From 1 upwards it counts as it is.
  const float step = speed * Clamp01(speed) * Time::Thirtieths();
  const Vector2 next = transform->Position().XY() + WayTo(_direction) * step;
  // At a limit the toy stands still, but it keeps leaning and its motor runs on until the arrow is
  // released.
  if (!IsFree(next)) return;
  transform->SetPosition(next);
  TakeViewAlong();
}

// Upwards and downwards it goes on looking where it did.
void RemoteControlledToy::Lean() {
  const float side = WayTo(_direction).x;
  if (side == 0) return;
  // To the right, side is 1: a lean of 10 becomes an angle of -10, and the picture, which looks
  // left, is mirrored by -1.
  transform->SetLocalAngle(-side * zRotationOnMove);
  if (auto* picture = transform->FirstChild()) picture->SetLocalScale({-side, 1, 1});
}

// As far as it goes on in its direction.
bool RemoteControlledToy::IsFree(Vector2 place) const {
  // Checks just the limit ahead, so a toy that starts beyond one can still drive back. With maxY
  // 7.5 and offset 1 it rises while below 6.5 and sinks while above 1; a toy at 0.5 can go up but
  // not down.
  const Room* room = CurrentRoom();
  if (!room) return false;
  switch (_direction) {
    case RemoteToyDirections::Left:
      return place.x > room->LeftLimit + roomLimitOffset;
    case RemoteToyDirections::Right:
      return place.x < room->RightLimit - roomLimitOffset;
    case RemoteToyDirections::Up:
      return place.y < maxY - roomLimitOffset;
    case RemoteToyDirections::Down:
      return place.y > roomLimitOffset;
  }
  return false;
}

// --- its motor ---

void RemoteControlledToy::PlayAudioClip() {
  if (!IsEnabled() || !audioClip) return;
  // The controller is requested on first use and kept for later presses.
  if (!_motor) _motor = SoundManager::Allocate(audioClip, true, true, transform);
  // A second arrow pressed while the motor sounds doesn't start the clip again.
  if (!_motor || _motor->IsPlaying()) return;
  _motor->SetLoop(loopAudio);
  _motor->Play();
}

void RemoteControlledToy::StopAudioClip() {
  if (_motor) _motor->Stop();
}
