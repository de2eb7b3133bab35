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
constexpr float kWay = 0.2f, kHover = 0.1f, kLanding = 0.5f, kUnfolding = 1.5f,
                kJourney = 4;       // seconds
constexpr int kMostWaits = 10;      // until somebody is seen in the strip
constexpr Vector2 kAside{2.5f, 1};  // from what is in the middle of the view, and above the floor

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

Vector2 PlaceOf(const Transform* control) {
  return TestGame::PointAt(TestGame::MiddleOf(static_cast<const RectTransform&>(*control)));
}

}  // namespace

std::optional<Vector2> GripOf(Draggable* thing) { return WhereAFingerMeets(thing, thing->draggableCollider); }

Vector2 MiddleOf(const Socket* place) {
  const Collider2D* collider = place->colliders.empty() ? nullptr : place->colliders.front().Get();
  if (!collider && place->zone) collider = place->zone->zoneCollider;
  return collider ? collider->WorldBounds().center.XY() : place->transform->Position().XY();
}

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
  const auto grip = thing ? GripOf(thing) : std::nullopt;
  if (grip) _child.Do({Act::Press, kHand, *grip});
  return grip.has_value();
}

void Hands::DropAt(Vector2 place) {
  Look(place);
  _child.Do({Act::Move, kHand, place, kWay});
  Wait(kHover);
  _child.Do({Act::Release, kHand});
}

void Hands::HoverOver(Vector2 place) {
  Look(place);
  _child.Do({Act::Move, kHand, place, kWay});
  Wait(1);
  DropAt({place.x + kAside.x, kAside.y});
}

bool Hands::Put(const Ref<Draggable>& thing, const Ref<Socket>& place) {
  if (!place || !Take(thing) || !place) return false;
  DropAt(MiddleOf(place));
  const bool isGone = !thing || !thing->object->IsActiveInHierarchy() || thing->isRespawning;
  return isGone || (place && place->IsHoldingMe(thing->object));
}

void Hands::PullOut(const Ref<Draggable>& thing) {
  if (!thing) return;
  const Vector2 place = thing->transform->Position().XY();
  Look(place);
  if (!thing) return;
  _child.Do({Act::Press, kHand, GripOf(thing).value_or(place)});
  DropAt({place.x + kAside.x, kAside.y});
}

// --- buttons ---

void Hands::Press(const Ref<Clickable>& button, int finger) {
  const auto place = button ? WhereAFingerMeets(button, button->clickableCollider) : std::nullopt;
  if (place) _child.Do({Act::Press, finger, *place});
}

void Hands::Tap(const Ref<Clickable>& button) { TapBoth(button, nullptr); }

void Hands::TapBoth(const Ref<Clickable>& button, const Ref<Clickable>& other) {
  if (button) Look(button->transform->Position().XY());
  Press(button, kOther);
  Press(other, kThird);
  _child.Do({Act::Release, kOther});
  _child.Do({Act::Release, kThird});
}

// --- people ---

void Hands::TakeOff(const Ref<Draggable>& garment) {
  auto* wearer =
      garment->transform->Parent() ? garment->transform->Parent()->object->GetAbove<Draggable>() : nullptr;
  if (!wearer || !Take(wearer)) return;
  _child.Do({Act::Release, kHand});
  Wait(kUnfolding);
  for (const Ref<ContextMenuClickable>& button : Kept(Scenes::All<ContextMenuClickable>())) {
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

void Hands::PutIntoStrip(const Ref<Draggable>& person) {
  OpenStrip(person->Get<CharacterController>()->GetShareableCategory());
  const Zone* strip = Find<MenuManager>()->menuCharacter->zone;
  if (Take(person)) DropAt(strip->zoneCollider->WorldBounds().center.XY());
}

bool Hands::CallFromStrip(const std::string& person, int category) {
  OpenStrip(category);
  const auto isHer = [&](const CharacterController* one) { return one && one->object->name == person; };
  for (int waits = 0; waits < kMostWaits; ++waits) {  // they come one by one
    Wait(kLanding);
    for (const Ref<MenuCharacterElement>& one : Kept(Scenes::All<MenuCharacterElement>())) {
      if (!one || !isHer(one->character)) continue;
      _child.Do({Act::Press, kHand, PlaceOf(one->transform)});
      DropAt({Camera::Main()->transform->Position().x + kAside.x, kAside.y});  // on the floor
      return std::ranges::any_of(CurrentRoom()->SaveScene()->All<CharacterController>(), isHer);
    }
  }
  return false;
}

bool Hands::LeaveByADoor() {
  for (const Ref<RoomNavigator>& door : Kept(Scenes::All<RoomNavigator>())) {
    if (!door || !door->Get<Clickable>()) continue;
    const std::string room = _child.Room();
    Tap(door->Get<Clickable>());
    Wait(kJourney);
    if (_child.Room() != room) return true;
  }
  return false;
}

void Hands::Quit() { _child.Do({Act::Quit}); }
