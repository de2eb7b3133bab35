/*
 * Runs fishing from the search for rods to the catch. Begin has to come first: it subscribes to
 * room loads and removed menu characters, and each of these starts a search that puts new rods
 * into _rods and hooks up their events. From then on events drive everything: a rod or bait put in
 * place tries a cast, a lowered line starts the wait for a bite, and whatever the hook receives
 * pulls the line up. Every way up goes through the line's revert, where EndCast stops the wait and
 * lets go of the carriers.
 */
#include "sights/water/Angling.h"

#include "engine/time/Random.h"
#include "engine/time/Time.h"
#include "framework/actions/DataHolders.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/rooms/RoomManager.h"
#include "framework/utility/ListExtensions.h"
#include "sights/water/Nimbra15FishMovement.h"
#include "town/menus/MenuCharacter.h"
#include "town/menus/MenuManager.h"

namespace {

constexpr float kBetweenBites = 1;           // seconds
constexpr double kLongestWait = 10;          // seconds; then the next bite is certain
constexpr int kBites = 10, kOfSo = 100;      // bites in so many tries
constexpr const char* kAny = "specialbait";  // calls every kind of fish

// The first that likes it and is not on its way to another hook.
Transform* FishFor(Nimbra15FishMovement& pond, Socket& hook) {
  // A hook without this holder calls no fish at all.
  auto* wanted = hook.Get<DataHolderString>();
  if (!wanted) return nullptr;
  const std::string bait = wanted->GetValue();
  for (const auto& fish : pond.individualFishes) {
    auto* kind = fish.transform ? fish.transform->Get<DataHolderString>() : nullptr;
    // A fish that is already called is passed over, so two hooks never draw the same one.
    if (!kind || fish.isCalled) continue;
    if (bait == kAny || kind->GetValue() == bait) return fish.transform;
  }
  return nullptr;
}

}  // namespace

// --- the rods ---

void Angling::Begin(KeyTag* rodTag, Nimbra15FishMovement* pond) {
  _rodTag = rodTag;
  _pond = pond;
  // The global Find has to be named with its colons, because the class has a Find of its own that
  // hides it.
  if (auto* rooms = ::Find<RoomManager>()) rooms->OnRoomLoaded += {this, &Angling::WatchAllRods};
  auto* menus = ::Find<MenuManager>();
  if (menus && menus->menuCharacter) {
    menus->menuCharacter->OnCharacterRemoved += {this, &Angling::WatchNewRods};
  }
}

Routine Angling::GetFishingRods(bool roomLoad) {
  // Only a room load drops records. When a character leaves the menu, the known rods stay and new
  // ones are added.
  if (roomLoad) _rods.clear();
  co_await EndOfFrame();
  for (Draggable* thing : Scenes::All<Draggable>()) {
    auto* kinds = thing->Get<DataHolderKeyTag>();
    // A rod that is known already must not be watched twice, or each of its events would be
    // handled twice.
    if (kinds && kinds->ValueExists(_rodTag) && !Find(thing)) Watch(thing);
  }
  std::vector<Ref<Draggable>> rods;
  for (const Rod& rod : _rods) rods.push_back(rod.draggable);
  ListRods(rods);
}

void Angling::Watch(Draggable* rod) {
  // The record comes first, because AwaitFish, at the end of this method, looks it up and gives up
  // without it.
  _rods.push_back({rod, {}, {}});
  if (auto* handler = rod->Get<DraggableSocketHandler>()) {
    // Rod and bait may come in either order, so both events try a cast, and TryToCast checks
    // whether everything is there.
    handler->onReceivedBySocket += {this, [this, rod] { TryToCast(rod); }};
    handler->onRemovedFromSocket += {this, [rod] { PullUp(rod); }};
  }
  if (Socket* place = BaitPlaceOf(rod)) {
    place->onReceivedHandlerBase += {this, [this, rod] { TryToCast(rod); }};
  }
  if (Socket* hook = HookOf(rod)) {
    hook->onReceivedHandlerBase += {this, [this, rod] {
                                      HasBitten(rod);
                                      PullUp(rod);
                                    }};
  }
  auto* line = rod->Get<ActionTransform>();
  if (!line) return;
  // The wait begins when the line is fully down, but ends as soon as it starts to come up, so that
  // no fish is called to a rising hook.
  line->m_transform.OnExecuteStart += {this, [this, rod] { LineMoves(rod, true); }};
  line->m_transform.OnExecuteEnd += {this, [this, rod] { AwaitFish(rod); }};
  line->m_transform.OnRevertStart += {this, [this, rod] { EndCast(rod); }};
  if (line->IsOn()) AwaitFish(rod);  // its line was out when the room was saved
}

Angling::Rod* Angling::Find(const Draggable* rod) { return First(_rods, &Rod::draggable, rod); }

// --- the line ---

void Angling::TryToCast(const Draggable* rod) {
  auto* line = rod->Get<ActionTransform>();
  const auto* handler = rod->Get<DraggableSocketHandler>();
  Rod* known = Find(rod);
  // MayCast is asked last, since it may count on a rod that is in a socket with its line up.
  if (!known || !line || line->IsOn() || !handler || !handler->InSocket() || !MayCast(rod)) return;
  line->Execute();
  for (Draggable* carrier : CarriersOf(rod)) {
    // EndCast takes these subscriptions back, and it finds them only through the carriers noted
    // here.
    carrier->onPointerMoved += {this, &Angling::PullUpWhatIsCarried};
    known->carriers.emplace_back(carrier);
  }
}

std::vector<Draggable*> Angling::CarriersOf(const Draggable* rod) {
  // The carrier is a character above the rod in the hierarchy, if she can be dragged. Without one
  // the list is empty.
  const auto* character = rod->object->GetAbove<CharacterController>();
  auto* draggable = character ? character->Get<Draggable>() : nullptr;
  return draggable ? std::vector{draggable} : std::vector<Draggable*>();
}

void Angling::PullUpWhatIsCarried(DragInputData inputData) {
  const auto* moved = dynamic_cast<Draggable*>(inputData.target.Get());
  // The rods are gathered first and pulled up afterwards, because pulling up runs EndCast, which
  // empties the very carrier lists that are searched here.
  std::vector<Ref<Draggable>> carried;
  for (const Rod& rod : _rods) {
    const auto isMoved = [&](const Ref<Draggable>& carrier) { return carrier.Get() == moved; };
    if (std::ranges::any_of(rod.carriers, isMoved)) carried.push_back(rod.draggable);
  }
  for (const Draggable* rod : Existing(carried)) PullUp(rod);
}

void Angling::PullUp(const Draggable* rod) {
  auto* line = rod->Get<ActionTransform>();
  // A line that is up is left alone, so several events may ask for the same rod. The revert itself
  // leads to EndCast.
  if (line && line->IsOn()) line->Revert();
}

void Angling::PullAllUp() {
  for (const Rod& rod : _rods) {
    // A record can outlive its rod until the next room load, so the reference is checked first.
    if (rod.draggable) PullUp(rod.draggable);
  }
}

void Angling::EndCast(const Draggable* rod) {
  LineMoves(rod, false);
  Rod* known = Find(rod);
  if (!known) return;
  // Without this the wait would go on and could still call a fish.
  known->bite.Stop();
  // The list is emptied as the subscriptions go, so the next cast starts with no carriers.
  for (Draggable* carrier : Existing(std::exchange(known->carriers, {}))) {
    carrier->onPointerMoved -= {this, &Angling::PullUpWhatIsCarried};
  }
}

// --- the fish ---

void Angling::AwaitFish(const Draggable* rod) {
  Rod* known = Find(rod);
  Socket* hook = HookOf(rod);
  if (!known || !hook || !_pond) return;
  // One rod has one wait at most: an earlier one ends before the next begins.
  known->bite.Stop();
  known->bite = Start(AwaitBite(this, _pond, hook));
}

// A fish may be caught by somebody else, or frightened away: then another one comes.
Routine Angling::AwaitBite(Component*, Ref<Nimbra15FishMovement> pond, Ref<Socket> hook) {
  // The start is never set anew. If a called fish is lost after the longest wait, the next try
  // calls another one without leaving it to chance.
  const double start = Time::Now();
  Ref<Transform> called;
  while (true) {
    co_await Seconds(kBetweenBites);
    // Pond and hook may have gone during the pause, so both are checked after each one. A hook
    // that holds something needs no more fish.
    if (!pond || !hook || hook->Count() > 0) co_return;
    // While the called fish is on its way, no second one is sent.
    if (called && pond->IsCalled(called)) continue;
    // Four seconds after the start a try succeeds about one time in ten; twelve seconds after it,
    // every try calls a fish, provided that a fitting one is free.
    const bool isCertain = Time::Now() - start > kLongestWait;
    if (!isCertain && Random::Range(0, kOfSo) >= kBites) continue;
    called = FishFor(*pond, *hook);
    // The fish gets the place where the hook is at this moment.
    if (called) pond->FishGoTo(called, hook->transform->Position().XY());
  }
}
