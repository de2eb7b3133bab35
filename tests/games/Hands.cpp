/*
 * Turns intentions such as putting a thing into a socket or leaving a room into single gestures,
 * which the RandomGame carries out. Most actions first look at the place, then search for a point
 * where a finger would really meet the target, and press there. The game goes on during gestures,
 * so references are tested again after them. The finger kHand holds things while kOther and kThird
 * press buttons, which is how something can be carried through a door. What goes wrong on the way
 * is collected in faults.
 */
#include "tests/games/Hands.h"

#include <algorithm>

#include "engine/controls/RectTransform.h"
#include "engine/drawing/Camera.h"
#include "engine/maths/Maths.h"
#include "engine/physics/Collider2D.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/interaction/Zone.h"
#include "framework/navigation/RoomNavigator.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/InputManager.h"
#include "framework/utility/space/BoundsExtensions.h"
#include "tests/games/TownState.h"
#include "town/characters/CharacterController.h"
#include "town/contextmenus/ContextMenuClickable.h"
#include "town/menus/MenuCharacter.h"
#include "town/menus/MenuCharacterElement.h"
#include "town/menus/MenuMain.h"
#include "town/menus/MenuManager.h"

namespace {

using Act = Gesture::Kind;

constexpr int kHand = 0, kOther = 1, kThird = 2;  // fingers
constexpr float kWay = 0.2f, kHover = 0.1f, kLanding = 0.5f, kUnfolding = 1.5f, kJourney = 4,
                kGathering = 5;     // seconds, the last for people, who come into the strip one by one
constexpr float kLift = 0.5f;       // units, by which a thing may be beside the finger
constexpr float kStanding = 2;      // high enough for feet to leave the strip
constexpr Vector2 kAside{2.5f, 1};  // from what the child looks at, and above the floor

// Tries the points on the collider and keeps the one nearest to its middle at which InputManager
// finds this very input. Empty without a collider, or when something else is met at all of these
// points.
std::optional<Vector2> WhereAFingerMeets(IInput* one, const Collider2D* collider) {
  if (!collider) return {};
  const Vector2 middle = collider->WorldBounds().center.XY();
  std::optional<Vector2> nearest;
  for (const Vector2 point : PointsOn(*collider)) {
    if (nearest && Distance(*nearest, middle) <= Distance(point, middle)) continue;
    if (Find<InputManager>()->FindInput(point) == one) nearest = point;
  }
  return nearest;
}

// On the side on which more of the room is seen.
Vector2 Beside(Vector2 place) {
  // A place more than 2.5 units right of the camera gets its neighbour on the left. With the place
  // at 10, a camera at 7 gives 7.5, and one at 8 gives 12.5.
  const bool isAtRightEnd = Camera::Main()->transform->Position().x < place.x - kAside.x;
  return {place.x + (isAtRightEnd ? -kAside.x : kAside.x), kAside.y};
}

std::vector<Ref<Clickable>> Doors() {
  std::vector<Ref<Clickable>> doors;
  for (const RoomNavigator* door : Scenes::All<RoomNavigator>()) {
    if (auto* button = door->Get<Clickable>()) doors.emplace_back(button);
  }
  return doors;
}

Vector2 PlaceOf(const Transform* control) {
  return TestGame::PointAt(TestGame::MiddleOf(static_cast<const RectTransform&>(*control)));
}

}  // namespace

std::optional<Vector2> GripOf(Draggable* thing) { return WhereAFingerMeets(thing, thing->draggableCollider); }

// Falls back from the first collider to that of the zone, and then to the bare position.
Vector2 MiddleOf(const Socket* place) {
  const Collider2D* collider = place->colliders.empty() ? nullptr : place->colliders.front().Get();
  if (!collider && place->zone) collider = place->zone->zoneCollider;
  return collider ? collider->WorldBounds().center.XY() : place->transform->Position().XY();
}

// The socket it is in already does not count, nor does one that hangs below the thing itself,
// which would put it into itself.
bool FitsInto(const Socket* place, Draggable* thing) {
  auto* handler = thing->Get<SocketHandlerBase>();
  return handler && handler->Fits(place) && handler->CurrentSocket != place &&
         !place->transform->IsBelow(thing->transform);
}

void Hands::Wait(float seconds) { _child.Do({Act::Wait, 0, {}, seconds}); }
void Hands::Look(Vector2 place) { _child.Do({Act::Look, 0, place}); }

// --- things ---

bool Hands::Take(const Ref<Draggable>& thing) {
  if (!thing) return false;
  Look(thing->transform->Position().XY());
  // Looking lets the game go on and moves the view, so the thing is tested again and the grip is
  // sought only now.
  const auto grip = thing ? GripOf(thing) : std::nullopt;
  if (grip) _child.Do({Act::Press, kHand, *grip});
  return grip.has_value();
}

void Hands::DropAt(Vector2 place) {
  Look(place);
  _child.Do({Act::Move, kHand, place, kWay});
  Wait(kHover);  // where the view has leapt, the thing needs a moment to come along
  // Must come before the release, as it examines only things that are still in hand.
  FeelHeld(place);
  _child.Do({Act::Release, kHand});
}

// Nothing else may pull at what a finger has.
void Hands::FeelHeld(Vector2 place) {
  if (!CalculateMainCameraBounds().Contains(place)) return;  // there it has not come
  const Bounds finger{Vector3(place), {kLift, kLift, 1}};
  for (const Draggable* thing : Scenes::All<Draggable>()) {
    // Things pressed but not yet dragged are passed over, as they have had no reason to move.
    const bool isLed = thing->IsInHand() && thing->WasDragged() && thing->draggableCollider;
    if (!isLed || thing->draggableCollider->WorldBounds().Intersects(finger)) continue;
    faults.push_back(PathOf(thing->object) + " does not follow the finger");
  }
}

void Hands::HoverOver(Vector2 place) {
  Look(place);
  _child.Do({Act::Move, kHand, place, kWay});
  Wait(1);
  DropAt(Beside(place));
}

bool Hands::Put(const Ref<Draggable>& thing, const Ref<Socket>& place) {
  // The place is tested on both sides of Take, during which it may vanish.
  if (!place || !Take(thing) || !place) return false;
  DropAt(MiddleOf(place));
  // Being used up counts as success: the thing is destroyed, inactive or on its way to respawn.
  const bool isGone = !thing || !thing->object->IsActiveInHierarchy() || thing->isRespawning;
  return isGone || (place && place->IsHoldingMe(thing->object));
}

void Hands::PullOut(const Ref<Draggable>& thing) {
  if (!thing) return;
  const Vector2 place = thing->transform->Position().XY();
  Look(place);
  if (!thing) return;
  // Unlike Take, presses even if no finger would meet the thing, and then at its own position.
  _child.Do({Act::Press, kHand, GripOf(thing).value_or(place)});
  DropAt(Beside(place));
}

// --- buttons ---

void Hands::Press(const Ref<Clickable>& button, int finger) {
  // A button that is gone or covered is not pressed, and nobody is told; callers send their
  // release all the same.
  const auto place = button ? WhereAFingerMeets(button, button->clickableCollider) : std::nullopt;
  if (place) _child.Do({Act::Press, finger, *place});
}

void Hands::Tap(const Ref<Clickable>& button) { TapBoth(button, nullptr); }

// Both fingers are down before either lifts. The view goes to the first button only, so the other
// has to be visible from there.
void Hands::TapBoth(const Ref<Clickable>& button, const Ref<Clickable>& other) {
  if (button) Look(button->transform->Position().XY());
  Press(button, kOther);
  Press(other, kThird);
  _child.Do({Act::Release, kOther});
  _child.Do({Act::Release, kThird});
}

// --- people ---

void Hands::TakeOff(const Ref<Draggable>& garment) {
  // The search starts at the parent, so that it finds the wearer and not the garment.
  auto* wearer =
      garment->transform->Parent() ? garment->transform->Parent()->object->GetAbove<Draggable>() : nullptr;
  if (!wearer || !Take(wearer)) return;
  // Pressing and letting go at once is a tap, which is to unfold the menu of the wearer.
  _child.Do({Act::Release, kHand});
  Wait(kUnfolding);
  for (const Ref<ContextMenuClickable>& button : Kept(Scenes::All<ContextMenuClickable>())) {
    // Which button belongs to the garment is not known, so they are tapped in turn until a finger
    // can grip it.
    if (button && garment && !GripOf(garment) && button->object->name.starts_with("takeOff")) {
      Tap(button->Get<Clickable>());
      Wait(kLanding);
    }
  }
}

void Hands::TapControl(const SceneObject* control) {
  _child.Do({Act::Press, kOther, PlaceOf(control->transform)});
  _child.Do({Act::Release, kOther});
  Wait(kUnfolding);
}

void Hands::OpenStrip(int category) {
  MenuMain& menu = *Find<MenuManager>()->menuMain;
  if (!menu.IsOpen()) TapControl(_child.game.Find("menuButton"));
  if (const ContextMenuBase* button = menu.GetModuleAt(category).interactionBase) TapControl(button->object);
}

// The strip is opened before the person is taken, and its middle is measured after that, when the
// view has come to rest on her.
void Hands::PutIntoStrip(const Ref<Draggable>& person) {
  OpenStrip(person->Get<CharacterController>()->GetShareableCategory());
  const Zone* strip = Find<MenuManager>()->menuCharacter->zone;
  if (Take(person)) DropAt(strip->zoneCollider->WorldBounds().center.XY());
}

bool Hands::CallFromStrip(const std::string& person, int category) {
  OpenStrip(category);
  Wait(kGathering);
  const auto isHer = [&](const CharacterController* one) { return one && one->object->name == person; };
  for (const MenuCharacterElement* one : Scenes::All<MenuCharacterElement>()) {
    if (!isHer(one->character)) continue;
    _child.Do({Act::Press, kHand, PlaceOf(one->transform)});
    DropAt({Camera::Main()->transform->Position().x, kStanding});
    // One is enough, and after these gestures the rest of the list may be stale.
    break;
  }
  // The room decides, not the drag: whoever is in it already counts as called, even if the strip
  // did not show her.
  if (std::ranges::any_of(CurrentRoom()->SaveScene()->All<CharacterController>(), isHer)) return true;
  faults.push_back(person + " does not come out of the strip of people");
  return false;
}

bool Hands::GoThrough(const Ref<Clickable>& door) {
  const std::string room = _child.Room();
  // Uses another finger than kHand, which may be holding something meanwhile.
  Press(door, kOther);
  _child.Do({Act::Release, kOther});
  Wait(kJourney);
  return _child.Room() != room;
}

bool Hands::LeaveByADoor() {
  for (const Ref<Clickable>& door : Doors()) {
    if (door) Look(door->transform->Position().XY());
    if (GoThrough(door)) return true;
  }
  return false;
}

// When the view slides, the finger pulls too far at what is tied, and loses it.
bool Hands::CarryOut(const Ref<Draggable>& thing) {
  for (const Ref<Clickable>& door : Doors()) {
    if (!thing || !door) continue;
    // Looks halfway between both, so that neither needs the view to slide: a thing at 2 and a door
    // at 10 give 6.
    Look((thing->transform->Position() + door->transform->Position()).XY() / 2);
    if (const auto grip = thing ? GripOf(thing) : std::nullopt) _child.Do({Act::Press, kHand, *grip});
    // Here the finger stays down, so that the thing comes along. Only a failed try lets go before
    // the next door.
    if (GoThrough(door)) return true;
    _child.Do({Act::Release, kHand});
  }
  // The last resort is to take it first and then look for a door, though the view slides.
  return Take(thing) && LeaveByADoor();
}

void Hands::Quit() { _child.Do({Act::Quit}); }
