/*
 * Lets two seated people throw a ball to each other. Sitting down leads to Play, which tidies
 * their hands and, if both are there and one holds a ball, takes it out of the hand and starts the
 * routine. That one flies the ball to a hand, has it caught, turns round and repeats. A set _ball
 * means that one is flying, _toRight says which way, and LetGo ends it in each case.
 */
#include "sights/arcade/ThrowBallGame.h"

#include "framework/interaction/Draggable.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/shell/sound/SoundManager.h"
#include "sights/arcade/BallFlight.h"

namespace {

constexpr float kReach = 0.2f;       // units; further away nobody catches it
constexpr float kHandRaised = 0.2f;  // seconds

}  // namespace

void ThrowBallGame::OnStart() {
  BeforeSave({this, &ThrowBallGame::StopThrowing});
  ListenTo(leftSocket, _left);
  ListenTo(rightSocket, _right);
  GoOn();
}

void ThrowBallGame::GoOn() {
  // Finds those who are already seated, without calling Play.
  for (const SocketHandlerBase* guest : GuestsOf(*leftSocket)) _left = guest->Get<CharacterController>();
  for (const SocketHandlerBase* guest : GuestsOf(*rightSocket)) _right = guest->Get<CharacterController>();
  WatchHands();
}

// --- players ---

void ThrowBallGame::ListenTo(Socket* seat, Ref<CharacterController>& player) {
  // The reference is to _left or _right itself, so each seat fills and empties its own player.
  seat->onReceivedHandlerBase += {this, [&](const SocketHandlerBase* guest) { Sit(player, guest); }};
  seat->onRemovedHandlerBase += {this, [&] { Leave(player); }};
}

void ThrowBallGame::Sit(Ref<CharacterController>& player, const SocketHandlerBase* guest) {
  player = guest->Get<CharacterController>();
  WatchHands();
  Play();
}

void ThrowBallGame::Leave(Ref<CharacterController>& player) {
  // The flight has to end while the player is still known, since its routine reaches for her
  // hands.
  StopThrowing();
  if (player) player->SetHandsToDefault();  // she may have caught the ball just now
  player = nullptr;
  WatchHands();
}

void ThrowBallGame::WatchHands() {
  const CharacterBase::SocketData nobody;
  const auto& left = _left ? _left->socketData : nobody;
  const auto& right = _right ? _right->socketData : nobody;
  _hands.Over({left.handRight, left.handLeft, right.handRight, right.handLeft});
}

bool ThrowBallGame::IsThrowableBall(const Draggable* draggable) const {
  return draggable && draggable->IsOfKind(throwableBallKeyTag);
}

// Answers the ball that she holds. Everything else falls down, also another ball while one flies.
Draggable* ThrowBallGame::TidyHands(const CharacterController* player) const {
  if (!player) return nullptr;
  Draggable* ball = nullptr;
  for (SocketHandlerBase* item : GuestsOf({player->socketData.handRight, player->socketData.handLeft})) {
    auto* draggable = item->Get<Draggable>();
    // The right hand is looked at first, so of two balls that one is kept. Once _ball is set,
    // nothing may stay in a hand.
    if (_ball || ball || !IsThrowableBall(draggable)) {
      item->DiscardFromCurrentSocket(true);
    } else {
      ball = draggable;
    }
  }
  return ball;
}

// --- the ball ---

void ThrowBallGame::Play() {
  Draggable* ofLeft = TidyHands(_left);
  Draggable* ofRight = TidyHands(_right);
  if (_ball || !_left || !_right || !(ofLeft || ofRight)) return;
  // If both hold a ball, the left player throws hers.
  _toRight = ofLeft;
  _ball = ofLeft ? ofLeft : ofRight;
  _ball->onPointerDown += {this, &ThrowBallGame::StopThrowing};
  // Has to leave the hand before TidyHands is called again below, which would otherwise make this
  // very ball fall.
  _ball->Get<DraggableSocketHandler>()->DiscardFromCurrentSocket(false);
  _ball->transform->SetParent(transform);
  SetInAir(_ball, true);
  Start(ThrowToAndFro());
  TidyHands(_right);  // she may have held a ball, too
}

Routine ThrowBallGame::ThrowToAndFro() {
  while (_ball && _left && _right) {
    // The hand that is nearer to the other one: people's right is left on the screen.
    const Ref<Socket> hand = _toRight ? _right->socketData.handRight : _left->socketData.handLeft;
    if (!hand) break;
    // Starts where the ball is, so the first throw may come from either hand. The goal is fixed at
    // the throw: if the hand is then moved by 0.25 units, the ball misses it, while 0.1 is still a
    // catch.
    BallFlight flight(_ball->transform->Position().XY(), hand->transform->Position().XY(), yCurve, ballSpeed);
    while (_ball && flight.Move(_ball->transform)) co_await NextFrame();
    if (!_ball || !hand) break;
    const Vector2 gap = (_ball->transform->Position() - hand->transform->Position()).XY();
    if (gap.Length() >= kReach) break;
    Catch();
  }
  LetGo();
}

void ThrowBallGame::Catch() {
  SoundManager::Play(throwSound, {.target = transform});
  if (_toRight) {
    _right->ChangeRightHandState(true);
    // The ball is never put into the hand. It is raised for a moment while the ball already turns
    // back.
    Invoke(&ThrowBallGame::LowerRightCharacterHand, kHandRaised);
  } else {
    _left->ChangeLeftHandState(true);
    Invoke(&ThrowBallGame::LowerLeftCharacterHand, kHandRaised);
  }
  _toRight = !_toRight;
}

void ThrowBallGame::LowerLeftCharacterHand() {
  // She may have left her seat in the meantime.
  if (_left) _left->ChangeLeftHandState(false);
}

void ThrowBallGame::LowerRightCharacterHand() {
  if (_right) _right->ChangeRightHandState(false);
}

void ThrowBallGame::StopThrowing() {
  // Without this the routine would go on with a ball that has been let go.
  StopRoutines();
  LetGo();
}

void ThrowBallGame::LetGo() {
  // _ball is emptied first, so calling this with nothing in the air does no harm, as when somebody
  // leaves before a game.
  const Ref<Draggable> ball = std::exchange(_ball, nullptr);
  if (!ball) return;
  ball->onPointerDown -= {this, &ThrowBallGame::StopThrowing};
  DropBall(ball, _toRight, ballSpeed);
}
