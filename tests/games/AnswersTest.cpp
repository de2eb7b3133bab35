#include <gmock/gmock.h>

#include <algorithm>
#include <array>
#include <map>
#include <set>

#include "engine/audio/AudioSource.h"
#include "engine/audio/HeardSounds.h"
#include "engine/controls/Canvas.h"
#include "engine/drawing/Screen.h"
#include "engine/drawing/SortingGroup.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/log/ShowFrom.h"
#include "framework/interaction/Clickable.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Lever.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/shell/InputManager.h"
#include "main/StartOptions.h"
#include "market/promotion/banners/CrossPromoEnabler.h"
#include "tests/Visits.h"
#include "tests/driver/Written.h"
#include "tests/games/Scripts.h"
#include "town/kitchen/LiquidPouringMachine.h"

namespace {

constexpr float kNarrowestThing = 0.1f;   // units; a present that waits for its day has no size
constexpr float kWidestThing = 8;         // what is wider is the room itself
constexpr float kViewHeight = 10;         // units
constexpr float kInside = 0.3f;           // units from the edge of a room
constexpr float kListening = 6;           // seconds, in which a room is heard by itself
constexpr int kAnswer = 10;               // frames after a tap
constexpr std::size_t kSilentShare = 10;  // one of so many may be
constexpr int kQuickTaps = 4;             // within 0.6 seconds
constexpr float kMeansToRest = 0.8f;      // seconds; whoever is to rest that long has a reason
constexpr float kUntilItWorks = 2;  // seconds after the first tap: by then a bell has faded that says "done"
constexpr int kEndsWithin = 15;     // seconds

struct Stroke {
  const char* what;
  float seconds, trembling, way;  // units
};
constexpr Stroke kTap{"a tap", 0.07f, 0, 0}, kSwipe{"a swipe", 0.3f, 0, 3};
constexpr Stroke kSlowTaps[] = {{"a still press", 0.18f, 0, 0}, {"a small child's finger", 0.45f, 0.08f, 0}};

// --- what is there ---

// What a child takes for one thing: all that hears a finger, or is drawn, together. Shoes leave fingers to
// who wears them.
Transform* ThingOf(const SpriteRenderer* part) {
  std::vector<IInput*> inputs;
  part->object->GetAllAbove(inputs);
  for (IInput* input : inputs) {
    if (Find<InputManager>()->shouldIgnoreIInput.AnyTrue(input, part->WorldBounds().center.XY())) continue;
    return dynamic_cast<Component*>(input)->transform;
  }
  std::vector<SortingGroup*> groups;
  part->object->GetAllAbove(groups);
  return groups.empty() ? part->transform->Root() : groups.back()->transform;
}

bool IsSeen(const SpriteRenderer* part) {
  if (!part->IsEnabled() || !part->sprite || part->color.a < 0.1f) return false;
  const std::string& name = part->sprite->name;
  const float width = part->WorldBounds().Size().x;
  return name != "shadow" && name != "glow" && kNarrowestThing < width && width < kWidestThing;
}

float Area(const SpriteRenderer* part) {
  const Vector3 size = part->WorldBounds().Size();
  return size.x * size.y;
}

struct Thing {
  Ref<Transform> whole;
  Ref<SpriteRenderer> part;  // its largest
};

std::vector<Thing> Things() {
  std::vector<Thing> things;
  for (SpriteRenderer* part : Scenes::All<SpriteRenderer>()) {
    if (!IsSeen(part)) continue;
    const Ref<Transform> whole = ThingOf(part);
    const auto known = std::ranges::find(things, whole, &Thing::whole);
    if (known == things.end()) {
      things.push_back({whole, part});
    } else if (Area(part) > Area(known->part)) {
      known->part = part;
    }
  }
  return things;
}

// --- what moves ---

using Look = std::array<float, 9>;
using Looks = std::map<const Transform*, Look>;

Looks LooksOf(const Transform* thing) {
  Looks looks;
  for (const Transform* part : thing->object->AllBelow<Transform>()) {
    const Vector3 place = part->LocalPosition(), scale = part->LocalScale();
    const auto* picture = part->Get<SpriteRenderer>();
    const Color color = picture ? picture->color : Color::kWhite;
    looks[part] = {place.x, place.y, scale.x, scale.y, part->LocalAngle(),
                   color.r, color.g, color.b, color.a};
  }
  return looks;
}

// What moved before, too, does so by itself.
bool HasMoved(const Looks& before, const Looks& at, const Looks& after) {
  return at.size() != after.size() || std::ranges::any_of(after, [&](const auto& part) {
           const auto earlier = before.find(part.first), then = at.find(part.first);
           return earlier == before.end() || then == at.end() ||
                  (earlier->second == then->second && then->second != part.second);
         });
}

// --- a child that taps ---

class Visit {
 public:
  explicit Visit(const std::string& room) : _room(room), _game({.content = "content"}) {
    Enter(_game, room);
    onSoundBegins = [this](const AudioSource& source) { _heard.insert(&source); };
    _game.Wait(kListening);
    _restless = std::exchange(_heard, {});
    // Once the view has moved, they may lie on what is to be tapped.
    if (auto* banners = Scenes::Get<CrossPromoEnabler>()) banners->Disable();
    things = Things();
  }
  ~Visit() { onSoundBegins = nullptr; }

  bool IsOver() const { return !IsIn(_room); }

  bool DoesAnswer(std::size_t number) {
    const auto& [thing, part] = things.at(number);
    if (!thing || !part) return false;
    const Vector2 finger = Aim(part);
    const Looks before = LooksOf(thing);
    _game.Step(3);
    if (!thing) return false;  // the lift that was tapped before has left with the child
    const Looks at = LooksOf(thing);
    _heard.clear();
    _game.Tap(TestGame::PointAt(finger));
    for (int frames = 0; frames < kAnswer; ++frames) {
      if (!thing || IsOver() || HasMoved(before, at, LooksOf(thing)) || HasHeard()) return true;
      _game.Step();
    }
    return false;
  }

  // Whether it sounds at the first of several quick taps, and not at another one that it takes. What cannot
  // go on meanwhile says so: it has left, has been switched off, or something covers it.
  bool SwallowsTaps(std::size_t number) {
    const auto& [thing, part] = things.at(number);
    if (!thing || !part) return false;
    const Vector2 finger = Aim(part);
    _game.Step(3);
    Ref<IInput> toy;
    bool swallows = false;
    for (int tap = 0; tap < kQuickTaps; ++tap) {
      _heard.clear();
      _game.Press(TestGame::PointAt(finger));
      IInput* taker = Taker();
      _game.Step();
      _game.Release();
      _game.Step(2);
      if (tap == 0 && HasHeard()) toy = taker;
      swallows |= toy && taker == toy && !HasHeard();
    }
    _game.Wait(1);
    return swallows;
  }

  // By whoever hears the finger there.
  bool IsTakenForATap(const Stroke& stroke, std::size_t number) {
    const auto& [thing, part] = things.at(number);
    if (!thing || !part) return false;
    const Vector2 finger = Aim(part);
    _game.Step(3);
    const auto isTapped = std::make_shared<bool>(false);
    const auto listen = [&](IInput* taker) {
      const auto* component = dynamic_cast<Component*>(taker);
      if (component && stroke.way != 0 && component->Get<Lever>()) return;  // whoever pulls a lever means it
      const auto tell = [&](auto* one) {
        if (one) one->onPointerTap += {one, [isTapped] { *isTapped = true; }};
      };
      tell(dynamic_cast<Clickable*>(taker));
      tell(dynamic_cast<Draggable*>(taker));
    };
    listen(Find<InputManager>()->FindInput(TestGame::PointAt(finger)));
    _game.Press(TestGame::PointAt(finger));
    const bool isLost =
        std::exchange(*isTapped, false);  // by who gives it something else, or sets off with it
    for (IInput* taker : Find<InputManager>()->GetInputs()) listen(taker);

    // To where there is more of the screen.
    const float unit =
        (finger.x < float(Screen::Width()) / 2 ? 1 : -1) * float(Screen::Height()) / kViewHeight;
    const int frames = RoundToInt(stroke.seconds / Time::Frame());
    for (int i = 1; i < frames; ++i) {
      const float tremble = i % 2 ? stroke.trembling : -stroke.trembling;
      const float way = stroke.way * float(i) / float(frames) + tremble;
      _game.Move(TestGame::PointAt(finger + Vector2{way * unit, 0}));
    }
    _game.Release();
    return *isTapped && !isLost;
  }

  // What fills a cup ends by itself, too, but a child says when there is enough in it.
  bool IsAMachineThatEnds(std::size_t number) {
    const Ref<Transform> button = things.at(number).whole;
    if (!button || !button->Get<Clickable>() || button->object->GetAbove<LiquidPouringMachine>())
      return false;
    const std::set<const void*> before = WhatIsBusyAround(button);
    if (!WorksAfter(1, number)) return false;
    for (int second = 0; second < kEndsWithin; ++second) {
      _game.Wait(1);
      if (IsOver()) return false;
      if (std::ranges::includes(before, WhatIsBusyAround(button))) return WorksAfter(1, number);
    }
    return false;
  }

  bool WorksAfter(int taps, std::size_t number) {
    const auto& [thing, part] = things.at(number);
    if (!thing || !part) return false;
    const Vector2 finger = Aim(part);
    const std::set<const void*> before = WhatIsBusyAround(thing);
    const double begin = Time::Now();
    _game.TapQuickly(TestGame::PointAt(finger), taps);
    _game.Wait(float(begin + kUntilItWorks - Time::Now()));
    return !IsOver() && !std::ranges::includes(before, WhatIsBusyAround(thing));
  }

  bool IsCovered(std::size_t number) {
    const SpriteRenderer* part = things.at(number).part;
    return part && Canvas::At(Aim(part));
  }

  std::vector<Thing> things;

 private:
  static IInput* Taker() {
    const std::vector<IInput*> held = Find<InputManager>()->GetInputs();
    auto* taker = held.empty() ? nullptr : dynamic_cast<Component*>(held.front());
    if (!taker || !taker->IsEnabled()) return nullptr;
    const auto* clickable = As<Clickable>(taker);
    return clickable && clickable->inputCoolDown >= kMeansToRest ? nullptr : held.front();
  }

  // What moves or sounds on the machine that has this button.
  std::set<const void*> WhatIsBusyAround(const Ref<Transform>& button) {
    std::set<const void*> busy;
    if (!button) return busy;
    const Ref<Transform> machine = button->Root();
    const Looks before = LooksOf(machine);
    _game.Step(kAnswer);
    if (!machine) return busy;
    for (const auto& [part, look] : LooksOf(machine)) {
      const auto earlier = before.find(part);
      if (earlier != before.end() && earlier->second != look) busy.insert(part);
    }
    for (const AudioSource* source : Scenes::All<AudioSource>()) {
      if (source->IsPlaying() && source->transform->Root() == machine) busy.insert(source->clip.Get());
    }
    return busy;
  }

  // In pixels: the view may slide away below the finger.
  Vector2 Aim(const SpriteRenderer* part) { return _game.Pixels(Show(part->WorldBounds().center.XY())); }

  // Half a thing may stand beyond the edge of the room.
  Vector2 Show(Vector2 place) {
    const Room* room = PlayedRoom();
    if (room->RoomType == Room::RoomTypes::MainMenu) return place;  // no finger moves the title
    MainCameraController& camera = Find<RoomManager>()->GameCameraController();
    const float half = camera.CameraSize() / 2, level = std::floor(place.y / kViewHeight) + 0.5f;
    camera.FreeMoveCamera(
        {std::clamp(place.x, room->LeftLimit + half, room->RightLimit - half), level * kViewHeight});
    return {std::clamp(place.x, room->LeftLimit + kInside, room->RightLimit - kInside), place.y};
  }

  // A menu that was open and closes now is no answer.
  bool HasHeard() const {
    return std::ranges::any_of(_heard, [&](const AudioSource* source) {
      return !_restless.contains(source) && !source->object->GetAbove<ManagerRunner>();
    });
  }

  const std::string _room;
  TestGame _game;
  std::set<const AudioSource*> _heard, _restless;
};

std::vector<std::string> AllRooms() {
  std::vector<std::string> rooms;
  const auto folder = StartOptions(0, nullptr).content / "assets/rooms";
  for (const auto& file : std::filesystem::directory_iterator(folder)) rooms.push_back(file.path().stem());
  std::erase(rooms, kPuzzles);
  std::ranges::sort(rooms);
  return rooms;
}

class Answers : public testing::TestWithParam<std::string> {
 protected:
  Answers() { Log::ShowFrom(Log::Kind::Warning); }  // who is silent stands alone
};

// A new room is played as soon as it has its asset.
TEST_P(Answers, ComeFromNearlyAllThatIsTapped) {
  std::optional<Visit> visit(std::in_place, GetParam());
  const std::size_t count = visit->things.size();
  EXPECT_TRUE(count > 0 || !PlayedRoom()->IsInhabited()) << "only screens have nothing but controls";
  std::vector<std::string> silent;
  for (std::size_t i = 0; i < count; ++i) {
    if (visit->IsOver()) visit.emplace(GetParam());
    if (visit->DoesAnswer(i)) continue;
    visit.emplace(GetParam());  // something may have stood open before it
    const std::string name = PathOf(visit->things[i].whole->object);
    if (!visit->DoesAnswer(i)) silent.push_back(name);
  }
  if (!silent.empty())
    std::cout << GetParam() << ": no answer from " << testing::PrintToString(silent) << '\n';
  EXPECT_LE(silent.size(), count / kSilentShare) << "of " << count;
}

TEST_P(Answers, ComeForEachOfSeveralQuickTaps) {
  std::optional<Visit> visit(std::in_place, GetParam());
  const std::size_t count = visit->things.size();
  for (std::size_t i = 0; i < count; ++i) {
    if (visit->IsOver() || visit->IsCovered(i)) visit.emplace(GetParam());
    const std::string name = visit->things[i].whole ? PathOf(visit->things[i].whole->object) : "";
    if (!visit->SwallowsTaps(i)) continue;
    visit.emplace(GetParam());  // what sounded may have been a pipe that bursts
    EXPECT_FALSE(visit->SwallowsTaps(i)) << name;
  }
}

// Small children tap two or three times where once is enough.
TEST_P(Answers, EndByThemselvesAfterSeveralQuickTapsAsAfterOne) {
  std::optional<Visit> visit(std::in_place, GetParam());
  const std::size_t count = visit->things.size();
  for (std::size_t i = 0; i < count; ++i) {
    if (visit->IsOver() || visit->IsCovered(i)) visit.emplace(GetParam());
    if (!visit->IsAMachineThatEnds(i)) continue;
    const auto works = [&](int taps) {
      visit.emplace(GetParam());
      return visit->WorksAfter(taps, i);
    };
    if (!works(1)) continue;  // something else had set it in motion
    for (const int taps : {2, 3}) {
      EXPECT_TRUE(works(taps)) << PathOf(visit->things[i].whole->object) << " after " << taps << " taps";
    }
  }
}

// Another room each day.
class Fingers : public testing::TestWithParam<int> {
 protected:
  // Of all things there, one after the other.
  std::vector<bool> Taps(const Stroke& stroke) const {
    std::optional<Visit> visit(std::in_place, room);
    std::vector<bool> taps;
    for (std::size_t i = 0; i < visit->things.size(); ++i) {
      if (visit->IsOver() || visit->IsCovered(i)) visit.emplace(room);
      taps.push_back(visit->IsTakenForATap(stroke, i));
    }
    return taps;
  }

  bool IsFirstATap(const Stroke& stroke, std::size_t thing) const {
    return Visit(room).IsTakenForATap(stroke, thing);
  }

  const std::vector<std::string> rooms = AllRooms();
  const std::string room = rooms[TurnOf(GetParam(), rooms.size())];
};

TEST_P(Fingers, TapSlowlyAndSwipeWithoutATap) {
  const std::vector<bool> taps = Taps(kTap), swipes = Taps(kSwipe);
  const auto nameOf = [&](std::size_t thing) { return PathOf(Visit(room).things[thing].whole->object); };
  for (const Stroke& stroke : kSlowTaps) {
    const std::vector<bool> slowTaps = Taps(stroke);
    for (std::size_t i = 0; i < taps.size(); ++i) {
      // What was touched before may have made the difference.
      if (slowTaps[i] == taps[i] || IsFirstATap(stroke, i) == IsFirstATap(kTap, i)) continue;
      ADD_FAILURE() << nameOf(i) << " takes " << stroke.what << " for something else than a tap";
    }
  }
  for (std::size_t i = 0; i < taps.size(); ++i) {
    if (swipes[i] && IsFirstATap(kSwipe, i))
      ADD_FAILURE() << nameOf(i) << " takes " << kSwipe.what << " for a tap";
  }
}

INSTANTIATE_TEST_SUITE_P(Rooms, Fingers, Turns(2));

INSTANTIATE_TEST_SUITE_P(Rooms, Answers, testing::ValuesIn(AllRooms()),
                         [](const auto& room) { return room.param; });

}  // namespace
