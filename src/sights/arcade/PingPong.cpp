/*
 * Runs a table tennis game between two seats. Changes of seats or hands lead to FindRackets, which
 * lists the bats in play anew, and a game needs two of them. A ball put onto a bat starts the
 * first flight, and from then on the end of each flight calls Bounce, which begins the next one or
 * ends the game. There is no routine: the tweens alone keep it going, so EndGame has to kill them.
 */
#include "sights/arcade/PingPong.h"

#include "engine/physics/Collider2D.h"
#include "engine/time/Random.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Draggable.h"
#include "framework/utility/ListExtensions.h"
#include "sights/arcade/BallFlight.h"

namespace {

constexpr float kLongWay = 1.6f;                        // units
constexpr float kLongTime = 0.65f, kShortTime = 0.55f;  // seconds
constexpr float kRise = 5;                              // slope at the beginning, for a unit of height
constexpr float kLeastHeight = 0.01f;                   // without any, there is no arc
constexpr std::size_t kLegs = 4;

// Up first, then down to a lower goal; beyond a higher one, then back to it.
AnimationCurve ArcFor(float height) {
  // The curve is scaled by the height of the way, so dividing by that height gives each arc the
  // same look. For a goal 0.5 lower the slope is -2 and the curve starts with -10; times -0.5 that
  // is 5 upwards. It ends with 2 times -0.5, which is 1 downwards. Heights above 1 are not evened
  // out.
  const float slope = (height > 0 ? -1 : 1) / std::min(std::abs(height), 1.0f);
  AnimationCurve arc;
  arc.AddKey({.outTangent = kRise * slope});
  arc.AddKey({.time = 1, .value = 1, .inTangent = -slope});
  return arc;
}

}  // namespace

void PingPong::OnStart() {
  // The listeners keep references to these elements, so places must not grow or shrink afterwards.
  for (PlayingPlace& place : places) {
    place.socket->onReceivedHandlerBase +=
        {this, [&](const SocketHandlerBase* guest) { Sit(place, guest->Get<CharacterController>()); }};
    place.socket->onRemovedHandlerBase += {this, [&] { Sit(place, nullptr); }};
  }
  GoOn();
}

// A ball that was saved in the air falls down.
void PingPong::GoOn() {
  FindRackets();
  if (isPlaying) EndGame();
}

// --- players ---

void PingPong::Sit(PlayingPlace& place, CharacterController* who) {
  place.characterController = who;
  FindRackets();
}

void PingPong::FindRackets() {
  std::vector<Socket*> hands, bats;
  // A game that is on does not stop here when a bat is lost. Bounce finds out at the end of the
  // flight.
  racketDraggables.clear();
  for (PlayingPlace& place : places) {
    FindRacket(place);
    if (place.characterController) {
      hands.push_back(place.characterController->socketData.handRight);
      hands.push_back(place.characterController->socketData.handLeft);
    }
    if (!place.thisRacketDraggable) continue;
    racketDraggables.push_back(place.thisRacketDraggable);
    bats.push_back(place.ballSocket);
  }
  _hands.Over(hands);
  _bats.Over(bats);
}

// Keeps the one that she plays with; of two the right hand's counts.
void PingPong::FindRacket(PlayingPlace& place) const {
  std::vector<Ref<Draggable>> held;
  if (const CharacterController* player = place.characterController) {
    for (const SocketHandlerBase* item :
         GuestsOf({player->socketData.handRight, player->socketData.handLeft})) {
      auto* bat = item->Get<Draggable>();
      if (bat && bat->IsOfKind(racketKeyTag)) held.emplace_back(bat);
    }
  }
  const auto present = std::ranges::find(held, place.thisRacketDraggable);
  // If she plays with B in her left hand and takes A into her right, the list A, B becomes B, A: B
  // stays in play and A waits. When B goes, A is the first and takes over.
  if (present != held.end()) std::rotate(held.begin(), present, present + 1);
  place.thisRacketDraggable = held.empty() ? nullptr : held[0].Get();
  place.duplicatedRacket = held.size() < 2 ? nullptr : held[1].Get();
  place.ballSocket = held.empty() ? nullptr : held[0]->object->GetBelow<Socket>();
  place.racketZone = place.ballSocket ? place.ballSocket->Get<Collider2D>() : nullptr;
}

// --- the ball ---

// Unless both can play, it stays on the bat.
void PingPong::BallSocketReceive(SocketHandlerBase* item) {
  // The ball stays set after a game, so isPlaying has to be asked as well. During a game whatever
  // else lands on a bat falls off.
  if (isPlaying && ball) {
    item->DiscardFromCurrentSocket(true);
    return;
  }
  if (!CanPlay()) return;
  ball = item->Get<Draggable>();
  // Has to be read before the ball leaves its socket below.
  _server = places[0].ballSocket == item->CurrentSocket ? 0 : 1;
  _leg = 0;
  item->DiscardFromCurrentSocket(false);
  ball->transform->SetParent(nullptr);
  ball->HoldFast(true);
  SetInAir(ball, true);
  isPlaying = true;
  Sound(0);
  MoveBall();
}

// Over the table: its other half, the other bat, its own half, its own bat.
const Collider2D* PingPong::NextZone() const {
  // When place 0 serves, the four legs belong to places 1, 1, 0 and 0.
  const PlayingPlace& place = places[_leg < kLegs / 2 ? 1 - _server : _server];
  return _leg % 2 == 0 ? place.tableZone : place.racketZone;
}

void PingPong::MoveBall() {
  const Collider2D* zone = NextZone();
  if (!zone) return EndGame();
  const Bounds area = zone->WorldBounds();
  const Vector2 place = ball->transform->Position().XY();
  Vector2 goal{Random::Range(area.Min().x, area.Max().x), Random::Range(area.Min().y, area.Max().y)};
  // ArcFor divides by this height, and a curve times no distance would not rise at all.
  if (std::abs(place.y - goal.y) < kLeastHeight) goal.y = place.y - kLeastHeight;
  const float seconds = (goal - place).Length() > kLongWay ? kLongTime : kShortTime;
  _across = Tweens::MoveX(ball->transform, goal.x, seconds)->SetEase(Ease::Linear);
  _height = Tweens::MoveY(ball->transform, goal.y, seconds)->SetEase(ArcFor(place.y - goal.y));
  // Both tweens last equally long, and only one of them reports, so there is one Bounce for each
  // flight.
  _height->onComplete += {this, &PingPong::Bounce};
}

void PingPong::Bounce() {
  _leg = (_leg + 1) % kLegs;
  // _leg already names the next flight: an odd one starts from the table, with the sound of a
  // bounce, and an even one from a bat, with that of a hit.
  Sound(_leg % 2);
  CanPlay() ? MoveBall() : EndGame();
}

void PingPong::EndGame() {
  isPlaying = false;
  _across->Kill();
  _height->Kill();
  if (!ball) return;
  ball->HoldFast(false);
  SetInAir(ball, false);
  ball->BeginFall();
}

void PingPong::Sound(std::size_t which) const {
  if (auto* sound = At(audioHolder, int(which))) (*sound)->Execute();
}
