/*
 * Invents gestures for a random player, one for each call of Next. Ideas fidgets: each gesture is
 * drawn by itself, aimed mostly at things in view. Plans draws a short sequence with a purpose,
 * queues it in _plan and hands it out step by step, falling back on fidgeting or on interruptions
 * such as quitting when the queue is empty. Places are fixed when a plan is made, so later steps
 * may meet something that has moved.
 */
#include "tests/games/Ideas.h"

#include <algorithm>

#include "engine/controls/Pointer.h"
#include "engine/controls/RectTransform.h"
#include "engine/drawing/Screen.h"
#include "engine/objects/Scene.h"
#include "engine/physics/Collider2D.h"
#include "framework/interaction/Clickable.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/navigation/RoomNavigator.h"
#include "tests/TestGame.h"

namespace {

using Act = Gesture::Kind;

constexpr int kMostFingers = 5;
constexpr int kPlanningFinger = 0, kOtherFinger = 1, kThirdFinger = 2;
constexpr float kHold = 0.3f;               // seconds, in which a place shows that it takes a thing
constexpr float kTenYears = 10 * 365 * 24;  // hours
constexpr Vector2 kScreens[] = {{1920, 1080}, {2340, 1080}, {1024, 768}, {2560, 1600}, {1136, 640}};

// What is seen of the world now, a little inside the edges.
Rect View() {
  // PointAt turns pixels into places in the world, so the view follows the camera and the present
  // screen size.
  const Vector2 low = TestGame::PointAt({2, 2});
  const Vector2 high = TestGame::PointAt({float(Screen::Width()) - 2, float(Screen::Height()) - 2});
  return {low.x, low.y, high.x - low.x, high.y - low.y};
}

struct Found {
  Component* what;
  Vector2 place;  // where a finger meets it
};

// All in view that has one of these.
template <class... T>
std::vector<Found> FindAll() {
  std::vector<Found> found;
  const std::vector<Component*> all = Scenes::All<Component>();
  const Rect view = View();
  for (Component* one : all) {
    // One matching type is enough. Whether something covers the component is not asked, so a
    // finger at its place may meet another.
    if (!(dynamic_cast<const T*>(one) || ...)) continue;
    std::optional<Vector2> place;
    // Controls are measured on the screen and other things by their collider; what has neither is
    // left out.
    if (const auto* control = As<RectTransform>(one->transform)) {
      place = TestGame::PointAt(TestGame::MiddleOf(*control));
    } else if (const auto* collider = one->Get<Collider2D>()) {
      place = collider->WorldBounds().center.XY();
    }
    if (place && view.Contains(*place)) found.push_back({one, *place});
  }
  return found;
}

}  // namespace

// --- fidgeting ---

Vector2 Ideas::Anywhere() {
  const Rect view = View();
  return {Between(view.x, view.x + view.width), Between(view.y, view.y + view.height)};
}

Gesture Ideas::Next(const std::vector<int>& fingersDown) {
  const int finger = int(_random() % kMostFingers);
  const bool isDown = std::ranges::count(fingersDown, finger) > 0;
  // The chances apply in turn, each to what the earlier ones leave. About 77 of 100 calls get as
  // far as the finger.
  if (Chance(0.03f)) return {Act::Pause};
  if (Chance(0.01f)) return {Chance(0.5f) ? Act::Quit : Act::Kill};
  if (Chance(0.2f)) return {Act::Wait, 0, {}, Between(0.05f, 0.7f)};
  if (!isDown) return Press(finger);
  if (Chance(0.4f)) return {Act::Release, finger};
  return {Act::Move, finger, Anywhere(), Between(0.03f, 0.5f)};
}

Gesture Ideas::Press(int finger) {
  const float fancy = Between(0, 1);
  // Aims at doors in 15 of 100 cases, at things to press or click in 10, and otherwise at any
  // input.
  const std::vector<Found> places = fancy < 0.15f   ? FindAll<RoomNavigator>()
                                    : fancy < 0.25f ? FindAll<IPointerPress, IPointerClick>()
                                                    : FindAll<IInput>();
  return {Act::Press, finger, places.empty() || Chance(0.1f) ? Anywhere() : Pick(places).place};
}

// --- plans ---

Gesture Plans::Next(const std::vector<int>& fingersDown) {
  if (_plan.empty()) {
    if (Chance(0.08f)) return BeCalledAway();
    if (Chance(0.3f)) return Ideas::Next(fingersDown);
    // Plans press with fixed fingers, so whatever is still down is lifted first.
    for (const int finger : fingersDown) _plan.push_back({Act::Release, finger});
    MakePlan();
  }
  // Never empty here, because MakePlan ends by queuing a wait, even when it has found nothing to
  // do.
  const Gesture next = _plan.front();
  _plan.pop_front();
  return next;
}

Gesture Plans::BeCalledAway() {
  const int game = Chance(0.2f) ? 1 : 0;
  const float what = Between(0, 1);
  if (what < 0.25f) return {Act::Wait, 0, {}, Between(10, 40)};
  if (what < 0.4f) return {Act::Pause};
  if (what < 0.6f) return {Act::Quit, game};
  if (what < 0.7f) return {Act::Kill, game};
  if (what < 0.72f) return GoThroughADoorAtAWrongDate(what < 0.71f ? -kTenYears : kTenYears);
  // Whoever plays on after a day has the right date, as the game sees it.
  if (what < 0.78f) return {Act::Clock, 0, {}, float(int(Between(-23, 23)))};
  // Taking off 0.01 keeps the index in range: with five screens the draw ends at 4.99, which
  // becomes 4.
  if (what < 0.85f) return {Act::Screen, 0, kScreens[std::size_t(Between(0, std::size(kScreens) - 0.01f))]};
  return {what < 0.95f ? Act::Back : Act::Reload};
}

// The battery was flat, and later the date is right again.
Gesture Plans::GoThroughADoorAtAWrongDate(float hours) {
  // This fills the queue, but the change of clock returned below is carried out before it. So the
  // order is wrong date, door, four seconds, right date.
  TakeAlong();
  _plan.push_back({Act::Wait, 0, {}, 4});
  _plan.push_back({Act::Clock, 0, {}, -hours});
  return {Act::Clock, 0, {}, hours};
}

void Plans::MakePlan() {
  const float what = Between(0, 1);
  // Curiosity overrides the draw, so that a menu just opened is explored further.
  if (_isCurious || what < 0.35f) {
    TrySomethingNew();
  } else if (what < 0.65f) {
    PutWhereItFits();
  } else if (what < 0.75f) {
    GetInTheWay();
  } else if (what < 0.85f) {
    TakeAlong();
  } else {
    SlideView();
  }
  _plan.push_back({Act::Wait, 0, {}, Between(0.05f, 1.5f)});
}

// A button that opens a menu, then one of that menu, then somebody's picture that it shows.
void Plans::TrySomethingNew() {
  std::vector<Found> places = FindAll<IPointerPress, IPointerClick, IPointerDrag>();
  // Keeps what was in view last time and starts afresh with what is there now.
  const std::set<int> before = std::exchange(_known, {});
  for (const Found& one : places) _known.insert(one.what->InstanceId());
  if (_isCurious)
    std::erase_if(places, [&](const Found& one) { return before.contains(one.what->InstanceId()); });
  // Lasts only while there is something to try. If a tap adds 3 buttons to 10 known ones, the next
  // plan picks among those 3; if it adds none, curiosity ends.
  _isCurious = !places.empty() && Chance(0.85f);
  if (places.empty()) return;
  const Found& found = Pick(places);
  if (dynamic_cast<const IPointerDrag*>(found.what) && Chance(0.7f)) {
    Carry(found.place, Anywhere());
  } else {
    Tap(found.place);
  }
  _plan.push_back({Act::Wait, 0, {}, Between(0.3f, 2)});
}

void Plans::PutWhereItFits() {
  const std::vector<Found> things = FindAll<Draggable>();
  if (things.empty()) return;
  const Found& thing = Pick(things);
  auto* handler = thing.what->Get<SocketHandlerBase>();
  std::vector<Found> places;
  for (const Found& one : FindAll<Socket>()) {
    // The cast holds because FindAll was asked for sockets alone.
    auto* socket = static_cast<Socket*>(one.what);
    // Takes sockets for which the handler has tag data, except those hanging below the thing
    // itself.
    if (handler && handler->GetTagData(socket) && !one.what->transform->IsBelow(thing.what->transform)) {
      places.push_back(one);
    }
  }
  // One time in ten it goes astray even though a fitting place is known.
  Carry(thing.place, places.empty() || Chance(0.1f) ? Anywhere() : Pick(places).place);
}

// One finger keeps hold of what lies in a machine and pulls at it later, while two others press buttons.
void Plans::GetInTheWay() {
  std::vector<Found> things = FindAll<Draggable>();
  std::erase_if(things, [](const Found& one) {
    const auto* handler = one.what->Get<SocketHandlerBase>();
    return !handler || !handler->InSocket();
  });
  const std::vector<Found> buttons = FindAll<Clickable>();
  if (things.empty() || buttons.empty()) return;
  // Both picks may hit the same button, which two fingers then press at once.
  const Vector2 otherButton = Pick(buttons).place, button = Pick(buttons).place, thing = Pick(things).place;
  _plan.push_back({Act::Press, kPlanningFinger, thing});
  _plan.push_back({Act::Press, kOtherFinger, button});
  _plan.push_back({Act::Press, kThirdFinger, otherButton});
  _plan.push_back({Act::Release, kOtherFinger});
  _plan.push_back({Act::Release, kThirdFinger});
  // Gives the machine up to 1.5 seconds to start before the held thing is pulled.
  _plan.push_back({Act::Wait, 0, {}, Between(0, 1.5f)});
  _plan.push_back({Act::Move, kPlanningFinger, Anywhere(), Between(0.1f, 0.6f)});
  _plan.push_back({Act::Release, kPlanningFinger});
}

void Plans::TakeAlong() {
  const std::vector<Found> things = FindAll<Draggable>(), doors = FindAll<RoomNavigator>();
  // Without a door nothing is queued, not even the taking.
  if (doors.empty()) return;
  const bool takesSomething = !things.empty() && Chance(0.7f);
  if (takesSomething) {
    _plan.push_back({Act::Press, kPlanningFinger, Pick(things).place});
    _plan.push_back({Act::Move, kPlanningFinger, Anywhere(), Between(0.1f, 0.5f)});
  }
  _plan.push_back({Act::Press, kOtherFinger, Pick(doors).place});
  _plan.push_back({Act::Release, kOtherFinger});
  _plan.push_back({Act::Wait, 0, {}, Between(0.5f, 4)});
  // Let go only after the wait, so the thing is still held while the room may be changing.
  if (takesSomething) _plan.push_back({Act::Release, kPlanningFinger});
}

void Plans::SlideView() {
  const Vector2 from = Anywhere(), to = Anywhere();
  _plan.push_back({Act::Press, kPlanningFinger, from});
  // Keeps the height of the press, so the pull is purely sideways.
  _plan.push_back({Act::Move, kPlanningFinger, {to.x, from.y}, Between(0.1f, 0.5f)});
  _plan.push_back({Act::Release, kPlanningFinger});
}

void Plans::Carry(Vector2 from, Vector2 to) {
  _plan.push_back({Act::Press, kPlanningFinger, from});
  _plan.push_back({Act::Move, kPlanningFinger, to, Between(0.1f, 0.6f)});
  // Two times in ten it lets go at once, before the place has had time to respond.
  if (Chance(0.8f)) _plan.push_back({Act::Wait, 0, {}, kHold});
  _plan.push_back({Act::Release, kPlanningFinger});
}

void Plans::Tap(Vector2 place) {
  _plan.push_back({Act::Press, kPlanningFinger, place});
  _plan.push_back({Act::Release, kPlanningFinger});
}
