/*
 * Holds copies of things over places in a running game and checks that what a child sees there
 * agrees with what follows. The first suite carries a thing between neighbouring places and
 * expects the zones that announced themselves just before the release to be those that take it.
 * The second holds a thing at one of two copied places, coming once from above and once from the
 * other copy, and compares the signs of use. The third lifts a thing out of a dish on a shelf and
 * expects it back in the dish. All work on copies, which they destroy before the next try, and
 * look up places and things again, since play may remove them.
 */
#include <gmock/gmock.h>

#include <set>

#include "engine/drawing/SortingGroup.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/log/ShowFrom.h"
#include "engine/maths/Lists.h"
#include "engine/objects/Copy.h"
#include "engine/physics/BoxCollider2D.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/interaction/Zone.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/utility/space/BoundsExtensions.h"
#include "tests/Visits.h"
#include "tests/games/Hands.h"
#include "tests/games/Scripts.h"
#include "town/particles/ParticleSystemEntity.h"
#include "town/things/DraggableTwins.h"

namespace {

constexpr float kGap = 0.8f;                    // units between neighbours; hardly any thing is narrower
constexpr float kLevelHeight = 10;              // units
constexpr int kInFront = 32000;                 // the order of what a finger holds
constexpr float kWayTime = 0.2f, kStay = 0.4f;  // seconds
constexpr float kShoulders = 1.3f;              // units between two people who stand side by side
constexpr float kAbove = 3;                     // units; nothing lies there
constexpr float kUseTime = 1.5f;                // seconds in which each thing has begun what it does
constexpr float kMoved = 0.02f;                 // units
constexpr float kTipped = 20;                   // degrees
constexpr Vector2 kShelf{4, 3};                 // units
constexpr std::size_t kUsefulThings = 20;       // at least, in the whole town
constexpr const char* kClothes[] = {"hat", "clothes/glasses", "clothes/redWig", "clothes/dressDots"};

using Place = Ref<Socket>;
using Names = std::set<std::string>;
// Zone and collider must exist, which holds for all that PlacesToTry returns.
Bounds AreaOf(const Socket* place) { return place->zone->zoneCollider->WorldBounds(); }

// Only the first area grows, by 0.4 units on each side: places whose edges are 0.3 apart are
// neighbours, at 0.5 they are not. Places that share a zone or contain one another do not count,
// since there is no way from one to the other.
bool AreNeighbours(const Socket* one, const Socket* other) {
  if (one->zone == other->zone || one->transform->IsBelow(other->transform)) return false;
  Bounds area = AreaOf(one);
  // The extents are half sizes, so half the gap is added at each edge. The 1 in depth lets places
  // meet that lie a little before or behind each other.
  area.extents += {kGap / 2, kGap / 2, 1};
  return area.Intersects(AreaOf(other)) && !other->transform->IsBelow(one->transform);
}

std::vector<Place> PlacesToTry() {
  std::vector<Place> places;
  for (Socket* one : Scenes::All<Socket>()) {
    // The order matters: the zone is tested before anything is asked of it, and IsOpen is asked
    // only of a place that is complete.
    const bool isFound = one->zone && one->zone->IsActiveAndEnabled() && one->zone->zoneCollider;
    if (isFound && one->IsOpen()) places.emplace_back(one);
  }
  return places;
}

// That lies nowhere, even if the original does.
Draggable* CopyFree(const Draggable* thing, Vector2 place) {
  auto* copy = Copy(thing, Vector3(place), Quaternion::kIdentity);
  // The copy may have taken over the socket of the original, and would then count as lying there.
  // The thing must have a handler, which is not tested here.
  copy->Get<SocketHandlerBase>()->CurrentSocket = nullptr;
  return copy;
}

// The game is optional so that each fixture can start it late: InhabitedRooms runs a game of its
// own and is called before this one begins.
class Carrying : public testing::Test {
 protected:
  // Leaves a finger down on the copy, so the caller has to release it and destroy the copy.
  // Without a grip in view it returns null, and no finger is down.
  Draggable* TakeCopy(const Draggable* thing, Vector2 place);

  std::optional<TestGame> _game;
};

// In that place.
Draggable* Carrying::TakeCopy(const Draggable* thing, Vector2 place) {
  MainCameraController& camera = Find<RoomManager>()->GameCameraController();
  const float half = camera.CameraSize() / 2;
  // The view stays within the room: with limits 0 and 30 and a camera size of 16, x is kept
  // between 8 and 22. In height it goes to the middle of the level, so y = 13 gives 15.
  camera.FreeMoveCamera({std::clamp(place.x, PlayedRoom()->LeftLimit + half, PlayedRoom()->RightLimit - half),
                         (std::floor(place.y / kLevelHeight) + 0.5f) * kLevelHeight});
  Draggable* copy = CopyFree(thing, place);
  // Without weight it stays at its place during the two steps; in front of all else, it is what
  // the finger meets. Gravity returns before the press, so that it is carried like any other
  // thing.
  copy->ignoreGravity = true;
  copy->sortingGroup->sortingOrder = kInFront;
  _game->Step(2);
  copy->ignoreGravity = false;
  // Asked only after the steps, because the copy may have moved in them.
  const auto grip = GripOf(copy);
  if (!grip || !CalculateMainCameraBounds().Contains(*grip)) return nullptr;  // it has flown away
  _game->Press(*grip);
  return copy;
}

// A child who carries things from one place to the next sees where they will be.
class PlaceGames : public Carrying, public testing::WithParamInterface<int> {
 protected:
  void Furnish();
  Draggable* ThingFor(const Socket* one, const Socket* other);
  void Carry(const Draggable* thing, const Place& from, const Place& to);
};

// With two people who stand side by side, and clothes for them.
void PlaceGames::Furnish() {
  // Needs a room that is already played, for its limit. It has to run before PlacesToTry, so that
  // the places on the two people are found too.
  const float x = PlayedRoom()->LeftLimit + kLevelHeight;
  for (const auto& [person, side] : {std::pair("anna", -1), {"vera", 1}}) {
    // The side is -1 or 1, so each stands 0.65 units from x and the clothes lie between them.
    _game->Put(std::string("templates/people/") + person, {x + kShoulders / 2 * float(side), 3});
  }
  for (const char* thing : kClothes) _game->Put(std::string("templates/") + thing, {x, 3});
  _game->Wait(1);
}

// The first loose thing that both places would really take, or null. A tag that only hovers is
// refused, since such a place never receives and there would be nothing to compare.
Draggable* PlaceGames::ThingFor(const Socket* one, const Socket* other) {
  for (Draggable* thing : Scenes::All<Draggable>()) {
    auto* handler = thing->Get<SocketHandlerBase>();
    const auto fits = [&](const Socket* place) {
      const auto* tag = handler->GetTagData(place);
      return FitsInto(place, thing) && tag->enabled && !tag->hoverOnly;
    };
    if (thing->Get<DraggableTwins>()) continue;  // a pair fills two places
    // The handler is tested first, because the lambda uses it unchecked.
    if (handler && !handler->InSocket() && fits(one) && fits(other)) return thing;
  }
  return nullptr;
}

// Fails when a place is shown but does not take the thing, and also when one takes it that was not
// shown. If nothing is shown and nothing taken, that is right too.
void PlaceGames::Carry(const Draggable* thing, const Place& from, const Place& to) {
  // Put together before anything moves, since the places may be gone when the message is needed.
  const std::string story =
      std::string(thing->Name()) + " from " + PathOf(from->object) + " to " + PathOf(to->object);
  const Ref<Draggable> copy = TakeCopy(thing, AreaOf(from).center.XY());
  if (!copy) return;
  auto* handler = copy->Get<DraggableSocketHandler>();
  Names shown, taken;
  const auto add = [&](Names& names, Socket* place) {
    // Places are named by the object of their zone, so several sockets of one zone count once.
    // Those that only hover are left out of both sets.
    if (!handler->OnlyHoverAndDontReceive(place)) names.insert(PathOf(place->zone->object));
  };
  std::int64_t frame = 0;  // in which they showed it
  Ref<Transform> leansTo;
  handler->onOverSocketStay += {copy.Get(), [&](Socket* place) {
                                  // The first report of a new frame throws away the older ones. If
                                  // A and B report in frame 41 and only B in frame 42, B alone
                                  // remains.
                                  if (std::exchange(frame, Time::FrameCount()) != Time::FrameCount())
                                    shown.clear();
                                  add(shown, place);
                                }};
  handler->onSnappedToSocket += {copy.Get(), [&](Transform* anchor) { leansTo = anchor; }};
  handler->onUnsnappedFromSocket += {copy.Get(), [&] { leansTo = nullptr; }};
  handler->onReceivingBySocket += {copy.Get(), [&](Socket* place) {
                                     // Only the first receiver counts. One that add leaves out
                                     // keeps the set empty, so the next may still be entered.
                                     if (taken.empty()) add(taken, place);  // it may go on from there
                                   }};
  for (const Place& place : {from, to}) {
    const Vector2 middle = place ? AreaOf(place).center.XY() : Vector2();
    // A place outside the view is not moved to, but the time passes all the same.
    if (CalculateMainCameraBounds().Contains(middle)) _game->Move(middle, kWayTime);
    _game->Wait(kStay);
  }
  if (!copy) return;  // eaten up
  // Without a report in this very frame the thing hovers over nothing any more, and the last set
  // is stale. Snapping and previews are added afterwards, as they last without such reports.
  if (frame != Time::FrameCount()) shown.clear();
  if (auto* place = leansTo ? leansTo->Get<Socket>() : nullptr) add(shown, place);
  for (Socket* place : PlacesToTry()) {
    // A guest that takes no room is not received yet: the place only shows how it would lie.
    const auto isPreview = [](const SocketHandlerBase* guest) { return guest && !guest->takesRoom; };
    if (std::ranges::any_of(place->elements, isPreview)) add(shown, place);
  }
  // Shown must be complete by now, since the release lets the place receive the thing and fills
  // the other set.
  _game->Release();
  EXPECT_EQ(shown, taken) << story;
  if (copy) Destroy(copy->object);
  _game->Step();
}

TEST_P(PlaceGames, ShowWhereAThingWillBe) {
  Log::ShowFrom(Log::Kind::Exception);
  // Found out once for all seeds, and before the game of this test starts.
  static const std::vector<std::string> rooms = InhabitedRooms();
  _game.emplace(TestGame::Setup{.content = "content"});
  const std::string& room = rooms[TurnOf(GetParam(), rooms.size())];
  Enter(*_game, room);
  Furnish();
  for (const Place& from : PlacesToTry()) {
    // Listed anew for each start, because carrying may open, close or remove places. The
    // references in both lists are tested again for the same reason.
    for (const Place& to : PlacesToTry()) {
      if (!from || !to || from == to || !AreNeighbours(from, to)) continue;
      if (Draggable* thing = ThingFor(from, to)) Carry(thing, from, to);
      // A thing may have led out of the room; the next pair needs it again.
      if (!IsIn(room)) Enter(*_game, room);
    }
  }
}

INSTANTIATE_TEST_SUITE_P(Seeds, PlaceGames, Turns(3));

// --- what things do over places ---

// The same in a copy of who has it.
Socket* SameIn(const SceneObject* copy, const Socket* place) {
  const auto all = copy->AllBelow<Socket>();
  // Copies are matched by their tags: of several sockets with equal tags the first is taken. One
  // must exist, as the result of the search is used untested.
  return *std::ranges::find(all, place->tags, &Socket::tags);
}

// Two of them side by side, in place of whoever has one.
class Neighbours {
 public:
  // A place that belongs to something draggable is copied with all of it, any other with its zone
  // alone.
  explicit Neighbours(const Socket* place) : _owner(place->object->GetAbove<Draggable>()) {
    if (!_owner) _owner = place->zone;
    // Each copy moves by half of width plus gap. A place 2 units wide gives 1.2, so the centres
    // are 2.4 apart and 0.4 remains between the edges, just what AreNeighbours allows.
    const float way = (AreaOf(place).Size().x + kGap / 2) / 2;
    _owner->object->SetActive(false);  // first, since nobody is there twice
    for (const float side : {-way, way}) {
      const Vector3 there = _owner->transform->Position() + Vector3{side, 0, 0};
      SceneObject* copy = _copies.emplace_back(Copy(_owner->object, there, Quaternion::kIdentity));
      // It was copied from an object that is switched off, so it has to be switched on itself.
      copy->SetActive(true);
      if (auto* item = copy->Get<Draggable>()) item->ignoreGravity = true;
    }
  }
  // Play may have destroyed a copy or the owner, so both are looked at before they are touched.
  ~Neighbours() {
    for (SceneObject* copy : Existing(_copies)) Destroy(copy);
    if (_owner) _owner->object->SetActive(true);
  }

  const SceneObject* First() const { return _copies.front(); }
  const SceneObject* Second() const { return _copies.back(); }

 private:
  Ref<Component> _owner;
  std::vector<Ref<SceneObject>> _copies;
};

// What tips, runs and is shown.
Names SignsOf(const SceneObject* one) {
  Names signs;
  for (const Transform* part : one->AllBelow<Transform>()) {
    const std::string name(part->Name());
    auto* particles = part->Get<ParticleSystemEntity>();
    const auto* picture = part->Get<SpriteRenderer>();
    // The angle is taken the short way round: 350 degrees is a tilt of 10 and does not count, 330
    // is one of 30 and does.
    if (std::abs(DeltaAngle(part->LocalAngle(), 0)) > kTipped) signs.insert(name + " tips");
    if (particles && particles->IsPlaying()) signs.insert(name + " runs");
    if (picture && picture->IsEnabled() && picture->sprite) signs.insert(name + " is shown");
  }
  return signs;
}

class HeldThings : public Carrying {
 protected:
  HeldThings() {
    Log::ShowFrom(Log::Kind::Exception);
    rooms = InhabitedRooms();
    _game.emplace(TestGame::Setup{.content = "content"});
  }
  // What is seen of it and of who has the place, while it is held there.
  Names SignsAt(const Place& place, const Draggable* thing, bool comesFromTheNextOne);

  std::vector<std::string> rooms;
};

// The original owner is hidden until this returns, when the destructor of neighbours brings it
// back. Signs are gathered over the whole time, so it does not matter when each one appears.
Names HeldThings::SignsAt(const Place& place, const Draggable* thing, bool comesFromTheNextOne) {
  const Neighbours neighbours(place);
  _game->Step(2);
  const Vector2 to = AreaOf(SameIn(neighbours.Second(), place)).center.XY();
  const Vector2 from =
      comesFromTheNextOne ? AreaOf(SameIn(neighbours.First(), place)).center.XY() : to + Vector2{0, kAbove};
  const Ref<Draggable> copy = TakeCopy(thing, from);
  if (!copy) return {};

  std::vector<std::pair<Ref<Transform>, Vector3>> before;
  // One vector stands for place and size: a part that grows evenly from 1 to 1.05 differs by about
  // 0.09, which is more than kMoved.
  const auto look = [](const Transform* part) { return part->LocalPosition() + part->LocalScale(); };
  // Noted before the way begins, so that what changes during the move counts as well.
  for (Transform* part : copy->object->AllBelow<Transform>()) before.emplace_back(part, look(part));
  _game->Move(to, kWayTime);
  Names signs;
  // Ends early when the thing is used up, since its parts can no longer be looked at.
  for (float time = 0; time < kUseTime && copy; time += Time::Frame()) {
    signs.merge(SignsOf(copy->object));
    signs.merge(SignsOf(neighbours.Second()));
    for (const auto& [part, earlier] : before) {
      if (part && Distance(look(part), earlier) > kMoved) signs.insert(std::string(part->Name()) + " moves");
    }
    _game->Step();
  }
  _game->Release();
  if (copy) Destroy(copy->object);
  return signs;
}

// Each kind of thing at each kind of place that uses it in the hand.
TEST_F(HeldThings, DoTheSameWhenTheyComeFromTheNextPlace) {
  // Kept across all rooms, so that each pair of thing and tag is played once in the whole town, in
  // the first room that has it.
  Names tried;
  for (const std::string& room : rooms) {
    Enter(*_game, room);
    for (const Ref<Draggable>& thing : Kept(Scenes::All<Draggable>())) {
      for (const Place& place : PlacesToTry()) {
        if (!thing || !place || !FitsInto(place, thing)) continue;
        const auto* use = thing->Get<SocketHandlerBase>()->GetTagData(place);
        const std::string what = std::string(thing->Name()) + " at a " + use->tag->name;
        // Tested in this order, a pair enters the set only if the place uses the thing without
        // receiving it.
        if (!use->hoverOnly || !tried.insert(what).second) continue;
        const Names expected = SignsAt(place, thing, false), seen = SignsAt(place, thing, true);
        Names missing;
        // Only what is lacking counts. With "a runs, b tips" expected and "a runs, c moves" seen,
        // "b tips" is missing, and the additional sign is no fault.
        std::ranges::set_difference(expected, seen, std::inserter(missing, missing.end()));
        EXPECT_THAT(missing, testing::IsEmpty()) << what << " in " << room;
        _game->Step();  // the copies are gone
      }
    }
  }
  // Otherwise the test would pass without having tried anything.
  EXPECT_GE(tried.size(), kUsefulThings);
}

// --- what lies in things ---

// On a shelf, which would take it as well.
TEST_F(HeldThings, LieAgainInTheDishWhereTheyLay) {
  Names tried;
  for (const std::string& room : rooms) {
    Enter(*_game, room);
    const Vector2 middle = Find<RoomManager>()->GameCameraController().WorldPosition();
    SceneObject* shelf = _game->Put("templates/shelf", middle);
    shelf->Get<SortingGroup>()->sortingOrder = kInFront - 1;
    shelf->Get<BoxCollider2D>()->SetSize(kShelf);
    // Raised by half its height, the area reaches from the foot of the shelf to 3 units above it.
    shelf->Get<BoxCollider2D>()->SetOffset({0, kShelf.y / 2});
    auto* board = shelf->Get<Socket>();
    for (const Place& place : PlacesToTry()) {
      auto* owner = place ? place->object->GetAbove<Draggable>() : nullptr;
      // The shelf has to accept both the dish and the thing, or it could not compete for the thing
      // when it is put back.
      if (!owner || !owner->Get<SocketHandlerBase>() || !FitsInto(board, owner)) continue;
      for (const Ref<Draggable>& thing : Kept(Scenes::All<Draggable>())) {
        if (!thing || !place || !FitsInto(place, thing) || !FitsInto(board, thing)) continue;
        if (thing->Get<DraggableTwins>()) continue;  // a pair fills two places
        const std::string what = std::string(thing->Name()) + " in a " + std::string(owner->Name());
        if (thing->Get<SocketHandlerBase>()->GetTagData(place)->hoverOnly || !tried.insert(what).second)
          continue;

        const Ref<Draggable> dish = CopyFree(owner, middle), copy = CopyFree(thing, middle);
        board->TryToReceive(dish->object);
        _game->Wait(kStay);
        const Place inside = SameIn(dish->object, place);
        // The copied dish may have brought contents along, which would take the room of the thing.
        inside->TryToRemoveAll(false, true);
        // A place without width or with its collider off is closed; the pair is then passed over,
        // but its copies are still cleared away below.
        const bool isOpen = AreaOf(inside).Size().x > 0 && inside->zone->zoneCollider->IsEnabled();
        const bool isIn = isOpen && inside->TryToReceive(copy->object);
        _game->Wait(kStay);
        if (const auto grip = isIn && copy ? GripOf(copy) : std::nullopt) {
          _game->Press(*grip);
          // Up by 3 units and back to the same point, so that the dish has to win over the shelf
          // at the spot where the thing lay.
          _game->Move(*grip + Vector2{0, kAbove}, kWayTime);
          _game->Move(*grip, kWayTime);
          _game->Wait(kStay);
          _game->Release();
          // A thing that is gone was used up, which is allowed. One that still exists must be in
          // the dish, not on the shelf.
          EXPECT_TRUE(!copy || inside->IsHoldingMe(copy->object)) << what << " in " << room;
        }
        for (Draggable* one : Existing(std::vector{copy, dish})) Destroy(one->object);
        _game->Step();
      }
    }
  }
  EXPECT_GE(tried.size(), kUsefulThings);
}

}  // namespace
