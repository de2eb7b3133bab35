#include "sights/streets/CameraCornerDrag.h"

#include "engine/physics/Rigidbody2D.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Draggable.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/InputManager.h"
#include "town/toys/RemoteControl.h"
#include "town/toys/RemoteControlledToy.h"

namespace {

constexpr float kHalfBackground = 10.24f;  // world units
constexpr float kTriggerMargin = 1;        // world units that the view may see beyond a trigger
constexpr Vector3 kTurned{0, 60, 0};       // degrees, as the street on the right sees it

MainCameraController& View() { return Find<RoomManager>()->GameCameraController(); }
void GlideTo(float x, float seconds) {
  View().TweenCamera({x, View().WorldPosition().y}, true, seconds, false)->SetEase(Ease::Linear);
}
void JumpTo(float x) { View().MoveCamera({x, View().WorldPosition().y}, true, false); }

}  // namespace

void CameraCornerDrag::OnStart() {
  cornerCamera->SetEnabled(false);
  BeforeSave({this, &CameraCornerDrag::Rest});
}

void CameraCornerDrag::OnDestroy() {
  if (isInAnimation) EnableInput();
}

float CameraCornerDrag::Reach() const { return View().CameraSize() / 2; }
float CameraCornerDrag::MiddleX() const { return leftTriggerPosition->transform->Parent()->Position().x; }

// A wide view ends further on, or the next turn would begin there.
float CameraCornerDrag::EndX(Side side) const {
  const float way = std::max(kHalfBackground, Reach() - kTriggerMargin);
  return side == Side::Left ? leftTriggerPosition->transform->Position().x - way
                            : rightTriggerPosition->transform->Position().x + way;
}

void CameraCornerDrag::TurnCornerTo(Side side) {
  Tweens::Kill(cornerTransform);
  cornerTransform->SetLocalRotation(side == Side::Left ? Quaternion::kIdentity : Quaternion::Euler(0, 60, 0));
}

// --- when the view comes near ---

void CameraCornerDrag::OnUpdate() {
  if (isInAnimation || !Camera::Main() || !CurrentRoom()) return;
  const float x = View().WorldPosition().x;
  const float left = leftTriggerPosition->transform->Position().x;
  const float right = rightTriggerPosition->transform->Position().x;
  if (x < left) {
    if (x + Reach() > left + kTriggerMargin) BeginTurn(Side::Right);
  } else if (x > right && x - Reach() < right - kTriggerMargin) {
    BeginTurn(Side::Left);
  }
}

void CameraCornerDrag::BeginTurn(Side to) {
  isInAnimation = true;
  auto* input = Find<InputManager>();
  for (IInput* held : input->GetInputs()) {
    if (auto* item = dynamic_cast<Draggable*>(held)) TakeAlong(item, false);
  }
  // A toy that nobody steers has a hidden one.
  for (const RemoteControl* remote : Scenes::All<RemoteControl>())
    TakeAlong(remote->Toy()->Get<Draggable>(), true);
  _noTouches = input->SwitchOff();
  _turn = Start(Turn(to));
}

Routine CameraCornerDrag::Turn(Side to) {
  const Side from = to == Side::Left ? Side::Right : Side::Left;
  const float way = to == Side::Left ? -kHalfBackground : kHalfBackground;
  TurnCornerTo(from);
  GlideTo(MiddleX() - way, duration);
  co_await Seconds{duration};

  cornerCamera->SetEnabled(true);
  View().StopTweenCamera();
  JumpTo(MiddleX() + way);
  Tweens::RotateLocal(cornerTransform, to == Side::Left ? Vector3::kZero : kTurned, rotationDuration)
      ->SetEase(Ease::Linear);
  co_await Seconds{rotationDuration};

  cornerCamera->SetEnabled(false);
  GlideTo(EndX(to), duration);
  co_await Seconds{duration};
  EnableInput();
}

// --- what comes along ---

void CameraCornerDrag::TakeAlong(Draggable* item, bool keepItDisabled) {
  if (!item) return;
  const Vector2 place = Camera::Main()->WorldToScreen(item->transform->Position().XY());
  holdingDraggables.push_back({item, place, keepItDisabled});
  item->SetEnabled(false);  // or it would be put down as soon as its finger lets go
}

void CameraCornerDrag::OnLateUpdate() {
  if (isInAnimation) PutInPlace();
}

void CameraCornerDrag::PutInPlace() {
  const Camera* camera = cornerCamera->IsEnabled() ? cornerCamera.Get() : Camera::Main();
  for (const HoldingDraggable& held : holdingDraggables) {
    if (!held.draggable) continue;
    held.draggable->draggableRigidbody2D->simulated = false;  // its finger has let go meanwhile
    held.draggable->transform->SetPosition(camera->ScreenToWorld(held.pixelPosition));
  }
}

void CameraCornerDrag::EnableInput() {
  _noTouches = {};
  isInAnimation = false;
  for (const HoldingDraggable& held : std::exchange(holdingDraggables, {})) {
    if (!held.draggable || held.keepItDisabled) continue;
    held.draggable->SetEnabled(true);
    held.draggable->draggableRigidbody2D->simulated = true;
    held.draggable->BeginFall();
  }
}

// Before a save the view jumps to the nearer side.
void CameraCornerDrag::Rest() {
  if (!isInAnimation) return;
  _turn.Stop();
  View().StopTweenCamera();
  cornerCamera->SetEnabled(false);
  const Room* room = CurrentRoom();
  const float x = View().WorldPosition().x;
  const Side side = x - room->LeftLimit <= room->RightLimit - x ? Side::Left : Side::Right;
  JumpTo(EndX(side));
  TurnCornerTo(side);
  PutInPlace();
  EnableInput();
}
