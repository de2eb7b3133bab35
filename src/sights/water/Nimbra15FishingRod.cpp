/*
 * Answers what Angling asks about a rod: where the bait goes, where the hook is, whether it may
 * cast, and what happens when its line moves. The parts are searched below the rod at each call,
 * so no answer can grow stale when the bait is changed.
 */
#include "sights/water/Nimbra15FishingRod.h"

#include "framework/interaction/Draggable.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/reactions/TriggerEvents.h"
#include "sights/water/Nimbra15FishHandler.h"
#include "sights/water/Nimbra15FishMovement.h"

namespace {

constexpr std::size_t kHands = 2;

}  // namespace

void Nimbra15FishingRod::ListRods(std::span<const Ref<Draggable>> rods) {
  fishingRods.clear();
  for (const Ref<Draggable>& rod : rods) fishingRods.push_back({rod});
}

// The hook notices fish only while it is in the water.
void Nimbra15FishingRod::LineMoves(const Draggable* rod, bool isDown) {
  const Socket* place = BaitPlaceOf(rod);
  auto* trigger = place ? place->object->GetBelow<TriggerEvents>(Inactive::Include) : nullptr;
  if (trigger) trigger->SetEnabled(isDown);
}

Socket* Nimbra15FishingRod::BaitPlaceOf(const Draggable* rod) const {
  return rod->object->GetBelow<Socket>(Inactive::Include);
}

Socket* Nimbra15FishingRod::HookOf(const Draggable* rod) const {
  // Any missing link, be it the place, the thing on it or its socket, gives nullptr.
  const Socket* place = BaitPlaceOf(rod);
  const Transform* bait = place ? place->transform->FirstChild() : nullptr;
  return bait ? bait->object->GetBelow<Socket>() : nullptr;
}

bool Nimbra15FishingRod::MayCast(const Draggable* rod) const {
  const Socket* holder = rod->Get<DraggableSocketHandler>()->CurrentSocket;
  const std::span hands(handSocketTags);
  // The smaller number keeps first() within the list: with a single tag, min(2, 1) takes just that
  // one.
  if (!holder->HasTag(hands.first(std::min(kHands, hands.size()))) && !holder->HasTag(rodHolderSocketTag)) {
    return false;
  }
  const Socket* place = BaitPlaceOf(rod);
  const auto things = GuestsOf({place});
  const Transform* looks = things.empty() ? nullptr : things.front()->transform->FirstChild();
  // Something draggable on the hook forbids the cast. An empty bait place does not.
  return !looks || !looks->object->GetBelow<Draggable>();
}
