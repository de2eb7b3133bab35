/*
 * Prints as many tickets as the counter shows, one after the other. The three buttons are off
 * meanwhile, so taps cannot change the counter while PrintTickets counts it down. Each spawned
 * ticket comes back through OnItemSpawned to TicketPrinted, which slides it out.
 */
#include "sights/streets/TicketDispenser.h"

#include "engine/physics/Collider2D.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Draggable.h"

namespace {

constexpr float kTicketEndYPosition = -0.2f;  // below the dispenser, when it is out
constexpr float kPrintDuration = 0.6f;        // seconds for a ticket

}  // namespace

void TicketDispenser::OnStart() {
  leftClickable->onPointerTap += {this, &TicketDispenser::DecrementCounter};
  rightClickable->onPointerTap += {this, &TicketDispenser::IncrementCounter};
  spawnerClickable->onPointerTap += {this, &TicketDispenser::Print};
  holdingSimpleSpawner->OnItemSpawned += {this, &TicketDispenser::TicketPrinted};
  // Tickets that hang there already are put where a printed one ends, without the slide.
  for (const Draggable* ticket : object->AllBelow<Draggable>()) {
    ticket->transform->SetLocalPosition({0, kTicketEndYPosition, 0});
  }
  SetReady(true);
  ShowCounter(ticketCounter);
}

void TicketDispenser::SetReady(bool isReady) {
  for (Clickable* button : {leftClickable.Get(), rightClickable.Get(), spawnerClickable.Get()}) {
    button->SetEnabled(isReady);
  }
  disabledCheckButtonSpriteRender->SetEnabled(!isReady);
}

void TicketDispenser::ShowCounter(int count) {
  ticketCounter = count;
  textMesh->text = std::to_string(count);
}

Routine TicketDispenser::PrintTickets() {
  SetReady(false);
  // The number is read once, and the display follows: 3 becomes 2, 1, 0. At 0 the loop is not
  // entered, so DecrementCounter does not wrap round to 9.
  for (int left = ticketCounter; left > 0; --left) {
    holdingSimpleSpawner->SpawnItem();
    // As long as the slide takes, so the next ticket starts when this one is out.
    co_await Seconds{kPrintDuration};
    DecrementCounter();
  }
  SetReady(true);
}

// Nobody can tear off a ticket before it is out.
void TicketDispenser::TicketPrinted(SceneObject* ticket) {
  auto* item = ticket->Get<Draggable>();
  item->HoldFast(true);
  Tweens::MoveLocalY(ticket->transform, kTicketEndYPosition, kPrintDuration)->onComplete +=
      {item, [item] { item->HoldFast(false); }};
}
