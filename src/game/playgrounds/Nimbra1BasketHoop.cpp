/*
 * Lets a loose ball into a socket from above, lowers that socket through the net and lets the ball
 * go at the bottom; the rim gives a ball a new velocity instead. Both parts first ask BallIn
 * whether the thing that touched them is a ball for them. A catch runs from OnTriggerEnter through
 * the socket's own event to Catch, which starts Sink. The socket stays filled until Sink empties
 * it, so OnTriggerEnter takes no second ball meanwhile.
 */
#include "game/playgrounds/Nimbra1BasketHoop.h"

#include "engine/physics/Collider2D.h"
#include "engine/physics/ContactReport.h"
#include "engine/physics/Rigidbody2D.h"
#include "engine/time/Time.h"
#include "framework/actions/DataHolders.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"

namespace {

constexpr float kNet = 0.6f;         // units
constexpr float kBelowBall = 0.01f;  // units

// The ball that has touched the hoop. None when it was something else, or a ball in somebody's hand.
Draggable* BallIn(const ContactReport& contact, const std::string& tag, bool isWhole) {
  auto* ball = contact.object->GetAbove<Draggable>();
  auto* words = ball ? ball->Get<DataHolderString>() : nullptr;
  // The hoop passes isWhole as false and is content with a part of the text; the rim needs all of
  // it.
  return words && !ball->IsInHand() && words->ValueExists(tag, !isWhole) ? ball : nullptr;
}

}  // namespace

void Nimbra1BasketHoop::OnStart() { socket->onReceivedHandlerBase += {this, &Nimbra1BasketHoop::Catch}; }

void Nimbra1BasketHoop::OnTriggerEnter(const ContactReport& contact) {
  Draggable* ball = BallIn(contact, tagname, false);
  if (!ball || socket->Count() > 0 || !IsOverHoop(contact.collider)) return;
  ball->draggableRigidbody2D->velocity = {};
  socket->TryToReceive(ball->object);
}

bool Nimbra1BasketHoop::IsOverHoop(const Collider2D* ball) const {
  const Bounds bounds = ball->WorldBounds();
  const Vector3 hoop = transform->Position();
  // This keeps out a ball that comes from below. With the hoop at height 2 and offsetY 0.15, a
  // foot at 1.9 passes (2 <= 2.05), and one at 1.8 does not (2 > 1.95).
  return hoop.y <= bounds.Min().y + offsetY && std::abs(hoop.x - bounds.center.x) <= offsetX;
}

void Nimbra1BasketHoop::Catch(SocketHandlerBase* ball) {
  // A second routine would move the same socket, so one that runs is left to finish.
  if (!_sinking.IsRunning()) _sinking = Start(Sink(ball));
}

Routine Nimbra1BasketHoop::Sink(Ref<SocketHandlerBase> ball) {
  for (float way = 0; way < 1;) {
    co_await NextFrame();
    // With speed 5 the way takes 0.2 seconds. The clamp makes the last step end exactly at the
    // bottom of the net, however long the frame was.
    way = Clamp01(way + speed * Time::Frame());
    socket->transform->SetLocalPosition({0, -kNet * way, 0});
  }
  if (ball) socket->TryToRemove(ball, true, true);
  // Only after the removal: the ball has to be let go at the bottom, not back up in the hoop.
  socket->transform->SetLocalPosition({});
}

// --- the rim ---

void Nimbra1BasketHoopBounce::OnTriggerEnter(const ContactReport& contact) {
  Draggable* ball = BallIn(contact, tagname, true);
  if (!ball || !IsHitBy(ball)) return;
  const bool isOnRight = ball->transform->Position().x > transform->Position().x;
  const bool toTheRight =
      type == BasketHoopBounceTypes::ONLYRIGHT || (type == BasketHoopBounceTypes::BOTH && isOnRight);
  // The velocity is replaced, not mirrored, so it does not matter how fast the ball came. With
  // BOTH, a ball exactly above the middle goes to the left.
  ball->draggableRigidbody2D->velocity = toTheRight ? rightReflect : leftReflect;
}

// The points lie a little outside of the ball: a fast one would pass the rim between two frames.
bool Nimbra1BasketHoopBounce::IsHitBy(const Draggable* ball) const {
  if (!ball->supportCollider) return false;  // it never falls
  const auto* rim = Get<Collider2D>();
  const Bounds foot = ball->supportCollider->WorldBounds();
  const float low = std::min(foot.Min().y, ball->draggableCollider->WorldBounds().Min().y) - kBelowBall;
  // A foot from x 1 to 2 with offsetX 0.3 is tested from 0.7 to 2.3.
  const float left = foot.Min().x - offsetX, right = foot.Max().x + offsetX, top = foot.Max().y + offsetY;
  const Vector2 points[] = {{foot.center.x - offsetX, low},
                            {foot.center.x, low},
                            {left, low},
                            {right, low},
                            {left, top},
                            {right, top}};
  return std::ranges::any_of(points, [&](Vector2 point) { return rim->Contains(point); });
}
