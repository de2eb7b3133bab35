/*
 * Plays visits to rooms against real files and checks what a player finds afterwards. Most tests
 * change or move a thing, leave the room, pause or end the game, then come back and compare the
 * things, the saved bytes or the collected errors. A second game is played by another
 * RuntimeAssetDatabase on the same asset and lock files, or by writing the JSON files between
 * Pause and Resume, because a pause lets go of the lock. Failures are made by hand, with a wrong
 * cache path, cut files or a killed process.
 */
#include <gmock/gmock.h>
#include <sys/wait.h>
#include <unistd.h>

#include <atomic>
#include <fstream>
#include <random>
#include <set>
#include <thread>

#include "engine/drawing/Camera.h"
#include "engine/drawing/Screen.h"
#include "framework/files/Stream.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/rooms/SceneChangeDetector.h"
#include "framework/serializer/RuntimeAssetDatabase.h"
#include "framework/shell/ManagerRunner.h"
#include "tests/framework/rooms/FamilyHome.h"
#include "tests/support/FaultyDisk.h"
#include "tests/support/Heard.h"

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

// Where the process that gets killed carries things about. Together the two rooms hold four
// things.
constexpr const char* kPlaces[] = {"Kitchen", "Playroom"};

using RoomManagerTest = FamilyHome;

TEST_F(RoomManagerTest, ARoomIsAsTheChildLeftIt) {
  // The first visit has already put the identifiers on disk. Three objects with a transform each
  // make 6, the mark adds 2, and 8 numbers of 4 bytes are 32 bytes.
  const auto identifiers = Bytes(File("Kitchen", ".ids"));
  EXPECT_EQ(identifiers.size(), (3 * 2 + 2) * 4u) << "objects and their transforms, and the room's mark";

  SceneObject* ball = Scenes::FindObject("ball");
  Scenes::FindObject("cup")->transform->SetParent(ball->transform);
  ball->transform->SetPosition({3, 4, 0});
  Go("Playroom");
  EXPECT_THAT(Things(), ElementsAre("floor"));
  Go("Kitchen");
  const std::vector<std::string> left{"cupboard", "ball", " cup"};
  EXPECT_EQ(Things(), left);
  EXPECT_EQ(Scenes::FindObject("ball")->transform->Position(), Vector3(3, 4, 0));

  SceneObject::Create("drawing", Scenes::FindObject("cupboard")->transform);
  Destroy(Scenes::FindObject("cup"));
  // The pause does the saving here. Restart alone would forget the drawing and bring the cup back.
  Pause();
  Restart();
  EXPECT_EQ(saves->LastLoadedRoom(), "Kitchen");
  Go("Kitchen");
  EXPECT_THAT(Things(), ElementsAre("cupboard", " drawing", "ball"));
  EXPECT_EQ(Bytes(File("Kitchen", ".ids")), identifiers) << "written once";
  EXPECT_THAT(errors, IsEmpty());
}

// It may take many frames. Here no worker gets to it while a frame runs, so whoever waits has to write.
TEST_F(RoomManagerTest, NoFrameOfADoorWaitsForTheDisk) {
  const auto game = std::this_thread::get_id();
  std::vector<std::string> waits;
  // This runs on whichever thread calls the disk. Only the game's thread gets as far as push_back,
  // so the list needs no lock.
  const FaultyDisk disk([&](std::string_view call, const std::string& path) {
    if (call == "flush" && std::this_thread::get_id() == game) waits.push_back(path);
    return false;
  });
  for (const char* place : {"Playroom", "Kitchen"}) {
    rooms->SaveUnloadAndGoToRoom(place, RoomManager::kOwnStart);
    for (int frame = 0; frame < 20; ++frame) {
      std::atomic<bool> isOver = false;
      // A hundred tasks that sleep until the frame is over keep the workers occupied, so writing
      // handed over during the frame has to wait behind them.
      for (int i = 0; i < 100; ++i) Workers::Run([&] { isOver.wait(false); });
      FrameLoop::Step();
      isOver = true;
      isOver.notify_all();
      // The tasks hold isOver by reference, so they must be done before it goes out of scope. The
      // same call lets the real writing finish between two frames.
      Workers::WaitUntilIdle();
    }
    EXPECT_EQ(rooms->CurrentRoom()->name, place);
    EXPECT_FALSE(rooms->IsLoadingRoom());
  }
  EXPECT_THAT(waits, IsEmpty());
}

TEST_F(RoomManagerTest, WithoutSavesNothingIsWrittenOver) {
  Scenes::FindObject("ball")->transform->SetPosition({3, 4, 0});
  Go("Playroom");
  // The file now has the ball at (3, 4, 0). With saves off it must not be read, so the ball stands
  // at zero again, nor written, so the bytes still match at the end.
  const auto left = Bytes(File("Kitchen", ".room"));
  saves->saveEnabled = false;
  Go("Kitchen");
  EXPECT_EQ(Scenes::FindObject("ball")->transform->Position(), Vector3()) << "as at the first visit";
  bool takesAlong = false;
  rooms->SaveUnloadAndGoToRoom(rooms->FindRoom("Playroom"), 0, [&] { takesAlong = true; });
  Wait();
  EXPECT_FALSE(takesAlong) << "it would be in both rooms";
  EXPECT_EQ(rooms->CurrentRoom()->name, "Playroom");
  EXPECT_EQ(Bytes(File("Kitchen", ".room")), left);
}

TEST_F(RoomManagerTest, TellsOfAChangeInOrder) {
  std::vector<std::string> heard;
  // The name is taken by value because the handler runs after hear has returned. The room is read
  // when the event fires, which shows where the current room switches: after "before save" and no
  // later than "before load".
  const auto hear = [&](auto& event, std::string name) {
    event += {rooms, [&heard, name, this] {
                heard.push_back(name + " " + std::string(rooms->CurrentRoom()->name));
              }};
  };
  hear(rooms->OnLoadingScreenShow, "show");
  hear(rooms->OnRoomBeforeSave, "before save");
  hear(rooms->OnBeforeRoomLoaded, "before load");
  hear(rooms->OnLoadingScreenHide, "hide");
  hear(rooms->OnRoomLoaded, "loaded");
  // Asking for the present room is refused and fires nothing, or the list below would begin with
  // one more "show".
  EXPECT_FALSE(rooms->SaveUnloadAndGoToRoom(rooms->CurrentRoom(), 0));
  Go("Playroom");
  EXPECT_THAT(heard, ElementsAre("show Kitchen", "before save Kitchen", "before load Playroom",
                                 "hide Playroom", "loaded Playroom"));

  const auto* screen = Scenes::Get<LoadingScreenHandler>(Inactive::Include);
  EXPECT_FALSE(screen->IsVisible());
  Room* kitchen = rooms->FindRoom("Kitchen");
  // The screen is up within the call, before any frame has run. The wish for Menu that follows is
  // dropped, not queued: the ride still ends in the kitchen.
  EXPECT_TRUE(rooms->SaveUnloadAndGoToRoom(kitchen, 0));
  EXPECT_FALSE(rooms->SaveUnloadAndGoToRoom(rooms->FindRoom("Menu"), 0)) << "the first one counts";
  EXPECT_TRUE(screen->IsVisible());
  Wait();
  EXPECT_FALSE(screen->IsVisible());
  EXPECT_EQ(rooms->CurrentRoom(), kitchen);
}

TEST_F(RoomManagerTest, DesignersHearOfRooms) {
  auto* detector = SceneObject::Create("detector")->Add<SceneChangeDetector>();
  detector->triggerRoom = rooms->FindRoom("Playroom");
  SceneObject* lamp = SceneObject::Create("lamp");
  // Playroom turns the lamp off and a different room turns it on. The loop enters Playroom twice,
  // so both directions are seen more than once.
  detector->LoadedDesiredRoom.listeners = {{lamp, "SetActive", std::array<::Value, 1>{false}}};
  detector->LoadedDifferentRoom.listeners = {{lamp, "SetActive", std::array<::Value, 1>{true}}};
  Wait(1);
  for (const char* room : {"Playroom", "Menu", "Playroom", "Kitchen"}) {
    Go(room);
    // One side has to be a std::string, or two char pointers would be compared by address.
    EXPECT_NE(lamp->IsActive(), room == std::string("Playroom")) << room;
  }
}

// A plain TEST, because the fixture would bring managers along. Without a fixture the world has to
// be ended by hand, or the detector would still be there for the next test.
TEST(SceneChangeDetectorTest, HearsNothingWhereThereAreNoManagers) {
  SceneObject::Create("detector")->Add<SceneChangeDetector>();
  FrameLoop::Step();
  EXPECT_EQ(ManagerRunner::FindManagerRunner(), nullptr);
  EndGame();
}

TEST_F(RoomManagerTest, AFullDiskLosesNothing) {
  const auto saved = Bytes(File("Kitchen", ".room"));
  Scenes::FindObject("ball")->name = "red ball";
  // The cache path now names a file, so nothing can be put below it and saving fails. The old path
  // is kept to be set again later.
  const auto cache = std::exchange(Device::Get().temporaryCache, File("Kitchen", ".ids"));  // no folder
  int plays = 0;
  rooms->OnSimpleUnfocusFocus += {rooms, [&] { ++plays; }};
  // The failed save calls off the ride: the game stays in the kitchen with the new name in memory
  // and one error in the log.
  rooms->SaveUnloadAndGoToRoom("Playroom", 0);
  Wait();
  EXPECT_EQ(rooms->CurrentRoom()->name, "Kitchen");
  EXPECT_THAT(Things(), ElementsAre("cupboard", " cup", "red ball"));
  EXPECT_EQ(errors.size(), 1u);
  EXPECT_EQ(plays, 1) << "what has come to rest for the save goes on";

  // Saving fails once more here, yet the pause has to let go of the lock, and Resume has to take
  // it back.
  Pause();
  EXPECT_FALSE(rooms->AssetDatabase().IsLocked()) << "or the other games would wait for ever";
  EXPECT_EQ(Bytes(File("Kitchen", ".room")), saved);
  Resume();
  EXPECT_TRUE(rooms->AssetDatabase().IsLocked());
  // With the cache back, the name that lived in memory through both failures reaches the disk.
  Device::Get().temporaryCache = cache;
  Go("Playroom");
  Go("Kitchen");
  EXPECT_THAT(Things(), ElementsAre("cupboard", " cup", "red ball"));
}

// The game's folder is gone, and a plain file lies at TempName in the root, where no folder can be
// made now. Rides and pauses still have to work, and the loading screen must not stay up. Errors
// are not checked, since the point is only that play goes on.
TEST_F(RoomManagerTest, RecordsThatCannotBeWrittenStopNobody) {
  std::filesystem::remove_all(saves->GetGamePath());
  std::ofstream(saves->GetRootPath() + "/TempName") << "no folder";
  Go("Playroom");
  Pause();
  Resume();
  Go("Kitchen");
  EXPECT_THAT(Things(), ElementsAre("cupboard", " cup", "ball"));
  EXPECT_FALSE(Scenes::Get<LoadingScreenHandler>(Inactive::Include)->IsVisible());
}

TEST_F(RoomManagerTest, ADamagedRoomBeginsAnew) {
  Scenes::FindObject("ball")->name = "red ball";
  Go("Playroom");
  const std::string path = File("Kitchen", ".room");
  // These bytes hold the red ball, so a plain ball below means that nothing of the cut file was
  // used.
  const auto whole = Bytes(path);
  // Without its last bytes it would only lose a thing.
  for (const std::size_t length : {whole.size() / 2, std::size_t{6}, std::size_t{0}}) {
    // Exactly one complaint is expected in a pass, so the list starts empty.
    errors.clear();
    WriteAllBytes(*AppFileInterface::FileInterface(), path, std::span(whole).first(length));
    Go("Kitchen");
    EXPECT_THAT(Things(), ElementsAre("cupboard", " cup", "ball")) << length;
    EXPECT_THAT(errors, ElementsAre(HasSubstr("damaged"))) << length;
    // The cut file is put aside at its full remaining length, even when that is 0.
    EXPECT_EQ(Bytes(path + ".damaged").size(), length);
    // Going to the present room does nothing, so the next pass can only load the kitchen from
    // outside it.
    Go("Playroom");
  }
}

TEST_F(RoomManagerTest, ThingsGoToOtherRoomsAndHome) {
  // Nobody has been in the playroom yet.
  const auto send = [&](const char* thing, const char* room) {
    rooms->CurrentRoom()->RoomSaver().MoveSceneObjectToRoom(Scenes::FindObject(thing), room);
  };
  // The drawing hangs on the ball and has to travel with it, though only the ball is sent.
  SceneObject::Create("drawing", Scenes::FindObject("ball")->transform);
  send("ball", "Playroom");
  send("cup", "Playroom");
  EXPECT_THAT(Things(), ElementsAre("cupboard"));
  // Neither a pause nor a door lies between sending and this restart, so the moves must have
  // reached the disk by themselves.
  Restart();  // killed
  Go("Kitchen");
  EXPECT_THAT(Things(), ElementsAre("cupboard"));

  bool isClaimed = true;
  std::vector<std::string> arrived;
  // The answer says whether a thing may stay. Both locals are held by reference, so flipping
  // isClaimed later changes what the handlers already added will say.
  const auto claim = [&](SceneObject* object, int, bool isHome) {
    arrived.push_back(object->name + (isHome ? " is home" : ""));
    return isClaimed;
  };
  const Handler<bool(SceneObject*, int, bool)> claimer(rooms, claim);
  // Added after Restart, as the rooms from before it are no longer in play.
  for (Room* room : rooms->Rooms) room->RoomSaver().handledUnlinked.AddListener(claimer, 0);
  Go("Playroom");
  EXPECT_THAT(Things(), ElementsAre("floor", "ball", " drawing", "cup"));
  Go("Kitchen");
  // Once the arrivals have been saved with the playroom, the file that brought them has to be
  // gone, or they could arrive a second time.
  EXPECT_FALSE(std::filesystem::exists(File("Playroom", ".append")));

  // What nobody claims goes home.
  isClaimed = false;
  arrived.clear();
  Go("Playroom");
  EXPECT_THAT(arrived, IsEmpty()) << "by now they belong there";
  // The ball is sent on to a third room. The cup goes home, where it may stay although claim says
  // no. It stands free there, as it came without its cupboard.
  send("ball", "Menu");
  send("cup", "Kitchen");
  Go("Kitchen");
  EXPECT_THAT(arrived, ElementsAre("cup is home"));
  EXPECT_THAT(Things(), ElementsAre("cupboard", "cup"));
  // Nobody claims the cup in the playroom, so it is turned back and stands in the kitchen again at
  // the end.
  send("cup", "Playroom");
  Go("Playroom");
  EXPECT_THAT(Things(), ElementsAre("floor"));
  SceneObject::Create("drawing");
  send("drawing", "Kitchen");
  Go("Kitchen");
  EXPECT_THAT(Things(), ElementsAre("cupboard", "cup", "drawing")) << "what has no home stays";
}

TEST_F(RoomManagerTest, WhatWasTakenOffAThingStaysWhenItLeaves) {
  SceneObject* cup = Scenes::FindObject("cup");
  cup->transform->SetParent(Scenes::FindObject("ball")->transform);
  // This save still has the cup on the ball. The cup is then taken off in memory only, the ball is
  // sent away and the game dies, so the kitchen's file is older than both steps. The cup must
  // neither follow the ball nor vanish.
  Pause();
  Resume();
  cup->transform->SetParent(nullptr);
  rooms->CurrentRoom()->RoomSaver().MoveSceneObjectToRoom(Scenes::FindObject("ball"), "Playroom");
  Restart();  // killed before the room was saved
  Go("Kitchen");
  EXPECT_THAT(Things(), ElementsAre("cupboard", "cup"));
  EXPECT_THAT(errors, IsEmpty());
}

TEST_F(RoomManagerTest, ThingsOfOtherRoomsGoBackWithTheNextSave) {
  rooms->CurrentRoom()->RoomSaver().MoveSceneObjectToRoom(Scenes::FindObject("ball"), "Playroom");
  const auto keep = [] { return true; };
  // Claimed everywhere, so the ball may stay in the playroom as a guest.
  for (Room* room : rooms->Rooms) room->RoomSaver().handledUnlinked += {rooms, keep};
  Go("Playroom");
  SceneObject* ball = Scenes::FindObject("ball");
  // The ball's home is the kitchen, so throwing it away here sends it back: leaving saves the
  // playroom without it, and the kitchen has it again.
  rooms->CurrentRoom()->AddToDestroyList(rooms->AssetDatabase().GetIdentifier(ball->InstanceId()), ball);
  EXPECT_TRUE(rooms->CurrentRoom()->IsInDestroyList(ball));
  Go("Kitchen");
  EXPECT_THAT(Things(), ElementsAre("cupboard", " cup", "ball"));
  Go("Playroom");
  EXPECT_THAT(Things(), ElementsAre("floor"));
}

TEST_F(RoomManagerTest, WhatIsThrownAwayIsGoneUnlessItBelongsThere) {
  // The manager has already started with its three rooms, so this one has to be initialized by
  // hand. ReadScene gives nothing for its path.
  Room* album = rooms->Rooms.emplace_back(MakeRoom("Album"));  // has no things, which is no damage
  album->InitializeRoom(rooms);
  Go("Album");
  Go("Kitchen");
  // The ball comes from the kitchen's scene, the box was made just now. Both are listed the same
  // way, but only the ball is there on the next visit.
  for (SceneObject* thing : {Scenes::FindObject("ball"), SceneObject::Create("box")}) {
    rooms->CurrentRoom()->AddToDestroyList(rooms->AssetDatabase().GetIdentifier(thing->InstanceId()), thing);
  }
  Go("Playroom");
  Go("Kitchen");
  EXPECT_THAT(Things(), ElementsAre("cupboard", " cup", "ball"));
  EXPECT_THAT(errors, IsEmpty());
}

TEST_F(RoomManagerTest, TakesTurnsWithOtherGames) {
  // Counts the returns after which play simply goes on. An untouched pause makes it 1, and the
  // wait for the other game makes it 2. The returns further down, which read the room anew, change
  // rooms or reset, must leave it at 2.
  int simple = 0;
  rooms->OnSimpleUnfocusFocus += {rooms, [&] { ++simple; }};
  Scenes::FindObject("ball")->transform->SetPosition({5, 0, 0});
  Pause();
  Resume();
  EXPECT_EQ(simple, 1);

  // The other one holds the save.
  Pause();
  const std::string root = saves->GetRootPath();
  RuntimeAssetDatabase other(root + "/DiskAssets.asset", root + "/DiskAssets.lock");
  ASSERT_TRUE(other.TryLockDatabaseFile());
  other.LoadChanges();
  // If this game did not read the other one's changes after getting the lock, it might give the
  // same number to 2'000'000. The check below asks for a greater one.
  int number = other.GetIdentifier(1'000'000);  // and gives a new thing a number
  Resume();
  EXPECT_EQ(simple, 1) << "still waiting";
  other.UnlockDatabaseFile();
  Wait();
  EXPECT_EQ(simple, 2);
  EXPECT_GT(rooms->AssetDatabase().GetIdentifier(2'000'000), number);

  // It writes the room, and asks for another one.
  const auto write = [&](const CommonData& common) {
    WriteAllText(*AppFileInterface::FileInterface(), root + "/CommonSave.json", Json::Write(common));
  };
  Pause();
  // The copy is the state this game knows. Raising SaveIndex by one tells it that the other game
  // has saved since, so it loads the room again and drops the ball's new name.
  CommonData common = saves->commonJson;
  ++common.SaveIndex;
  write(common);
  // Both go by one name.
  const std::string progress = saves->GetGamePath() + "/FreemiumFeaturesData.json";
  WriteAllText(*AppFileInterface::FileInterface(), progress, R"({"starCurrency":7})");
  Scenes::FindObject("ball")->name = "lost in the other game";
  // Set after common was written, so the file knows nothing of it. Here memory has to win, while
  // the stars come from the file.
  saves->SetIsDaytime(false);  // a clock goes on
  Resume();
  EXPECT_THAT(Things(), ElementsAre("cupboard", " cup", "ball")) << "read anew";
  EXPECT_FALSE(saves->commonJson.IsDayTime);
  EXPECT_EQ(saves->freemiumFeatureJsonData.starCurrency, 7);
  Pause();
  common = saves->commonJson;
  ++common.SaveIndex;
  // A room named here is an order to go there. It is blanked once followed, or the next return
  // could follow it again.
  common.GoToRoomInfo = {"Playroom", 0.5f};
  write(common);
  Resume();
  Wait();
  EXPECT_EQ(rooms->CurrentRoom()->name, "Playroom");
  EXPECT_EQ(saves->commonJson.GoToRoomInfo.roomName, "");

  // It deletes everything.
  Pause();
  common = saves->commonJson;
  // A higher DeleteAllIndex ends in the main menu, whatever room was open.
  ++common.DeleteAllIndex;
  write(common);
  Resume();
  Wait();
  EXPECT_TRUE(rooms->IsInMainMenu());
  EXPECT_EQ(simple, 2);
}

// The other one has written no room since, or has given all rooms back their things.
TEST_F(RoomManagerTest, WhatWasEarnedInAGameThatWasKilledCounts) {
  const auto write = [&](const std::string& path, const std::string& text) {
    WriteAllText(*AppFileInterface::FileInterface(), path, text);
  };
  int shown = 0;
  // Takes the number at the moment a room is loaded, so it matches only if the file was read
  // before that.
  rooms->OnRoomLoaded += {rooms, [&] { shown = saves->freemiumFeatureJsonData.starCurrency; }};
  int stars = 0;
  for (const bool wasReset : {false, true}) {
    Pause();
    // In the first pass 8 goes to disk and 9 is then set in memory. In the second it is 9 + 8 = 17
    // on disk and 18 in memory, and 18 is what Restart has to find.
    stars += 8;
    write(saves->GetGamePath() + "/FreemiumFeaturesData.json",
          R"({"starCurrency":)" + std::to_string(stars) + "}");
    CommonData common = saves->commonJson;
    // The bool adds 0 or 1, so the index rises in the second pass only.
    common.DeleteAllIndex += wasReset;
    write(saves->GetRootPath() + "/CommonSave.json", Json::Write(common));
    Resume();
    Wait();
    EXPECT_EQ(rooms->IsInMainMenu(), wasReset);
    EXPECT_EQ(shown, stars) << "what shows them has to be made anew";
    // Changed in memory alone, so the next return must not put the older number from the file in
    // its place.
    saves->freemiumFeatureJsonData.starCurrency = ++stars;
    Pause();
    Resume();
    Go("Playroom");
    EXPECT_EQ(saves->freemiumFeatureJsonData.starCurrency, stars) << "nobody else has written";
    saves->SaveFreemiumFeatureJson();
    Wait(1);
  }
  Restart();
  EXPECT_EQ(saves->freemiumFeatureJsonData.starCurrency, stars);
}

TEST_F(RoomManagerTest, AGameThatIsLeftAtOnceKeepsNobodyOut) {
  const std::string root = saves->GetRootPath();
  // The pause falls 0 to 7 frames after the start, to meet the game at different stages of
  // starting.
  for (int frames = 0; frames < 8; ++frames) {
    SCOPED_TRACE(frames);
    EndGame();
    Begin(frames);
    Pause();
    RuntimeAssetDatabase other(root + "/DiskAssets.asset", root + "/DiskAssets.lock");
    ASSERT_TRUE(other.TryLockDatabaseFile());
    // Called directly, since Resume would run 15 frames at once. Three frames pass while the other
    // game holds the lock, and then it lets go.
    World::Get().TellPause(false);
    Wait(3);
    other.UnlockDatabaseFile();
    Wait();
    EXPECT_TRUE(rooms->IsInMainMenu());
    EXPECT_TRUE(rooms->AssetDatabase().IsLocked());
    Go("Kitchen");
  }
  EXPECT_THAT(errors, IsEmpty());
}

TEST_F(RoomManagerTest, ARideThatEndsWithAPauseLeadsNowhereAndNobodyComplains) {
  // True at first, so the check below also fails if the handler never runs.
  bool isGone = true;
  // A pause saves the room and so fires this event in the middle of the save. A ride asked for at
  // that point is refused.
  rooms->OnRoomBeforeSave +=
      {rooms, [&] { isGone = rooms->SaveUnloadAndGoToRoom(rooms->FindRoom("Playroom"), 0); }};
  const Heard log(Log::Kind::Warning);
  Pause();
  Resume();
  EXPECT_FALSE(isGone);
  EXPECT_EQ(rooms->CurrentRoom()->name, "Kitchen");
  EXPECT_THAT(log.Lines(), IsEmpty());
}

TEST_F(RoomManagerTest, AGameThatHangsKeepsNobodyOut) {
  // That is 630 frames, after which the game no longer waits for the lock and plays on without the
  // save.
  constexpr int kLongWait = 21 * 30;  // frames
  Scenes::FindObject("ball")->name = "red ball";
  for (const bool isAtStart : {true, false}) {
    const std::string root = saves->GetRootPath();
    RuntimeAssetDatabase other(root + "/DiskAssets.asset", root + "/DiskAssets.lock");
    Pause();
    if (isAtStart) EndGame();
    AppFileInterface::SetFileInterface(std::make_shared<SimpleFileInterface>(Device::Get().files));
    ASSERT_TRUE(other.TryLockDatabaseFile());
    // The first pass meets the held lock when starting, the second when coming back from a pause.
    isAtStart ? Begin() : Resume();
    Wait(kLongWait);
    Go("Playroom");
    Go("Kitchen");
    EXPECT_THAT(Things(), ElementsAre("cupboard", " cup", "ball")) << "as new";
    Pause();
    Resume();
    // Named while the game plays without the save, so it has to vanish. The red ball was saved
    // before the lock was taken, and comes back once the other game has let go and a pause and a
    // return have passed.
    Scenes::FindObject("ball")->name = "lost";
    other.UnlockDatabaseFile();
    Pause();
    Resume();
    EXPECT_THAT(Things(), ElementsAre("cupboard", " cup", "red ball"));
  }
}

// The other game still has the save, and goes on with it when it is back.
TEST_F(RoomManagerTest, WhoPlaysWithoutTheSaveChangesNothingInIt) {
  constexpr int kLongWait = 21 * 30;  // frames
  const auto send = [this](const char* thing) {
    rooms->CurrentRoom()->RoomSaver().MoveSceneObjectToRoom(Scenes::FindObject(thing), "Playroom");
  };
  Go("Playroom");
  // Both paths are copied now, because they are needed while no game is running.
  const std::string root = saves->GetRootPath(), files = Device::Get().files;
  EndGame();
  AppFileInterface::SetFileInterface(std::make_shared<SimpleFileInterface>(files));
  RuntimeAssetDatabase other(root + "/DiskAssets.asset", root + "/DiskAssets.lock");
  ASSERT_TRUE(other.TryLockDatabaseFile());
  Begin();
  Wait(kLongWait);
  for (Room* room : rooms->Rooms) room->RoomSaver().handledUnlinked += {rooms, [] { return true; }};
  Go("Kitchen");
  // Both moves are made without the save, so nothing of them may reach the playroom's files.
  send("cup");
  send("ball");
  saves->AddPowerUp(SaveManager::PowerupType::PopItBomb, 2);
  other.UnlockDatabaseFile();
  Pause();
  Resume();
  EXPECT_THAT(Things(), ElementsAre("cupboard", " cup", "ball"));
  EXPECT_EQ(saves->GetPowerupCount(SaveManager::PowerupType::PopItBomb), 2) << "what it has earned counts";
  // Now that the game has the save, the same move counts. One ball and no cup in the playroom show
  // that the earlier moves left nothing behind.
  send("ball");
  Go("Playroom");
  EXPECT_THAT(Things(), ElementsAre("floor", "ball"));
  Restart();
  EXPECT_EQ(saves->GetPowerupCount(SaveManager::PowerupType::PopItBomb), 2);
}

TEST_F(RoomManagerTest, AResetGivesEveryRoomBackItsThings) {
  Scenes::FindObject("ball")->name = "red ball";
  // Leaving puts the red ball on disk, so a plain ball at the end shows that the reset dropped
  // what was saved and not only what was in memory.
  Go("Playroom");
  rooms->ResetAllRooms();
  rooms->SaveUnloadAndGoToMainMenu();
  Wait();
  EXPECT_TRUE(rooms->IsInMainMenu());
  Go("Kitchen");
  EXPECT_THAT(Things(), ElementsAre("cupboard", " cup", "ball"));
}

TEST_F(RoomManagerTest, ADamagedDatabaseBeginsAllRoomsAnew) {
  for (const bool isRestarted : {false, true}) {
    Scenes::FindObject("ball")->name = "red ball";
    // The pause comes first, so that its own save does not write over the damage. Both files then
    // hold the 7 letters of "damaged", which is the size expected of the copy put aside. The first
    // pass finds them on return, the second at a new start.
    Pause();
    for (const char* file : {"/DiskAssets.asset", "/DiskAssets.numbers"}) {
      WriteAllText(*AppFileInterface::FileInterface(), saves->GetRootPath() + file, "damaged");
    }
    isRestarted ? Restart() : Resume();
    EXPECT_TRUE(rooms->IsInMainMenu());
    EXPECT_THAT(errors, testing::Contains(HasSubstr("Error in asset database (reseting game) ")));
    EXPECT_THAT(Bytes(saves->GetRootPath() + "/DiskAssets.asset.damaged"), testing::SizeIs(7));
    errors.clear();
    Go("Kitchen");
    EXPECT_THAT(Things(), ElementsAre("cupboard", " cup", "ball"));
  }
}

TEST_F(RoomManagerTest, ASaveWithoutThingsIsNotDamaged) {
  // The paths are taken while the game still runs. From here to the end of the test, rooms is this
  // local path and hides the member.
  const std::filesystem::path root = saves->GetRootPath(), rooms = saves->GetRoomsPath();
  const std::string playroom = File("Playroom", SaveManager::RoomExtension);
  EndGame();
  for (const auto& path : {root / "DiskAssets.asset", root / "DiskAssets.numbers", rooms}) {
    std::filesystem::remove_all(path);
  }
  std::filesystem::create_directories(rooms);
  // The database files are gone, while a room file exists and holds eight zero bytes. Starting on
  // that must log no error.
  std::ofstream(playroom) << std::string(8, '\0');
  Begin();
  EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(RoomManagerTest, APauseInTheMiddleOfALoadStartsItAgain) {
  // Odd counts go to the playroom and even ones to the kitchen, so each pass is a real change of
  // room: 1 leaves the kitchen, 2 leaves the playroom, and so on up to 7.
  for (int frames = 1; frames < 8; ++frames) {
    rooms->SaveUnloadAndGoToRoom(frames % 2 ? "Playroom" : "Kitchen", 0);
    Wait(frames);
    Pause();
    Resume();
    EXPECT_TRUE(rooms->CurrentRoom()->IsLoaded()) << frames;
    EXPECT_FALSE(rooms->IsLoadingRoom());
    EXPECT_TRUE(rooms->AssetDatabase().IsLocked());
    // Whether the ride was broken off or is over, this settles where the next pass begins. If the
    // game is already there, it does nothing.
    Go(frames % 2 ? "Playroom" : "Kitchen");
  }
  Go("Playroom");
  Go("Kitchen");
  EXPECT_THAT(Things(), ElementsAre("cupboard", " cup", "ball"));
}

// Where nobody has been yet, the room is written first.
TEST_F(RoomManagerTest, APauseInADoorLeavesNothingBehind) {
  const auto* screen = Scenes::Get<LoadingScreenHandler>(Inactive::Include);
  for (Room* room : rooms->Rooms) room->RoomSaver().handledUnlinked += {rooms, [] { return true; }};
  for (int frames = 1; frames < 12; ++frames) {
    // Makes the playroom a place where nobody has been, or only the first pass would take the
    // longer way.
    rooms->ResetAllRooms();
    rooms->SaveUnloadAndGoToMainMenu();
    Wait();
    Go("Kitchen");
    const auto carry = [&] {
      rooms->CurrentRoom()->RoomSaver().MoveSceneObjectToRoom(Scenes::FindObject("ball"), "Playroom");
    };
    // The ride itself calls carry, while the kitchen is still the current room and the ball can be
    // found in it.
    rooms->SaveUnloadAndGoToRoom(rooms->FindRoom("Playroom"), RoomManager::kOwnStart, carry);
    Wait(frames);
    Pause();
    World::Get().TellPause(false);
    // Stops at the first frame without the loading screen, after 15 at most. What stands there is
    // what a player sees first, so a wrong room shown for one frame is caught. Resume would run
    // past it.
    for (int i = 0; i < 15 && screen->IsVisible(); ++i) Wait(1);
    EXPECT_THAT(Things(), ElementsAre("floor", "ball")) << frames << ": nobody sees another room before";
  }
}

TEST_F(RoomManagerTest, TheCameraStaysInTheRoom) {
  Screen::SetSize(1600, 1000);  // shows 16 x 10 world units
  // Half the view is 8 wide and 5 high. Between -20 and 20 the camera can therefore stand from -12
  // to 12, and up to 30 - 5 = 25 high.
  Room* kitchen = rooms->CurrentRoom();
  kitchen->LeftLimit = -20;
  kitchen->UpperLimit = 30;
  MainCameraController& camera = rooms->GameCameraController();
  // The start is a share of the whole width, held to the limits afterwards: 0.25 gives -20 + 0.25
  // * 40 = -10, while 0 gives -20, which is held at -12. kOwnStart takes the room's cameraStart,
  // which is in world units, as the 9 below shows.
  const struct { float start, x; } starts[] = {{0, -12}, {1, 12}, {0.25f, -10}, {RoomManager::kOwnStart, 0}};
  for (const auto& [start, x] : starts) {
    camera.MoveCameraToInitialPosition(kitchen, start);
    EXPECT_EQ(camera.WorldPosition(), Vector2(x, 5)) << start;
  }
  Room* playroom = rooms->FindRoom("Playroom");
  playroom->cameraStart = 9;
  playroom->InitializeRoom(rooms);
  camera.MoveCameraToInitialPosition(playroom, RoomManager::kOwnStart);
  EXPECT_FLOAT_EQ(camera.WorldPosition().x, 9);

  std::vector<float> moves;
  camera.OnCameraMoved += {rooms, [&](float x) { moves.push_back(x); }};
  // This goes by the current room, still the kitchen, though the camera was just placed for the
  // playroom. The 100 is held at 20 - 8 = 12, and listeners are told the x reached, not the one
  // asked for.
  camera.MoveCamera({100, 100}, true, false);
  EXPECT_EQ(camera.WorldPosition(), Vector2(12, 5)) << "up and down only where the room says so";
  kitchen->enableVerticalSlide = true;
  camera.MoveCamera({1, 100}, true, false);
  EXPECT_EQ(camera.WorldPosition(), Vector2(1, 25));
  EXPECT_THAT(moves, ElementsAre(12, 1));

  int ended = 0;
  camera.OnCameraTweenEnded += {rooms, [&] { ++ended; }};
  // Here the tween is not held to the limits: it really ends at -100.
  camera.TweenCamera({-100, 10}, true, 0.1f, true);
  EXPECT_TRUE(camera.isCameraTweening);
  Wait(5);
  EXPECT_EQ(camera.WorldPosition(), Vector2(-100, 10));
  EXPECT_FALSE(camera.isCameraTweening);
  camera.TweenCamera({0, 10}, true, 0.1f, true);
  // Stopping counts as an end, but only once: the finished tween and the first stop make 2. No
  // frame has run since the tween began, so the camera has not moved.
  camera.StopTweenCamera();
  camera.StopTweenCamera();  // nothing is under way
  Wait(5);
  EXPECT_EQ(ended, 2);
  EXPECT_EQ(camera.WorldPosition(), Vector2(-100, 10));

  // A curve lifts the camera along the way.
  kitchen->useCurvesForCameraMovement = true;
  kitchen->cameraMoveCurve = AnimationCurve::Linear();
  // The y asked for is 0, but the curve decides and gives 20 in the middle of the room.
  camera.MoveCamera({0, 0}, false, false);
  EXPECT_EQ(camera.WorldPosition(), Vector2(0, 20));

  // From 12 to 20 there are 8 units for a view of 16. The camera stands in the middle, (12 + 20) /
  // 2 = 16, and the picture takes half the screen with a quarter left free on either side.
  kitchen->LeftLimit = 12;  // half as wide as the screen
  camera.MoveCameraToInitialPosition(kitchen, 1);
  EXPECT_EQ(camera.WorldPosition().x, 16);
  EXPECT_EQ(Camera::Main()->viewport.x, 0.25f);
  EXPECT_EQ(Camera::Main()->viewport.width, 0.5f);
}

// Carries things about from room to room until the process is killed.
TEST_F(RoomManagerTest, AProcessKilledAtAnyMomentNeitherLosesNorDoublesAThing) {
  constexpr int kKills = 40;
  const auto claimAll = [this] {
    const auto claim = [] { return true; };
    for (Room* room : rooms->Rooms) room->RoomSaver().handledUnlinked += {rooms, claim};
  };
  const auto carryAbout = [this] {
    // Begins with the kitchen, then picks a room at random. There is no way out of the loop but an
    // exception or the end of the process.
    for (const char* const* room = kPlaces;; room = kPlaces + std::rand() % std::size(kPlaces)) {
      const auto carry = [&] {
        // The thing may be in the other room just now. Then nothing is found, and the ride goes on
        // without it.
        SceneObject* thing = Scenes::FindObject(std::rand() % 2 ? "ball" : "cup");
        if (thing) rooms->CurrentRoom()->RoomSaver().MoveSceneObjectToRoom(thing, *room);
      };
      rooms->SaveUnloadAndGoToRoom(rooms->FindRoom(*room), 0, carry);
      Wait();
      if (std::rand() % 3 == 0) Pause(), Resume();
    }
  };
  // Fixed seeds, here for the waits and in the child for its walk, repeat the same choices in
  // another run.
  std::mt19937 random(7);
  // A fork takes only the calling thread along, so no game may be running. Parent and child begin
  // their own.
  EndGame();
  for (int i = 0; i < kKills; ++i) {
    const pid_t child = fork();
    if (child == 0) {
      std::srand(unsigned(i));
      Begin();
      claimAll();
      Guarded("carrying things about", nullptr, carryAbout);
      // Reached only if the carrying ends after all. _exit skips the cleanup of the copied test,
      // and the status makes the check below fail.
      _exit(1);
    }
    usleep(std::uniform_int_distribution(20'000, 120'000)(random));
    kill(child, SIGKILL);
    int end;
    // The child must be gone before Begin opens the same files here. SIGKILL cannot be caught, so
    // the child has had no chance to tidy up.
    waitpid(child, &end, 0);
    ASSERT_TRUE(WIFSIGNALED(end) && WTERMSIG(end) == SIGKILL) << "it ended by itself: " << end;

    Begin();
    claimAll();
    // Keeps doubles, so a ball in both rooms counts twice, and sorts the names for the comparison.
    // The indentation is cut off, as the cup may hang on the cupboard or stand free.
    std::multiset<std::string> things;
    for (const char* room : kPlaces) {
      if (rooms->CurrentRoom()->name != room) Go(room);
      for (const std::string& thing : Things()) things.insert(thing.substr(thing.find_first_not_of(' ')));
    }
    ASSERT_THAT(things, ElementsAre("ball", "cup", "cupboard", "floor")) << i;
    ASSERT_THAT(errors, IsEmpty()) << i;
    EndGame();
  }
}

}  // namespace
