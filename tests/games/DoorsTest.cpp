/*
 * Checks for each room that drumming on a door loads the room behind it once and nothing else. One
 * game lists the usable doors by path, then each door gets a new game in which the loaded rooms
 * are recorded.
 */
#include <gmock/gmock.h>

#include "engine/physics/Collider2D.h"
#include "framework/navigation/RoomNavigator.h"
#include "framework/rooms/MainCameraController.h"
#include "tests/Visits.h"

namespace {

constexpr int kDrumming = 40;  // quick taps for twelve seconds, of which most reach the next room

class DoorsOfARoom : public testing::TestWithParam<std::string> {
 protected:
  static std::vector<std::string> Find() {
    TestGame game({.content = "content"});
    Enter(game, GetParam());
    std::vector<std::string> doors;
    for (const RoomNavigator* door : Scenes::All<RoomNavigator>()) {
      auto* button = door->Get<Clickable>();
      if (door->goToRoom && button && button->GetCollider()->IsEnabled())
        doors.push_back(TestGame::PathOf(door->object));
    }
    return doors;
  }
};

TEST_P(DoorsOfARoom, LeadNowhereElseHoweverOftenTheyAreTapped) {
  for (const std::string& name : Find()) {
    SCOPED_TRACE(name);
    TestGame game({.content = "content"});
    Enter(game, GetParam());
    const auto* door = game.Get<RoomNavigator>(name);
    // Copied now, since the door may be gone with its room once a tap has worked.
    const std::string beyond = door->goToRoom->name;
    // The fixture's own Find hides the global one, hence the colons.
    auto* rooms = ::Find<RoomManager>();
    std::vector<std::string> visited;
    // Added after Enter has returned, so that entering the first room is not recorded.
    rooms->OnRoomLoaded += {rooms, [&](Room* room) { visited.push_back(room->name); }};
    rooms->GameCameraController().FreeMoveCamera(door->transform->Position().XY());
    game.TapQuickly(door->object, kDrumming);
    game.Wait(1);
    EXPECT_THAT(visited, testing::ElementsAre(beyond));
  }
}

INSTANTIATE_TEST_SUITE_P(Rooms, DoorsOfARoom, testing::ValuesIn(AllRooms()),
                         [](const auto& room) { return room.param; });

}  // namespace
