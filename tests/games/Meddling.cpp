#include <algorithm>

#include "framework/interaction/SocketGuests.h"
#include "framework/navigation/RoomNavigator.h"
#include "tests/games/Moments.h"
#include "town/characters/CharacterController.h"

namespace {

constexpr std::size_t kMostTries = 2, kMostButtons = 4;
constexpr float kSoon = 0.3f, kLater = 1.5f;  // seconds, in which a machine begins, and works

// Of a machine, and what the child has for it.
struct Setting {
  Ref<Transform> machine;
  Ref<Socket> place;
  Ref<Draggable> thing, next;
  Ref<Clickable> button, other;  // none where it works by itself
};

// --- what is there ---

// Neither doors, which end the game with the machine, nor what can be carried.
bool IsButton(const Clickable* one) {
  return !one->Get<RoomNavigator>() && !one->object->GetAbove<Draggable>();
}

bool IsOnAThing(const Socket* place) { return place->object->GetAbove<Draggable>(); }

// What stands around a place and has a button, but nothing larger than that button needs to have a place.
Transform* MachineAround(const Socket* place) {
  for (const Clickable* button : Scenes::All<Clickable>()) {
    Transform* part = IsButton(button) ? button->transform : nullptr;
    while (part && !part->object->GetBelow<Socket>()) part = part->Parent();
    if (part && place->transform->IsBelow(part)) return part;
  }
  return place->transform;
}

std::vector<Clickable*> ButtonsOf(const Transform* machine) {
  std::vector<Clickable*> buttons = machine->object->AllBelow<Clickable>();
  std::erase_if(buttons, [](const Clickable* one) { return !IsButton(one); });
  if (buttons.size() > 1) std::erase(buttons, machine->Get<Clickable>());  // its body
  if (buttons.size() > kMostButtons) buttons.resize(kMostButtons);
  if (buttons.empty()) buttons.push_back(nullptr);
  return buttons;
}

// --- how to get in the way ---

// Of a pile it is a copy that has come into the machine.
Draggable* Guest(const Setting& at) {
  const std::vector<SocketHandlerBase*> guests = GuestsOf({at.place});
  return guests.empty() ? at.thing.Get() : guests.front()->Get<Draggable>();
}

void PullAtOnce(Hands& hands, const Setting& at) {
  const Ref<Draggable> guest = Guest(at);
  hands.Tap(at.button);
  hands.PullOut(guest);
}

void PullLater(Hands& hands, const Setting& at) {
  hands.Wait(kSoon);
  const Ref<Draggable> guest = Guest(at);
  hands.Tap(at.button);
  hands.Wait(kLater);
  hands.PullOut(guest);
}

void TakeAlong(Hands& hands, const Setting& at) {
  hands.Take(Guest(at));
  hands.Tap(at.button);
  hands.LeaveByADoor();
}

void EndTheGame(Hands& hands, const Setting& at) {
  hands.Tap(at.button);
  hands.Wait(kSoon);
  hands.Quit();
}

void PushOut(Hands& hands, const Setting& at) {
  hands.Tap(at.button);
  hands.Wait(kSoon);
  hands.Put(at.next, at.place);
}

void PressTwo(Hands& hands, const Setting& at) {
  hands.Wait(kLater);
  hands.TapBoth(at.button, at.other);
}

void HoldOver(Hands& hands, const Setting& at) {
  hands.Tap(at.button);
  if (hands.Take(at.next) && at.place) hands.HoverOver(MiddleOf(at.place));
}

void Leave(Hands& hands, const Setting& at) {
  hands.Tap(at.button);
  hands.Wait(kSoon);
  hands.LeaveByADoor();
}

constexpr void (*kTricks[])(Hands&, const Setting&) = {PullAtOnce, PullLater, TakeAlong, EndTheGame,
                                                       PushOut,    PressTwo,  HoldOver,  Leave};

// What a place refuses makes room for the next thing.
void Fill(Hands& hands, const Setting& at, const std::vector<Socket*>& places) {
  for (const Ref<Socket>& place : Kept(places)) {
    std::size_t tries = 0;
    for (const Ref<Draggable>& thing : Kept(Scenes::All<Draggable>())) {
      if (!place || place == at.place || place->Count() > 0 || tries == kMostTries) break;
      const bool isWanted = thing && thing != at.thing && thing != at.next;
      if (!isWanted || !FitsInto(place, thing) || !GripOf(thing)) continue;
      if (!hands.Put(thing, place)) hands.PullOut(thing);
      hands.Wait(kSoon);
      ++tries;
    }
  }
}

// With all that belongs into the machine, and into the thing.
void SetUp(Hands& hands, const Setting& at) {
  std::vector<Socket*> places = at.machine->object->AllBelow<Socket>();
  std::erase_if(places, IsOnAThing);
  Fill(hands, at, places);
  hands.Put(at.thing, at.place);
  if (at.thing && !at.thing->Get<CharacterController>())
    Fill(hands, at, at.thing->object->AllBelow<Socket>());
}

void AddMoments(Socket* place, std::vector<Moment>& moments) {
  std::vector<Draggable*> things = Scenes::All<Draggable>();
  std::erase_if(things, [&](Draggable* thing) { return !FitsInto(place, thing) || !GripOf(thing); });
  if (things.empty()) return;
  Transform* machine = MachineAround(place);
  const std::vector<Clickable*> buttons = ButtonsOf(machine);
  Draggable *first = things.front(), *last = things.back();
  for (const auto& [thing, next] : {std::pair(first, last), std::pair(last, first)}) {
    for (std::size_t i = 0; i < buttons.size(); ++i) {
      const Setting setting{machine, place, thing, next, buttons[i], buttons[(i + 1) % buttons.size()]};
      for (const auto trick : kTricks) {
        if (trick == PressTwo && buttons.size() == 1) continue;
        moments.push_back([setting, trick](Hands& hands) {
          SetUp(hands, setting);
          trick(hands, setting);
          return false;
        });
      }
    }
    if (first == last) break;
  }
}

}  // namespace

std::vector<Moment> MeddlingMoments() {
  std::vector<Moment> moments;
  for (Socket* place : Scenes::All<Socket>()) {
    if (!IsOnAThing(place)) AddMoments(place, moments);
  }
  return moments;
}
