/*
 * Adds to the general fishing what these rods need: sockets told apart by tag, a bait, a fishing
 * place and the kayak as a second carrier. The base class decides when to ask, and the overrides
 * here answer from the rod's sockets and from what is above it in the hierarchy. Each rod has a
 * record in fishingRods, which remembers its kayak between casts.
 */
#include "sights/water/FishingRodHandler.h"

#include "framework/actions/DataHolders.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/utility/ListExtensions.h"
#include "sights/water/Nimbra15FishHandler.h"
#include "sights/water/Nimbra15FishMovement.h"
#include "town/things/UseUp.h"

void FishingRodHandler::OnStart() {
  Begin(fishingRodKeyTag, fishMovement);
  // All lines come up before a save.
  BeforeSave({this, &FishingRodHandler::PullAllUp});
}

void FishingRodHandler::ListRods(std::span<const Ref<Draggable>> rods) {
  std::vector<FishingRods> listed;
  for (const Ref<Draggable>& rod : rods) {
    // A rod that is already listed keeps its record, and with it the kayak it was in.
    const FishingRods* before = RecordOf(rod);
    listed.push_back(before ? *before : FishingRods{rod, {}});
  }
  // Replaced only now, because the loop looks up the old records in the member.
  fishingRods = std::move(listed);
}

FishingRodHandler::FishingRods* FishingRodHandler::RecordOf(const Draggable* rod) {
  return First(fishingRods, &FishingRods::rodDraggable, rod);
}

Socket* FishingRodHandler::FindSocketBySocketTag(const Draggable* rod, const SocketTag* tag) {
  Socket* found = nullptr;
  rod->object->VisitBelow<Socket>([&](Socket* socket) {
    // Only the first tag of a socket counts; sockets without tags are passed over.
    if (!socket->tags.empty() && SocketTag::AreEqual(socket->tags.front(), tag)) found = socket;
    return found != nullptr;
  });
  return found;
}

bool FishingRodHandler::MayCast(const Draggable* rod) const {
  const Socket *hook = HookOf(rod), *bait = BaitPlaceOf(rod);
  // A hook that still holds something prevents the cast, and so does a missing bait.
  if (hook && !GuestsOf(*hook).empty()) return false;
  return bait && !GuestsOf(*bait).empty() && IsAtFishingPlace(rod);
}

// The fish has eaten it.
void FishingRodHandler::HasBitten(const Draggable* rod) {
  for (const SocketHandlerBase* bait : GuestsOf({BaitPlaceOf(rod)}))
    UseUp(bait->Get<Draggable>(), this, true);
}

bool FishingRodHandler::IsAtFishingPlace(const Draggable* rod) const {
  std::vector<DataHolderKeyTag*> around;
  rod->object->GetAllAbove(around);
  // The place may be any number of levels above the rod, for instance above the character who
  // holds it.
  return std::ranges::any_of(around,
                             [&](DataHolderKeyTag* one) { return one->ValueExists(fishingPlaceKeyTag); });
}

std::vector<Draggable*> FishingRodHandler::CarriersOf(const Draggable* rod) {
  std::vector<Draggable*> around, carriers = Angling::CarriersOf(rod);
  rod->object->GetAllAbove(around);
  FishingRods* known = RecordOf(rod);
  // Only a listed rod can remember a kayak; others have just the carriers of the base class.
  if (!known) return carriers;
  for (Draggable* one : around) {
    // If no kayak is above the rod now, the remembered one stays and still counts as a carrier.
    if (KeyTag::AreEqual(one->keyTag, kayakKeyTag)) known->_kayak = one;
  }
  if (known->_kayak) carriers.push_back(known->_kayak);
  return carriers;
}
