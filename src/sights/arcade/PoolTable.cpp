/*
 * Shows drawn billiards shots one by one. A tap places the rod and lets it swing, the end of the
 * swing triggers the animation of the shot, and the animation reports back through
 * PoolEventTransmitter, either to allow the next tap or to end the sequence. _current and _shot
 * say where in the sequence the table is, and the collider of the cue ball keeps taps out while a
 * shot is on.
 */
#include "sights/arcade/PoolTable.h"

#include "engine/objects/Value.h"
#include "engine/physics/Collider2D.h"
#include "engine/time/Random.h"
#include "framework/utility/ListExtensions.h"
#include "framework/utility/space/TransformExtensions.h"
#include "sights/arcade/ArcadeEvents.h"

namespace {

constexpr float kStroke = 1.5f;  // seconds until the rod is gone again

}  // namespace

// Whatever went on when the child left, the balls are all there.
void PoolTable::OnStart() {
  cueBallClickable->onPointerTap += {this, &PoolTable::Shoot};
  if (auto* stroke = cueRodTransform->Get<ActionTransform>()) {
    stroke->m_transform.OnRevertEnd += {this, &PoolTable::CueBallHit};
  }
  cueRodTransform->object->SetActive(false);
  SetUp();
}

void PoolTable::SetUp() {
  EnableDisableBalls(true);
  SetTappable(true);
}

// --- a shot ---

void PoolTable::Shoot() {
  if (!_current) {
    _current = Random::Pick(poolAnimations);
    _shot = 0;
  }
  // With three triggers the shots are 0 to 2. After the last one nothing happens until
  // CurrentAnimationEnded clears _current.
  if (!_current || _shot >= _current->animationTriggers.size()) return;
  SetTappable(false);
  Start(MoveCueRod());
}

Routine PoolTable::MoveCueRod() {
  const int shot = int(_shot);
  // A shot without an angle or a place of its own leaves the rod as it was. Both are set before
  // the rod appears, so it is not seen jumping.
  if (const float* angle = At(_current->cueRodRotations, shot)) cueRodParent->SetLocalAngle(*angle);
  if (const Vector2* place = At(_current->cueRodPositions, shot))
    cueRodParent->SetLocalPosition(Vector3(*place));
  cueRodTransform->object->SetActive(true);
  co_await Seconds(waitTimeBetweenTapAndCueRodMovement);
  if (auto* stroke = cueRodTransform->Get<ActionTransform>()) stroke->Execute();
  // A swing that takes longer than this, way back included, would be cut off.
  co_await Seconds(kStroke);
  cueRodTransform->object->SetActive(false);
}

// The rod has come back from its swing.
void PoolTable::CueBallHit() {
  if (!_current || _shot >= _current->animationTriggers.size()) return;
  animator->SetTrigger(_current->animationTriggers[_shot]);
  // Counted here and not at the tap, so that the trigger above is still that of the shot just
  // played.
  ++_shot;
}

// --- what animations tell ---

void PoolTable::SetColliderEnabled() {
  // While the balls are away after a sequence, a late call must not open the cue ball. SetUp does
  // that when they are back.
  if (!IsInvoking(&PoolTable::SetUp)) SetTappable(true);
}

void PoolTable::CurrentAnimationEnded() {
  _current = nullptr;
  EnableDisableBalls(false);
  SetTappable(false);
  Invoke(&PoolTable::SetUp, waitBeforeResetingPool);
  TellGameOver(this, 1);
}

void PoolTable::SetDefaultBallSorting() {
  for (int i = 0; i < Count(defaultBallSorting); ++i) SetSortingForBall(i, defaultBallSorting[i]);
}

void PoolTable::SetSortingForBall(int ballIndex, int sorting) {
  if (auto* ball = At(balls, ballIndex)) (*ball)->sortingOrder = sorting;
}

void PoolTable::EnableDisableBalls(bool enable) {
  for (SpriteRenderer* ball : balls) ball->SetEnabled(enable);
}

void PoolTable::SetTappable(bool isTappable) const {
  ComponentSetActive<Collider2D>(cueBallClickable, isTappable);
}

// --- from the animation ---

// Not at once: the animation would overwrite what it changes.
void PoolEventTransmitter::CallMethod(const std::string& methodName) {
  _calls.push_back(methodName);
  // The first call of a batch orders MakeCalls, and later ones just join the list and keep their
  // order.
  if (_calls.size() == 1) Invoke(&PoolEventTransmitter::MakeCalls, 0);
}

void PoolEventTransmitter::MakeCalls() {
  // The list is emptied before the calls are made, so a call that comes in meanwhile starts a new
  // batch.
  for (const std::string& method : std::exchange(_calls, {})) CallByName(mainScript, method);
}

void PoolEventTransmitter::SetSortingBall(int ballIndex) {
  // Uses the order from the latest SetSorting, which therefore has to come first.
  mainScript->SetSortingForBall(ballIndex, _sorting);
}
