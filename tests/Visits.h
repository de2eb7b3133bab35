#pragma once

#include <gmock/gmock.h>

#include <string>

#include "backstage/Rooms.h"
#include "engine/scenes/Resources.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/ManagerRunner.h"
#include "tests/TestGame.h"

// Ways into the rooms of the sample town. They end when the child can play there. Link main_start.

inline bool IsIn(const std::string& room) { return PlayedRoom() && PlayedRoom()->name == room; }

inline void Arrive(TestGame& game, const std::string& room) {
  EXPECT_TRUE(game.WaitUntil([&] { return IsIn(room); })) << room;
  game.Step();
}

// The rooms that can be entered from anywhere. Puzzles lead back at once unless one was chosen in their menu.
inline constexpr const char* kPuzzles = "Puzzles";
inline std::vector<std::string> RoomsToVisit() {
  std::vector<std::string> rooms;
  for (const Room* room : Resources::Load<RoomManager>("RoomManager")->Rooms) {
    if (room->name != kPuzzles) rooms.push_back(room->name);
  }
  return rooms;
}

// Begins the game there.
inline void Enter(TestGame& game, const std::string& room) {
  OpenRoom(room);
  Arrive(game, room);
}

// From the room that is played, which is saved. Whoever is on the way elsewhere has to get there first.
inline void GoTo(TestGame& game, const std::string& room) {
  auto* rooms = Find<RoomManager>();
  game.WaitUntil([&] {
    return IsIn(room) || rooms->SaveUnloadAndGoToRoom(rooms->FindRoom(room), RoomManager::kOwnStart);
  });
  Arrive(game, room);
}

// A visit to a room of the sample town, in which nothing goes wrong that the test does not expect.
class VisitTest : public testing::Test {
 protected:
  explicit VisitTest(const std::string& room) { Enter(game, room); }
  void TearDown() override { EXPECT_THAT(game.Errors(), testing::ElementsAreArray(expectedErrors)); }

  TestGame game{{.content = "content"}};
  std::vector<std::string> expectedErrors;
};
