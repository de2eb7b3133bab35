#include "engine/drawing/Camera.h"
#include "framework/navigation/IntergameRoomTransferHandler.h"
#include "framework/navigation/RoomClonesHandler.h"
#include "framework/navigation/RoomItemTransfer.h"
#include "framework/rooms/RoomSaver.h"
#include "tests/framework/navigation/RoomsTest.h"

namespace {

// In the attic there is post for the cellar, where a tray takes one thing, and a wagon that comes along.
struct TransferTest : RoomsTest {
  void Post(const char* thing) {
    game.Press(thing);
    game.Move("post", 0.2f);
    game.Release();
    game.Wait(1);
  }
};

TEST_F(TransferTest, PostIsThereWhenSomebodyComes) {
  game.Get<RoomItemSender>("post")->goToRoomName = "Attic";
  Post("letter");
  EXPECT_TRUE(Has("letter")) << "to nobody else";
  game.Get<RoomItemSender>("post")->goToRoomName = "Cellar";
  Post("parcel");
  EXPECT_FALSE(Has("letter"));
  EXPECT_FALSE(Has("parcel"));
  game.Restart(TestGame::Ending::Killed);
  Enter("Attic");
  EXPECT_FALSE(Has("letter"));

  Go("Cellar");
  EXPECT_TRUE(game.Find("tray/parcel")) << "the last one first";
  game.Wait(1);
  EXPECT_LT(game.Find("letter")->transform->Position().y, 2) << "no room: it lies on the floor";
  Go("Attic");
  Go("Cellar");
  EXPECT_TRUE(game.Find("tray/parcel"));
  EXPECT_FALSE(game.Get<RoomItemTransferTagHolder>("letter"));
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST_F(TransferTest, WhatACopyHadInItsHandsGoesToTheEntrance) {
  Post("letter");
  Go("Cellar");
  game.Find("letter")->Add<CloneRespawnDummy>();
  Manager<RoomManager>()->CurrentRoom()->RoomSaver().MoveSceneObjectToRoom(game.Find("letter"), "Attic");
  Go("Attic");
  EXPECT_EQ(game.Find("letter")->transform->Position().x, Camera::Main()->transform->Position().x);
  EXPECT_FALSE(game.Get<CloneRespawnDummy>("letter"));
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST_F(TransferTest, AWagonComesAlong) {
  Go("Cellar");
  EXPECT_TRUE(game.Find("wagonPlace/wagon/brick"));
  EXPECT_FALSE(Has("old wagon"));
  game.Find("brick")->name = "red brick";
  Go("Attic");
  EXPECT_FALSE(Has("wagon"));
  Go("Cellar");
  EXPECT_TRUE(game.Find("wagonPlace/wagon/red brick"));
  EXPECT_THAT(game.Errors(), IsEmpty());
}

}  // namespace
