#include <gmock/gmock.h>

#include <set>

#include "engine/log/ShowFrom.h"
#include "engine/maths/Lists.h"
#include "engine/objects/Copy.h"
#include "engine/physics/Collider2D.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/interaction/Zone.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/utility/space/BoundsExtensions.h"
#include "tests/Visits.h"
#include "tests/games/Hands.h"
#include "tests/games/Scripts.h"
#include "town/things/DraggableTwins.h"

namespace {

constexpr float kGap = 0.8f;                    // units between neighbours; hardly any thing is narrower
constexpr float kLevelHeight = 10;              // units
constexpr int kInFront = 32000;                 // the order of what a finger holds
constexpr float kWayTime = 0.2f, kStay = 0.4f;  // seconds
constexpr float kShoulders = 1.3f;              // units between two people who stand side by side
constexpr const char* kClothes[] = {"hat", "clothes/glasses", "clothes/redWig", "clothes/dressDots"};

using Place = Ref<Socket>;
using Names = std::set<std::string>;
Bounds AreaOf(const Socket* place) { return place->zone->zoneCollider->WorldBounds(); }

bool AreNeighbours(const Socket* one, const Socket* other) {
  if (one->zone == other->zone || one->transform->IsBelow(other->transform)) return false;
  Bounds area = AreaOf(one);
  area.extents += {kGap / 2, kGap / 2, 1};
  return area.Intersects(AreaOf(other)) && !other->transform->IsBelow(one->transform);
}

std::vector<Place> PlacesToTry() {
  std::vector<Place> places;
  for (Socket* one : Scenes::All<Socket>()) {
    const bool isFound = one->zone && one->zone->IsActiveAndEnabled() && one->zone->zoneCollider;
    if (isFound && one->IsOpen()) places.emplace_back(one);
  }
  return places;
}

// A child who carries things from one place to the next sees where they will be.
class PlaceGames : public testing::TestWithParam<int> {
 protected:
  void Furnish();
  Draggable* ThingFor(const Socket* one, const Socket* other);
  Draggable* TakeCopy(const Draggable* thing, Vector2 near);
  void Carry(const Draggable* thing, const Place& from, const Place& to);

  std::optional<TestGame> _game;
};

// With two people who stand side by side, and clothes for them.
void PlaceGames::Furnish() {
  const float x = PlayedRoom()->LeftLimit + kLevelHeight;
  for (const auto& [person, side] : {std::pair("anna", -1), {"vera", 1}}) {
    _game->Put(std::string("templates/people/") + person, {x + kShoulders / 2 * float(side), 3});
  }
  for (const char* thing : kClothes) _game->Put(std::string("templates/") + thing, {x, 3});
  _game->Wait(1);
}

Draggable* PlaceGames::ThingFor(const Socket* one, const Socket* other) {
  for (Draggable* thing : Scenes::All<Draggable>()) {
    auto* handler = thing->Get<SocketHandlerBase>();
    const auto fits = [&](const Socket* place) {
      const auto* tag = handler->GetTagData(place);
      return FitsInto(place, thing) && tag->enabled && !tag->hoverOnly;
    };
    if (thing->Get<DraggableTwins>()) continue;  // a pair fills two places
    if (handler && !handler->InSocket() && fits(one) && fits(other)) return thing;
  }
  return nullptr;
}

// In that place.
Draggable* PlaceGames::TakeCopy(const Draggable* thing, Vector2 place) {
  MainCameraController& camera = Find<RoomManager>()->GameCameraController();
  const float half = camera.CameraSize() / 2;
  camera.FreeMoveCamera({std::clamp(place.x, PlayedRoom()->LeftLimit + half, PlayedRoom()->RightLimit - half),
                         (std::floor(place.y / kLevelHeight) + 0.5f) * kLevelHeight});
  auto* copy = Copy(thing, Vector3(place), Quaternion::kIdentity);
  copy->ignoreGravity = true;
  copy->sortingGroup->sortingOrder = kInFront;
  _game->Step(2);
  copy->ignoreGravity = false;
  const auto grip = GripOf(copy);
  if (!grip || !CalculateMainCameraBounds().Contains(*grip)) return nullptr;  // it has flown away
  _game->Press(*grip);
  return copy;
}

void PlaceGames::Carry(const Draggable* thing, const Place& from, const Place& to) {
  const std::string story =
      std::string(thing->Name()) + " from " + PathOf(from->object) + " to " + PathOf(to->object);
  const Ref<Draggable> copy = TakeCopy(thing, AreaOf(from).center.XY());
  if (!copy) return;
  auto* handler = copy->Get<DraggableSocketHandler>();
  Names shown, taken;
  const auto add = [&](Names& names, Socket* place) {
    if (!handler->OnlyHoverAndDontReceive(place)) names.insert(PathOf(place->zone->object));
  };
  std::int64_t frame = 0;  // in which they showed it
  Ref<Transform> leansTo;
  handler->onOverSocketStay += {copy.Get(), [&](Socket* place) {
                                  if (std::exchange(frame, Time::FrameCount()) != Time::FrameCount())
                                    shown.clear();
                                  add(shown, place);
                                }};
  handler->onSnappedToSocket += {copy.Get(), [&](Transform* anchor) { leansTo = anchor; }};
  handler->onUnsnappedFromSocket += {copy.Get(), [&] { leansTo = nullptr; }};
  handler->onReceivingBySocket += {copy.Get(), [&](Socket* place) {
                                     if (taken.empty()) add(taken, place);  // it may go on from there
                                   }};
  for (const Place& place : {from, to}) {
    const Vector2 middle = place ? AreaOf(place).center.XY() : Vector2();
    if (CalculateMainCameraBounds().Contains(middle)) _game->Move(middle, kWayTime);
    _game->Wait(kStay);
  }
  if (!copy) return;  // eaten up
  if (frame != Time::FrameCount()) shown.clear();
  if (auto* place = leansTo ? leansTo->Get<Socket>() : nullptr) add(shown, place);
  for (Socket* place : PlacesToTry()) {
    const auto isPreview = [](const SocketHandlerBase* guest) { return guest && !guest->takesRoom; };
    if (std::ranges::any_of(place->elements, isPreview)) add(shown, place);
  }
  _game->Release();
  EXPECT_EQ(shown, taken) << story;
  if (copy) Destroy(copy->object);
  _game->Step();
}

TEST_P(PlaceGames, ShowWhereAThingWillBe) {
  Log::ShowFrom(Log::Kind::Exception);
  static const std::vector<std::string> rooms = InhabitedRooms();
  _game.emplace(TestGame::Setup{.content = "content"});
  const std::string& room = rooms[TurnOf(GetParam(), rooms.size())];
  Enter(*_game, room);
  Furnish();
  for (const Place& from : PlacesToTry()) {
    for (const Place& to : PlacesToTry()) {
      if (!from || !to || from == to || !AreNeighbours(from, to)) continue;
      if (Draggable* thing = ThingFor(from, to)) Carry(thing, from, to);
      if (!IsIn(room)) Enter(*_game, room);
    }
  }
}

INSTANTIATE_TEST_SUITE_P(Seeds, PlaceGames, Turns(3));

}  // namespace
