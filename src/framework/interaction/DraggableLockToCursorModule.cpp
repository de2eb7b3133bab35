/*
 * Places a held item at the finger's position, plus the offset kept from the grip, plus a growing
 * share of the lift. Pointer down fixes the offsets, each hold moves the item and advances the
 * lift, and pointer up resets the progress. CatchUp has to come after pointer down, which clears
 * _behind.
 */
#include "framework/interaction/DraggableLockToCursorModule.h"

#include "engine/device/Device.h"
#include "engine/objects/Layers.h"
#include "engine/physics/Collider2D.h"
#include "engine/time/Time.h"
#include "framework/interaction/DraggableBase.h"
#include "framework/utility/space/BoundsExtensions.h"
#include "framework/utility/space/LayerMaskNames.h"

namespace {

constexpr float kMostLiftToBase = 100;  // world units
constexpr float kLiftPerInch = 2;       // the smaller the screen, the more of it a finger hides
constexpr float kLiftSpeed = 10;        // lifts per second

}  // namespace

void DraggableLockToCursorModule::HandlePositionLockPointerDown(Vector2 grip) {
  _pointerDownOffset = _draggable->transform->Position().XY() - grip;
  _pointerHoldOffset = Lift(grip);
  _behind = {};
}

void DraggableLockToCursorModule::CatchUp(Vector2 way) { _behind = -way; }

Vector2 DraggableLockToCursorModule::Lift(Vector2 grip) const {
  Vector2 lift;
  if (_draggable->yOffsetInHand != 0) {
    const Bounds bounds = GetPhysicsBounds(_draggable, [](const Collider2D* collider) {
      return collider->object->layer != Layers::Find(LayerMaskNames::L_OBJECT_WITH_SELF);
    });
    // Brings the item's lower edge level with the finger, before the offset below is added.
    lift.y = std::min(std::abs(grip.y - bounds.Min().y), kMostLiftToBase);
  }
  const Device& device = Device::Get();
  const float screenInches = float(device.screenHeight) / device.dotsPerInch;
  // On a screen 6 inches high the factor is 2 / 6, so an offset of 3 adds 1 unit.
  return lift + Vector2{_draggable->xOffsetInHand, _draggable->yOffsetInHand} * (kLiftPerInch / screenInches);
}

void DraggableLockToCursorModule::HandlePositionLockPointerHold(Vector2 worldPosition, int pointerIndex) {
  if (!_draggable->WasDragged() || !_draggable->shouldFollowPointer.AllTrue(worldPosition, pointerIndex)) {
    // When the item follows again, the lift starts anew from _behind.
    _offsetAnimationProgress = 0;
    return;
  }
  const Vector2 position =
      worldPosition + _pointerDownOffset + Lerp(_behind, _pointerHoldOffset, _offsetAnimationProgress);
  _draggable->transform->SetPosition({position.x, position.y, 0});
  // The full lift takes a tenth of a second, however long the frames are.
  _offsetAnimationProgress = std::min(_offsetAnimationProgress + Time::Frame() * kLiftSpeed, 1.0f);
}

void DraggableLockToCursorModule::HandlePositionLockPointerUp() {
  _offsetAnimationProgress = 0;
  _pointerDownOffset = {};
}
