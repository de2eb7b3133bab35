/*
 * Gives the tests of rooms a running game and short ways through it. Room answers with an empty
 * name while a room is loading, so Enter and Go return when the new room is ready, or fail.
 */
#pragma once

#include <gmock/gmock.h>

#include "framework/rooms/RoomManager.h"
#include "framework/rooms/SaveManager.h"
#include "framework/shell/ManagerRunner.h"
#include "tests/TestGame.h"

using testing::IsEmpty;

// An attic with a toy, and doors to a cellar and to a stage.
struct RoomsTest : testing::Test {
  RoomsTest() { Enter("Attic"); }

  // Starts from the main scene, so it also works after a restart, when there is no room to leave
  // yet.
  void Enter(const std::string& room) {
    game.Load("main");
    EXPECT_TRUE(game.WaitUntil([&] { return Room() == room; }));
  }
  void Go(const std::string& room) {
    Manager<RoomManager>()->SaveUnloadAndGoToRoom(room, RoomManager::kOwnStart);
    EXPECT_TRUE(game.WaitUntil([&] { return Room() == room; }));
  }
  template <class T>
  static T* Manager() {
    return ManagerRunner::FindManagerRunner()->GetManager<T>();
  }
  static std::string Room() {
    const auto* rooms = Manager<RoomManager>();
    return rooms->CurrentRoom() && !rooms->IsLoadingRoom() ? rooms->CurrentRoom()->name : "";
  }
  static bool Has(const char* thing) { return Scenes::FindObject(thing); }

  TestGame game{{.content = "tests/framework/navigation/content"}};
};
