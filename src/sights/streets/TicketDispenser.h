#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "engine/objects/Routine.h"
#include "engine/text/TextMesh.h"
#include "framework/interaction/Clickable.h"
#include "town/components/SimpleSpawner.h"

// Prints up to nine tickets, one after the other. They hang from its slot until they are taken.
class TicketDispenser : public Component {
 public:
  Ref<TextMesh> textMesh;  // how many there will be
  Ref<Clickable> leftClickable, rightClickable;
  Ref<Clickable> spawnerClickable;
  Ref<HoldingSimpleSpawner> holdingSimpleSpawner;       // puts them below the dispenser
  Ref<SpriteRenderer> disabledCheckButtonSpriteRender;  // over the print button while it prints

  void DecrementCounter() { ShowCounter(ticketCounter == 0 ? kMostTickets : ticketCounter - 1); }
  void IncrementCounter() { ShowCounter(ticketCounter >= kMostTickets ? 0 : ticketCounter + 1); }

 private:
  static constexpr int kMostTickets = 9;

  void OnStart() override;
  void Print() { Start(PrintTickets()); }
  Routine PrintTickets();
  void TicketPrinted(SceneObject* ticket);
  void SetReady(bool isReady);
  void ShowCounter(int count);

  int ticketCounter = 0;
};
