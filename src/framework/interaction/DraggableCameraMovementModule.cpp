/*
 * Pushes the room's camera along while an item is at the edge of the view. MoveCamera asks
 * HorizontalStep first and VerticalStep only if that gives 0, so the camera never moves
 * diagonally. The room can switch off either direction, and the step is scaled by time before the
 * camera controller gets it.
 */
#include "framework/interaction/DraggableCameraMovementModule.h"

#include "engine/drawing/Camera.h"
#include "engine/time/Time.h"
#include "framework/interaction/DraggableBase.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/rooms/RoomManager.h"
#include "framework/utility/space/BoundsExtensions.h"

namespace {

constexpr float kStep = 0.16f;  // world units in a thirtieth of a second

}  // namespace

void DraggableCameraMovementModule::MoveCamera(RoomManager& rooms) const {
  const Room* room = rooms.CurrentRoom();
  if (!room || !Camera::Main()) return;
  MainCameraController& camera = rooms.GameCameraController();
  if (room->useCurvesForCameraMovement && camera.isMenuCharacterOpen) return;

  const Rect view = CalculateMainCameraBounds();
  Vector2 step;
  if (!room->disableSlide) step.x = HorizontalStep(view);
  if (step.x == 0 && room->enableVerticalSlide) step.y = VerticalStep(view);
  if (step != Vector2::kZero) camera.TakeAlong(step * Time::Thirtieths());
}

float DraggableCameraMovementModule::HorizontalStep(const Rect& view) const {
  const float x = _draggable->transform->Position().x;
  // The right edge is tested first, so an item that reaches both edges moves the view right.
  if (x + _triggerOffset >= view.Max().x) return kStep;
  return x - _triggerOffset <= view.x ? -kStep : 0;
}

// Upwards it moves early: what is up there has to be seen before the item is.
float DraggableCameraMovementModule::VerticalStep(const Rect& view) const {
  // With the view's top at 5 and an offset of 1, it rises once the highest point reaches 1.5.
  if (_draggable->GetHighestPoint() + _triggerOffset >= view.Max().y / 2) return kStep;
  return _draggable->GetLowestPoint() <= view.y ? -kStep : 0;
}
