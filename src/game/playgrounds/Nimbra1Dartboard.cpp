/*
 * Takes a loose Draggable into the socket while it touches the board, if it flies the right way
 * and carries one of the limiter's words.
 */
#include "game/playgrounds/Nimbra1Dartboard.h"

#include "engine/physics/ContactReport.h"
#include "engine/physics/Rigidbody2D.h"
#include "framework/actions/DataHolders.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"

void Nimbra1Dartboard::OnTriggerStay(const ContactReport& contact) {
  auto* thing = contact.object->GetAbove<Draggable>();
  if (!thing || thing->IsInHand() || thing->isRespawning || !FliesHere(thing) || !IsDart(thing)) return;
  socket->TryToReceive(thing->object);
}

bool Nimbra1Dartboard::FliesHere(const Draggable* dart) const {
  const float speed = dart->draggableRigidbody2D->velocity.x;
  if (leftSide) return speed < 0;
  // A dart that falls straight down has speed 0 and fits neither side. One flying to the right
  // must also be past the socket: with that at x 3, a dart at 2.8 is refused and may be taken at
  // 3.2, on a later call.
  return speed > 0 && dart->transform->Position().x > socket->transform->Position().x;
}

bool Nimbra1Dartboard::IsDart(const Draggable* thing) const {
  auto* words = thing->Get<DataHolderString>();
  return words && std::ranges::any_of(limiter->stringList, [&](const std::string& word) {
           return words->ValueExists(word, false);
         });
}
