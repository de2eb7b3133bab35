/*
 * Walks through the rooms by doors, by the main menu and by direct calls, and checks what comes
 * along, where the view starts and which room is reached. A held toy is the usual witness: it has
 * to be in exactly one room, also after a restart, a refused change or a removal elsewhere. A
 * change of rooms takes time, so each step waits before it looks, and objects are looked up again
 * after a change because the room has been loaded anew.
 */
#include "engine/drawing/Camera.h"
#include "engine/tween/Tweens.h"
#include "framework/actions/ActionSceneObjectSwap.h"
#include "framework/interaction/Draggable.h"
#include "framework/navigation/MainMenuNavigator.h"
#include "tests/framework/navigation/RoomsTest.h"

namespace {

using NavigatorTest = RoomsTest;

TEST_F(NavigatorTest, WhatIsHeldComesAlong) {
  // Looks the curtain up at each call, since a pointer from before a change would lead to an
  // object of the old room. The target is empty while the toy lives elsewhere.
  const auto hides = [&] {
    return game.Get<ActionSceneObjectSwap>("curtain")->actionModule.targetSceneObject;
  };
  game.Press("toy");
  game.Move({2, 5}, 0.2f);
  // Takes 5 seconds and is thus still running when the room changes. The toy must arrive at full
  // size and not at whatever size it had by then.
  Tweens::Scale(game.Find("toy")->transform, 0.5f, 5);
  game.Tap("toCellar", 1);
  game.Wait(0.2f);
  EXPECT_EQ(Room(), "Attic") << "the tap is seen first";
  game.Wait(1);
  ASSERT_EQ(Room(), "Cellar");
  const Vector3 place = game.Find("toy")->transform->Position();
  EXPECT_EQ(place.x, -4);
  EXPECT_LT(place.y, 2) << "it has fallen to the floor";
  EXPECT_EQ(game.Find("toy")->transform->LocalScale(), Vector3::kOne);
  EXPECT_EQ(game.Get<Draggable>("toy")->originalRoom, "Attic");

  game.Release();
  game.Tap("toAttic");
  game.Wait(1);
  EXPECT_EQ(Room(), "Attic");
  EXPECT_FALSE(Has("toy"));
  game.Restart(TestGame::Ending::Killed);
  Enter("Attic");
  EXPECT_FALSE(Has("toy"));
  EXPECT_FALSE(hides());
  game.Tap("toCellar");
  game.Wait(1);
  EXPECT_TRUE(Has("toy"));

  game.Press("toy");
  game.Tap("toAttic", 1);
  game.Wait(1.5f);
  EXPECT_EQ(hides(), game.Find("toy")) << "content leads to it again";
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST_F(NavigatorTest, ARoomOpensWhereOneComesIn) {
  const auto view = [] { return Camera::Main()->transform->Position().x; };
  // Go asks for the room's own start each time, so the first two views differ only by the room one
  // comes from: 30 from the stage, 21 from the menu.
  Go("Stage");
  Go("Cellar");
  EXPECT_EQ(view(), 30);
  Go("Menu");
  Go("Cellar");
  EXPECT_EQ(view(), 21) << "its own start";
  Go("Attic");
  game.Get<RoomNavigator>("toCellar")->startLocation = 1;
  game.Tap("toCellar");
  EXPECT_TRUE(game.WaitUntil([] { return Room() == "Cellar"; }));
  EXPECT_GT(view(), 40) << "the door says otherwise";
}

TEST_F(NavigatorTest, WhatIsRemovedElsewhereComesHome) {
  const Vector3 place = game.Find("toy")->transform->Position();
  game.Press("toy");
  game.Move({2, 5}, 0.2f);
  game.Tap("toCellar", 1);
  game.Wait(1.5f);
  game.Release();
  ASSERT_EQ(Room(), "Cellar");
  game.Get<Draggable>("toy")->DestroyMe(false, true, true);
  game.Wait(1);
  EXPECT_FALSE(Has("toy"));
  game.Tap("toAttic");
  game.Wait(2);
  ASSERT_EQ(Room(), "Attic");
  ASSERT_TRUE(Has("toy"));
  EXPECT_EQ(game.Find("toy")->transform->Position(), place);

  // The child leaves and comes back before its time is over.
  auto* toy = game.Get<Draggable>("toy");
  // Three seconds outlast the stay on the stage, so the toy is still missing on the return. The
  // wait of 4 below covers all that can be left of them.
  toy->respawnInterval = 3;
  toy->DestroyMe(false, true, true);
  game.Tap("toStage");
  game.Wait(1);
  Enter("Attic");
  EXPECT_FALSE(Has("toy"));
  game.Wait(4);
  EXPECT_TRUE(Has("toy"));
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST_F(NavigatorTest, AThingInTheDoorOpensIt) {
  game.Press("toy");
  game.Move("toCellar", 0.2f);
  // Half a second in the door is too short to open it, and leaving has to cancel the attempt: the
  // 2 seconds after it would be enough, as the second try shows.
  game.Wait(0.5f);
  game.Move({0, 5}, 0.1f);
  game.Wait(2);
  EXPECT_EQ(Room(), "Attic") << "taken out in time";
  game.Move("toCellar", 0.2f);
  game.Wait(2);
  EXPECT_EQ(Room(), "Cellar");
  EXPECT_TRUE(Has("toy"));
}

TEST_F(NavigatorTest, NothingIsCarriedToWhereNobodyPlays) {
  game.Press("toy");
  game.Move({0, 5}, 0.2f);
  game.Tap("toStage", 1);
  game.Wait(1);
  EXPECT_EQ(Room(), "Stage");
  EXPECT_FALSE(Has("toy"));
  Enter("Attic");
  EXPECT_TRUE(Has("toy"));
}

TEST_F(NavigatorTest, ARefusedChangeTakesNothingAway) {
  auto* door = game.Get<RoomNavigator>("toCellar");
  door->AddToTransferList(game.Get<Draggable>("toy"));
  // The door now leads to the room one is in, so the change is refused after the toy was put on
  // the list. Pausing makes the game save, which must not lose the toy either.
  door->goToRoom = ManagerRunner::FindManagerRunner()->GetManager<RoomManager>()->CurrentRoom();
  door->GoToRoom();
  game.Pause();
  game.Resume();
  game.Wait(1);
  EXPECT_EQ(Room(), "Attic");
  EXPECT_TRUE(Has("toy"));
}

TEST_F(NavigatorTest, ADoorOpensAgainAfterAnotherWasQuicker) {
  // Each round presses the door one frame later into a change that is already under way, to meet
  // it at every early stage. The door may be gone by then, hence the question before the press.
  for (int frames = 0; frames < 10; ++frames) {
    Manager<RoomManager>()->SaveUnloadAndGoToRoom("Stage", RoomManager::kOwnStart);
    for (int i = 0; i < frames; ++i) game.Step();
    if (Has("toCellar")) game.Press("toCellar");
    game.Wait(1);
    game.Release();
    ASSERT_EQ(Room(), "Stage");
    Go("Attic");
    game.Wait(0.5f);
    game.Tap("toCellar");
    game.Wait(1);
    EXPECT_EQ(Room(), "Cellar") << frames;
    Go("Attic");
  }
}

TEST_F(NavigatorTest, SignsSwayFromTheirPlacesHoweverOftenARoomComesBack) {
  const auto place = [this] { return game.Find("toCellar")->transform->Child(0)->LocalPosition().x; };
  // The sign is saved while it is off its place. Were that taken for its place, it would wander
  // further with each visit.
  game.Wait(2);
  EXPECT_LT(place(), 0);
  game.Restart();
  Enter("Attic");
  EXPECT_EQ(place(), 0);
}

TEST_F(NavigatorTest, WhoTapsOnAndOnDoesNotPutItOff) {
  Go("Menu");
  // Calls LoadRoom again at each look until loading has begun, when Room answers with an empty
  // name.
  const auto tap = [&] {
    if (Room() == "Menu") game.Get<MainMenuNavigator>("play")->LoadRoom();
    return Room() != "Menu";
  };
  EXPECT_TRUE(game.WaitUntil(tap));
}

TEST_F(NavigatorTest, TheMainMenuLeadsToTheLastRoom) {
  auto* rooms = ManagerRunner::FindManagerRunner()->GetManager<RoomManager>();
  auto* saves = ManagerRunner::FindManagerRunner()->GetManager<SaveManager>();
  const auto play = [&] {
    rooms->SaveUnloadAndGoToMainMenu();
    game.Wait(1);
    EXPECT_EQ(Room(), "Menu");
    game.Get<MainMenuNavigator>("play")->LoadRoom();
    game.Wait(1);
    return Room();
  };
  game.Tap("toCellar");
  game.Wait(1);
  EXPECT_EQ(play(), "Cellar");
  // A request goes before the last room and is used up by one visit. An unknown room is passed
  // over for the last one, and without a last one the entrance is taken.
  saves->SetGoToRoomInfo("Stage", 0);
  EXPECT_EQ(play(), "Stage") << "another game has sent the player here";
  EXPECT_EQ(saves->commonJson.GoToRoomInfo.roomName, "");
  saves->SetGoToRoomInfo("Moon", 0);
  EXPECT_EQ(play(), "Stage") << "no such room here";
  saves->SetLastLoadedRoom("");
  EXPECT_EQ(play(), "Attic") << "the entrance, whatever the button says";
}

}  // namespace
