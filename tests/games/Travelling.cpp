/*
 * Builds the plays in which a thing or a person is taken from its place: into a bin, a hand, a
 * seat, the strip or through a door. TravellingMoments looks over the open scenes once, pairs
 * things with sockets that take them, and stores each pair as a call to be played later with a
 * Hands. The plays hold what they need by Ref and ask again after steps that may have destroyed
 * it. A play returns true only if its moves succeeded and neither the thing nor its start is of a
 * kind that ends up different; some return false whatever happens.
 */
#include <algorithm>
#include <set>

#include "tests/games/Moments.h"
#include "town/characters/CharacterController.h"
#include "town/contextmenus/ContextMenuClickable.h"
#include "town/light/FlatLightSource.h"
#include "town/places/SocketDestroyOnReceive.h"
#include "town/places/SocketQueueDisplay.h"
#include "town/things/DraggableStackable.h"

namespace {

using Item = Ref<Draggable>;
using Place = Ref<Socket>;

constexpr float kComingBack = 35, kWork = 2;  // seconds, from a bin, and of a machine

bool IsPerson(const Draggable* thing) { return thing && thing->Get<CharacterController>(); }
bool IsBin(const Socket* place) { return place->Get<SocketDestroyOnReceive>(); }
Draggable* BearerOf(const Component* place) { return place->object->GetAbove<Draggable>(); }

// Whoever holds it has an empty hand later.
bool IsHeld(const Draggable* thing) {
  // The search begins at the parent, so that the thing, a Draggable itself, cannot be taken for
  // its own bearer.
  const Transform* holder = thing ? thing->transform->Parent() : nullptr;
  return holder && BearerOf(holder);
}

// A person has other sockets too, so being below one is not enough: the socket must be the very
// one named as the right or left hand.
bool IsHand(const Socket* place) {
  const auto* person = place->object->GetAbove<CharacterController>();
  return person && (place == person->socketData.handRight || place == person->socketData.handLeft);
}

Socket* PlaceOf(const Draggable* thing) {
  const auto* handler = thing->Get<SocketHandlerBase>();
  return handler ? handler->CurrentSocket.Get() : nullptr;
}

template <class Condition>
Socket* FirstPlaceFor(Draggable* thing, Condition&& condition) {
  const std::vector<Socket*> places = Scenes::All<Socket>();
  // The condition is asked first and FitsInto only for sockets that meet it. The first match in
  // scene order wins, and null means there is none.
  const auto found =
      std::ranges::find_if(places, [&](Socket* place) { return condition(place) && FitsInto(place, thing); });
  return found == places.end() ? nullptr : *found;
}

bool DropIntoStrip(Hands& hands, const Item& person) {
  hands.PutIntoStrip(person);
  return false;
}

// To the next room.
bool CallAway(Hands& hands, const Item& person) {
  if (!person) return false;
  // Name and category are copied before leaving, because the person may be gone with the room when
  // the strip is asked for them.
  const std::string name = person->object->name;
  const int category = person->Get<CharacterController>()->GetShareableCategory();
  hands.LeaveByADoor();
  return hands.CallFromStrip(name, category);
}

bool SitAndBeCalledAway(Hands& hands, const Item& person, const Place& place) {
  // Asked before Put, which gives the person a new parent and so hides whether somebody held them
  // at the start.
  const bool wasHeld = IsHeld(person);
  if (!hands.Put(person, place)) return false;
  hands.Wait(kWork);
  return CallAway(hands, person) && !wasHeld;
}

bool TakeThroughADoor(Hands& hands, const Item& thing) {
  hands.CarryOut(thing);
  return false;  // a lantern lights up what is there, and a head is seen without its hat
}

bool GiveAway(Hands& hands, const Item& thing, const Place& hand) {
  const bool wasHeld = IsHeld(thing);
  const bool glows = thing && thing->object->GetBelow<FlatLightSource>();  // and lights up what is there
  // The order matters: the hand is looked at again after Put, and its bearer is looked up only if
  // it still exists. A thing that was held or glows is still played through, but the result is
  // false.
  return hands.Put(thing, hand) && hand && CallAway(hands, BearerOf(hand)) && !wasHeld && !glows;
}

// Rather than where it lay, some come back onto a pile of their kind, or to the end of a row.
bool ComesBackToItsPlace(Draggable* thing) {
  const Transform* holder = thing->transform->Parent();
  return thing->IsOriginallyFromThisRoom() && !thing->Get<DraggableStackableBase>() &&
         !(holder && holder->Get<SocketQueueDisplay>());
}

bool PutIntoBin(Hands& hands, const Item& thing, const Place& bin) {
  // What has no grip, such as something worn, has to be taken off before it can be carried to the
  // bin.
  if (thing && !GripOf(thing)) hands.TakeOff(thing);
  return hands.Put(thing, bin);
}

bool ThrowAway(Hands& hands, const Item& thing, const Place& bin) {
  // Both questions are about the place the thing has now, so they are answered before the bin
  // takes it.
  const bool leavesNoTrace = thing && ComesBackToItsPlace(thing);
  const bool isGone = PutIntoBin(hands, thing, bin);
  hands.Wait(kComingBack);
  return isGone && leavesNoTrace;
}

// Back from the bin, it leaves its place to what the child has put there meanwhile.
bool Replace(Hands& hands, const Item& thing, const Place& bin, const Item& next) {
  // Remembered before the bin empties it. TravellingMoments adds this play only for things that
  // have a place.
  const Place place = PlaceOf(thing);
  if (!PutIntoBin(hands, thing, bin) || !hands.Put(next, place)) return false;
  // Put may succeed without the newcomer ending up in this very socket. Only one that sat there
  // before the wait can be reported as pushed off after it.
  const bool isThere = next && PlaceOf(next) == place;
  hands.Wait(kComingBack);
  if (isThere && next && PlaceOf(next) != place) {
    hands.faults.push_back(PathOf(next->object) + " was pushed off");
  }
  return false;
}

// Somebody holds what a machine has brought, while that goes on. Then she is taken away.
bool TakeWhatComes(Hands& hands, const Ref<Clickable>& button) {
  const std::vector<Component*> all = Scenes::All<Component>();
  // What exists before the first tap. Whatever is not in this set afterwards counts as brought by
  // the machine.
  const std::set<const Component*> before(all.begin(), all.end());
  const auto useTwice = [&] {
    for (int taps = 0; taps < 2; ++taps) {
      hands.Tap(button);
      hands.Wait(kWork);
    }
  };
  const auto isNew = [&](const Component* one) { return !before.contains(one); };
  useTwice();
  // The newcomers are tapped first, since some may have to be opened or set going. Kept holds
  // Refs, so one that vanishes through an earlier tap turns null and is passed over.
  for (const Ref<Clickable>& newcomer : Kept(Scenes::All<Clickable>())) {
    if (newcomer && isNew(newcomer)) hands.Tap(newcomer);
  }
  for (const Item& toy : Kept(Scenes::All<Draggable>())) {
    // Only a toy that is new and can be gripped will do; the loop ends with the first one that
    // gets into a hand.
    if (!toy || !isNew(toy) || !GripOf(toy)) continue;
    const Place hand = FirstPlaceFor(toy, IsHand);
    if (!hand || !hands.Put(toy, hand) || !hand) continue;
    // The machine runs again while its toy is held, so it meets a toy that is no longer where it
    // was put out. The hand may be gone after that and is checked once more.
    useTwice();
    if (hand) TakeThroughADoor(hands, BearerOf(hand));
    break;
  }
  return false;
}

}  // namespace

std::vector<Moment> TravellingMoments() {
  std::vector<Moment> moments;
  // The play and its Refs are copied into the stored call, since it runs long after this function
  // and its raw pointers are gone.
  const auto add = [&](auto play, auto... refs) {
    moments.push_back([=](Hands& hands) { return play(hands, refs...); });
  };
  const std::vector<Draggable*> things = Scenes::All<Draggable>();
  for (Draggable* thing : things) {
    if (IsPerson(thing)) {
      if (GripOf(thing)) add(DropIntoStrip, Item(thing));
      continue;
    }
    if (Socket* bin = FirstPlaceFor(thing, IsBin)) {
      add(ThrowAway, Item(thing), Place(bin));
      const Socket* place = PlaceOf(thing);
      // Candidates to take the freed place: another thing, no person, that fits there and can be
      // gripped. It reads the place, so it is used only when there is one.
      const auto fits = [&](Draggable* one) {
        return one != thing && !IsPerson(one) && FitsInto(place, one) && GripOf(one);
      };
      // A thing that lies in no socket leaves nothing to fill, and the end of the list stands for
      // that as well as for no match.
      const auto next = place ? std::ranges::find_if(things, fits) : things.end();
      if (next != things.end()) add(Replace, Item(thing), Place(bin), Item(*next));
    }
    if (!GripOf(thing)) continue;
    add(TakeThroughADoor, Item(thing));
    if (Socket* hand = FirstPlaceFor(thing, IsHand)) add(GiveAway, Item(thing), Place(hand));
  }
  for (Socket* place : Scenes::All<Socket>()) {
    // Only empty seats are tried, each with the first person who fits, so one person may appear in
    // many moments.
    if (place->Count() > 0) continue;
    const auto sitsThere = [&](Draggable* one) {
      return IsPerson(one) && FitsInto(place, one) && GripOf(one);
    };
    const auto person = std::ranges::find_if(things, sitsThere);
    if (person != things.end()) add(SitAndBeCalledAway, Item(*person), Place(place));
  }
  for (Clickable* button : Scenes::All<Clickable>()) add(TakeWhatComes, Ref<Clickable>(button));
  return moments;
}
