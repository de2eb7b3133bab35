/*
 * Keeps the bees flying between two walls at random heights. The holder first moves the walls into
 * view, then scatters the bees and gives each a goal; from then on each bee steers itself and asks
 * the holder for a new goal when it arrives or meets a bubble.
 */
#include "game/puzzles/bubbles/Bees.h"

#include "engine/physics/ContactReport.h"
#include "engine/time/Random.h"
#include "engine/time/Time.h"
#include "framework/actions/DataHolders.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/rooms/RoomManager.h"
#include "game/puzzles/bubbles/MiniGameBubble.h"

namespace {

constexpr float kHighest = 7.68f;  // world units above the holder

}  // namespace

// --- all of them ---

Vector2 BeeHolder::GetRandomTargetPosition(bool isRight) const {
  const float x =
      isRight ? rightLimitCollider->WorldBounds().Min().x : leftLimitCollider->WorldBounds().Max().x;
  return {x, transform->Position().y + Random::Range(0.0f, kHighest)};
}

void BeeHolder::OnStart() {
  // The walls must move first, since the starting places and goals below are read from their
  // edges.
  PutInView(*leftLimitCollider);
  PutInView(*rightLimitCollider);
  for (BeeController* bee : bees) {
    const Vector2 left = GetRandomTargetPosition(false), right = GetRandomTargetPosition(true);
    bee->transform->SetPosition({Random::Range(left.x, right.x), left.y, 0});
    bee->GoToNewPosition();
  }
}

// On a narrow screen the walls come closer, or bees and bubbles would fly on where nobody sees them.
void BeeHolder::PutInView(const Collider2D& wall) {
  const MainCameraController& camera = Find<RoomManager>()->GameCameraController();
  const float middle = camera.WorldPosition().x;
  // Half the width of the wall is taken off so that all of it stays in view: with a view of 10 and
  // a wall of 1, its middle stays within 4.5 of the camera. A wall wider than the view would give
  // clamp reversed bounds.
  const float reach = (camera.CameraSize() - wall.WorldBounds().Size().x) / 2;
  const Vector3 at = wall.transform->Position();
  wall.transform->SetPosition({std::clamp(at.x, middle - reach, middle + reach), at.y, at.z});
}

void BeeHolder::Protect(bool isProtected) {
  for (BeeController* bee : bees) bee->Protect(isProtected);
}

// --- each one ---

void BeeController::GoToNewPosition() {
  // Uses the old direction, so it has to come before the flip: a bee that faces left gets a goal
  // on the right.
  _targetPosition = object->GetAbove<BeeHolder>()->GetRandomTargetPosition(facingLeft);
  facingLeft = !facingLeft;
  transform->SetLocalScale({facingLeft ? 1.0f : -1.0f, 1, 1});
}

// Its goals lie at the walls, so it turns there without any contact.
void BeeController::OnUpdate() {
  const Vector2 at = transform->Position().XY(), way = _targetPosition - at;
  const float step = speed * Time::Frame();
  // Turning within one step of the goal avoids overshooting it, and never normalizes a way of zero
  // length.
  if (way.Length() <= step) return GoToNewPosition();
  const Vector2 next = at + way.Normalized() * step;
  transform->SetPosition({next.x, next.y, 0});
}

void BeeController::OnTriggerEnter(const ContactReport& contact) {
  auto* tag = contact.object->Get<DataHolderKeyTag>();
  if (tag && tag->ValueExists(object->GetAbove<MiniGameBubble>()->bubbleKeyTag)) GoToNewPosition();
}

void BeeController::Protect(bool isProtected) {
  protectiveBubble->SetActive(isProtected);
  // Without its collider the bee meets nothing, yet OnUpdate still flies it from wall to wall.
  Get<Collider2D>()->SetEnabled(!isProtected);
}
