/*
 * Lets two held rackets play a ball to and fro. The racket that receives the ball looks for a
 * partner and runs the whole rally in its own routine, so _ball is set there and stays empty in
 * the partner. Flights alternate between the two faces until one misses, the ball is pressed, or
 * this racket leaves its hand or goes out of view. Each of these ends goes through LetGo, which
 * gives the ball back to gravity and to fingers.
 */
#include "sights/arcade/GameWithRacket.h"

#include "engine/drawing/SpriteRenderer.h"
#include "engine/objects/Scene.h"
#include "engine/physics/Collider2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/interaction/Zone.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/Debug.h"
#include "framework/utility/space/BoundsExtensions.h"
#include "sights/arcade/BallFlight.h"
#include "town/characters/CharacterController.h"
#include "town/menus/MenuCharacter.h"
#include "town/menus/MenuManager.h"

namespace {

constexpr float kMissed = 0.1f;  // units

void Mirror(const Draggable* ball, bool isMirrored) {
  if (auto* picture = ball->object->GetBelow<SpriteRenderer>()) picture->flipX = isMirrored;
}

}  // namespace

void GameWithRacket::OnStart() {
  auto* menus = Find<MenuManager>();
  if (menus && menus->menuCharacter) {
    menus->menuCharacter->OnOpened += {this, &GameWithRacket::StopOutOfView};
  }
  if (!draggableSocketHandler) draggableSocketHandler = Get<DraggableSocketHandler>();
  if (draggableSocketHandler) {
    draggableSocketHandler->onReceivedBySocket += {this, &GameWithRacket::TakenInHand};
    draggableSocketHandler->onRemovedFromSocket += {this, &GameWithRacket::LetOutOfHand};
  }
  ballSocket->onReceivedHandlerBase += {this, &GameWithRacket::ReceiveBall};
  BeforeSave({this, &GameWithRacket::Rest});
  // The face takes balls only while the racket is in a hand, and inHandSocket can already be set
  // at the start.
  SetFaceOpen(inHandSocket);
}

// --- in a hand ---

void GameWithRacket::TakenInHand(Socket* socket) {
  // Other sockets can hold a racket too. Only those with the tags of hands make it playable.
  if (!socket->HasTag(socketTags)) return;
  character = object->GetAbove<CharacterController>();
  inHandSocket = true;
  SetFaceOpen(true);
}

void GameWithRacket::LetOutOfHand(const Socket* socket) {
  if (!socket->HasTag(socketTags)) return;
  // Ends the rally while the racket still counts as held, before its holder is forgotten.
  StopBehaviour();
  character = nullptr;
  inHandSocket = false;
  SetFaceOpen(false);
}

void GameWithRacket::SetFaceOpen(bool isOpen) const { Switch(ballSocket->zone, isOpen); }

// The first one in range, or whoever is nearer than that.
GameWithRacket* GameWithRacket::FindClosestInHandRacketInScene() const {
  const std::vector<GameWithRacket*> rackets = Scenes::All<GameWithRacket>();
  GameWithRacket* closest = nullptr;
  float least = 0;
  for (GameWithRacket* other : rackets) {
    if (other == this || !other->inHandSocket) continue;
    const Vector2 way = (other->transform->Position() - transform->Position()).XY();
    const float aside = std::abs(way.x);
    // The limits hold for the first partner only. With 2 and 7, a racket 1 unit aside is passed
    // over if it comes first in the list, but replaces one that was found before it at 5 units.
    if (closest ? way.Length() >= least : aside <= minRacketsDistance || aside >= maxRacketsDistance)
      continue;
    closest = other;
    least = way.Length();
  }
  return closest;
}

// --- a rally ---

// A ball that has flown off is still below the face, though no longer in its socket.
bool GameWithRacket::IsFull() const {
  const auto isThing = [](const Transform* child) { return child->Get<Draggable>() != nullptr; };
  // The ball just received is one of these children, so it takes a second one to make the face
  // full.
  return std::ranges::count_if(ballSocket->transform->Children(), isThing) > 1;
}

void GameWithRacket::ReceiveBall(SocketHandlerBase* ball) {
  GameWithRacket* partner = IsFull() ? nullptr : FindClosestInHandRacketInScene();
  auto* draggable = ball->Get<Draggable>();
  if (!partner || !draggable) {
    // Without a partner the ball falls off the face. Below, the same call with false takes it out
    // of the socket for its flight instead.
    ballSocket->TryToRemove(ball, true, true);
    return;
  }
  _ball = draggable;
  _ball->onPointerDown += {this, &GameWithRacket::StopBehaviour};
  ballSocket->TryToRemove(ball, false, true);
  SetInAir(_ball, true);
  Start(Rally(partner));
}

// Its first flight cannot be stopped by a finger, which may still be there.
Routine GameWithRacket::Rally(Ref<GameWithRacket> partner) {
  _ball->HoldFast(true);
  bool toRight = false;
  for (bool isBack = false; _ball && partner && partner->ballSocket; isBack = !isBack) {
    // The first flight goes from this face to the partner's, the second one back, and so on.
    // Sockets are held as Ref because frames pass before they are used again.
    const Ref<Socket> from = isBack ? partner->ballSocket : ballSocket;
    const Ref<Socket> to = isBack ? ballSocket : partner->ballSocket;
    SoundManager::Play(onHitSound, {.target = transform});
    // The goal is where the face is now. It does not follow a racket that moves during the flight.
    BallFlight flight(from->transform->Position().XY(), to->transform->Position().XY(), yCurve, ballSpeed);
    toRight = flight.GoesRight();
    Mirror(_ball, !toRight);
    while (_ball && flight.Move(_ball->transform)) co_await NextFrame();
    if (!_ball || !to) break;
    _ball->HoldFast(false);
    // A face that has moved 0.1 units or more since the stroke misses the ball. This is also how a
    // rally ends when the partner is carried away, since the partner itself has no _ball to let
    // go.
    if ((_ball->transform->Position() - to->transform->Position()).XY().Length() >= kMissed) break;
  }
  LetGo(toRight, ballSpeed);
}

void GameWithRacket::StopBehaviour() {
  // The routine goes first, or it would move a ball that is already falling. With no speed the
  // ball drops where it is.
  StopRoutines();
  LetGo(true, 0);
}

void GameWithRacket::LetGo(bool toRight, float speed) {
  // Emptying _ball first makes a second call harmless, so each way of ending may call this without
  // asking whether a rally is on.
  const Ref<Draggable> ball = std::exchange(_ball, nullptr);
  if (!ball) return;
  ball->onPointerDown -= {this, &GameWithRacket::StopBehaviour};
  ball->HoldFast(false);
  Mirror(ball, false);
  DropBall(ball, toRight, speed);
}

void GameWithRacket::Rest() {
  StopRoutines();
  LetGo(true, ballSpeed);
}

// The strip of people takes along those who are out of view, and their ball would stay in the air.
void GameWithRacket::StopOutOfView() {
  if (_ball && character && !IsCharacterVisible(character)) StopBehaviour();
}

bool GameWithRacket::IsCharacterVisible(const CharacterController* character) {
  const Bounds body = CalculateBoundsFromRenderers(character);
  const Rect view = CalculateMainCameraBounds();
  // Compares sides only, not heights. With a view from -9 to 9, a body from 8.5 to 10 is visible
  // and one from 9 to 10.5 is not.
  return body.Min().x < view.Max().x && view.Min().x < body.Max().x;
}
