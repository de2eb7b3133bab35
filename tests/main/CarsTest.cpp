/*
 * Calls vehicles by the phone and checks their drives, their passengers and what they do to the
 * view. Most tests go the same way: Begin passes through the main menu into the town, Call starts
 * the task and waits for the arrival, and then the state of the vehicle, the camera or the street
 * is looked at. A drive is followed by its VehicleState, from Execute on the way in to Wait at the
 * stop and Left on the way out. Games given the same data folder share what is saved there, which
 * lets a taxi pass from one to the other.
 */
#include <gmock/gmock.h>

#include "engine/audio/AudioSource.h"
#include "framework/interaction/Socket.h"
#include "framework/utility/space/SortingGroupExtensions.h"
#include "tests/Visits.h"
#include "tests/engine/device/TestFolder.h"
#include "tests/main/actors/BusStop.h"
#include "town/characters/CharacterHair.h"
#include "town/errands/ShareableVehicleTask.h"
#include "town/menus/MenuCharacter.h"
#include "town/phone/PhoneSystemManager.h"

using testing::IsEmpty;

namespace {

using State = ShareableVehicleTaskBase::State;

constexpr int kHarbour = 2;  // in the catalogue

struct CarsTest : testing::Test {
  CarsTest() { std::filesystem::create_directory(folder / "files"); }  // of all games, as with their hub

  // The main menu writes what the phone can call.
  void Begin(TestGame& game) {
    Enter(game, "MainMenu");
    GoTo(game, "Town");
    game.Wait(1);
  }
  static ShareableVehicleTask* Call(TestGame& game, const char* car) {
    // The cast gives null if the phone starts a task of another kind. The four seconds are enough
    // for a taxi to drive in and stand at Wait.
    auto* called = dynamic_cast<ShareableVehicleTask*>(Find<PhoneSystemManager>()->StartTask(car, ""));
    game.Wait(4);
    return called;
  }
  static void SeatMax(TestGame& game) {
    game.Find("max")->transform->SetPosition({5, 3, 0});  // behind the car nobody could reach him
    game.Press("max");
    // Max is carried over and held above the seat for a moment before he is let go, as a finger
    // would do it.
    game.Move("taxi/seat", 0.5f);
    game.Wait(0.2f);
    game.Release();
    game.Wait(0.5f);
    // The path shows that he hangs below the seat and was not just dropped near it.
    ASSERT_TRUE(game.Find("taxi/seat/max"));
  }

  const TestFolder folder;
};

TEST_F(CarsTest, WhoeverSitsInATaxiComesAlongIntoAnotherGame) {
  {
    TestGame town({.content = "content", .data = folder.path});
    Begin(town);
    ShareableVehicleTask* taxi = Call(town, "taxi");
    SeatMax(town);
    taxi->SetGameId(kHarbour);
    // With a game id set, leaving means going to that game. The state shows it at once, and the
    // five seconds below let the drive end.
    taxi->StartLeaveTheSceneProcess();
    EXPECT_EQ(taxi->VehicleState(), State::LeaveForAnotherGame);
    town.Wait(5);
    EXPECT_EQ(taxi->VehicleState(), State::Start) << "until the other game takes it over";
    town.Quit();
    EXPECT_THAT(town.Errors(), IsEmpty());
  }
  TestGame harbour({.content = "content", .data = folder.path, .app = "harbour"});
  Begin(harbour);
  harbour.Wait(5);
  EXPECT_EQ(harbour.Find("taxi")->Get<ShareableVehicleTask>()->VehicleState(), State::Wait);
  EXPECT_TRUE(harbour.Find("taxi/seat/max"));
  // Once the taxi has arrived, the order must be used up, or it would come again.
  EXPECT_FALSE(Find<PhoneSystemManager>()->HasScheduledTask());
}

TEST_F(CarsTest, PutAwayOnItsWayACarHasArrived) {
  TestGame game({.content = "content", .data = folder.path});
  Begin(game);
  ShareableVehicleTask* taxi = Call(game, "taxi");
  SeatMax(game);
  // The taxi already stands at its stop; this sends it through the drive again, so that the pause
  // below catches it moving.
  taxi->Execute(0);  // drives in anew
  game.Step(3);
  EXPECT_EQ(taxi->VehicleState(), State::Execute);
  game.Pause();
  game.Resume();
  // No time is played between pause and resume, so the change from Execute to Wait comes from the
  // pause itself and not from the drive.
  EXPECT_EQ(taxi->VehicleState(), State::Wait);

  game.Wait(1);
  SeatMax(game);
  taxi->SetGameId(kHarbour);
  taxi->StartLeaveTheSceneProcess();
  game.Step(3);
  taxi->Execute(0);  // back to just driving off: the first drive has no end any more
  EXPECT_EQ(taxi->VehicleState(), State::Left);
  game.Wait(4);
  // Even though the first drive was replaced on its way, the phone must end up free for the next
  // call.
  EXPECT_FALSE(Find<PhoneSystemManager>()->CurrentlyStartedTask);
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST_F(CarsTest, ABusGoesToItsStop) {
  TestGame game({.content = "content", .data = folder.path});
  Begin(game);
  SceneObject::Create("stop")->Add<BusStop>();
  // Measured before the strip opens, because the open strip moves the camera and the view has to
  // return to this height.
  const float height = game.Find("camera")->transform->Position().y;
  auto* people = Scenes::Get<MenuCharacter>();
  people->Show(0, true);
  game.Wait(1);
  const ShareableVehicleTask* bus = Call(game, "bus");
  EXPECT_EQ(bus->VehicleState(), State::Wait);
  EXPECT_NEAR(bus->transform->Position().x, BusStop::kPlace, 1e-3f);
  const Vector3 view = game.Find("camera")->transform->Position();
  EXPECT_NEAR(view.x, BusStop::kPlace, 1e-3f);
  EXPECT_NEAR(view.y, height, 1e-3f) << "it is not sunk any more";
  // The arriving bus closes the strip of people by itself; nothing in this test hides it.
  EXPECT_FALSE(people->isOpen);
}

// A car or an arrow may take the view along while the strip is open, rises or sinks.
TEST_F(CarsTest, TheStripOfPeopleLeavesTheViewToOthers) {
  TestGame game({.content = "content", .data = folder.path});
  Begin(game);
  auto* people = Scenes::Get<MenuCharacter>();
  const auto height = [&] { return game.Find("camera")->transform->Position().y; };
  const float street = height();
  const auto goUp = [&] {
    game.Tap("upButton");
    game.Wait(2);
    // More than 5 units up proves that the arrow has really moved the view, so that coming down
    // later means something.
    EXPECT_GT(height(), street + 5);
  };
  const auto expectStreet = [&] {
    people->Hide(-1, true);
    game.Wait(1);
    EXPECT_NEAR(height(), street, 1e-3f);
  };
  // The first round starts in the street, the second up above. In both the called taxi must bring
  // the view to the street, shifted by the offset of the open strip.
  for (const bool isUp : {false, true}) {
    if (isUp) goUp();
    people->Show(0, true);
    game.Wait(1);
    ShareableVehicleTask* taxi = Call(game, "taxi");
    EXPECT_NEAR(height(), street + people->maineCameraYSlideOffset, 1e-3f) << "or the strip would hide it";
    expectStreet();
    // The taxi has to be gone before the next round can call one again.
    taxi->StartLeaveTheSceneProcess();
    game.Wait(6);
  }
  for (const bool isOpen : {false, true}) {
    goUp();
    if (isOpen) people->Show(0, true);
    game.Wait(1);
    game.Tap("downButton");
    // Far less than the view needs to come down, so the strip rises while the arrow is still
    // moving the camera. Once it is hidden, the height must be that of the street, without a rest
    // of the offset.
    game.Wait(0.3f);
    people->Show(0, true);
    game.Wait(2);
    expectStreet();
  }
}

TEST_F(CarsTest, FingersDoNotReachThroughThem) {
  TestGame game({.content = "content", .data = folder.path});
  Begin(game);
  // Moved out of the way first; later he is carried to the second seat of the bus.
  game.Carry("max", {7, 3});
  const SceneObject* bus = Call(game, "bus")->object;
  game.Tap({3.9f, 5});
  game.Wait(1);
  EXPECT_TRUE(IsIn("Town")) << "the door to the playroom is behind it";
  const SceneObject* apple = game.Find("apple");
  game.Carry(apple, {-3, 3.5f});
  // Dropped where the bus stands, the apple must be drawn before it, or it would be lost from
  // sight behind the bus.
  EXPECT_TRUE(IsInFront(apple->Get<SortingGroup>(), bus->Get<SortingGroup>()));
  game.Carry("max", "bus/secondSeat");
  EXPECT_TRUE(game.Find("bus/secondSeat/max"));
}

TEST_F(CarsTest, StopBesideWhatIsParked) {
  TestGame game({.content = "content", .data = folder.path});
  Begin(game);
  const Transform* parked = game.Find("car")->transform;
  game.Find("car")->transform->SetPosition({-1, parked->Position().y, 0});
  game.Step();
  const Transform* taxi = Call(game, "taxi")->transform;
  // With the parked car at -1, a gap of 4.5 and a limit of 7 leave the taxi the places from 3.5 to
  // 7 or from -7 to -5.5.
  EXPECT_GT(std::abs(taxi->Position().x - parked->Position().x), 4.5f);
  EXPECT_LT(std::abs(taxi->Position().x), 7) << "still in view";
}

TEST_F(CarsTest, TakeTheViewDownFromTheTreetop) {
  TestGame game({.content = "content", .data = folder.path});
  Begin(game);
  const auto goUp = [&] {
    game.Tap("upButton");
    game.Wait(1.5f);
    // Sliding is switched off up there, so both the height and this switch have to be back to
    // normal once the view is down.
    EXPECT_TRUE(CurrentRoom()->disableSlide);
  };
  const auto isDown = [&] {
    // Long enough for the slower sleigh too, for both its coming and its leaving.
    game.Wait(20);
    return !CurrentRoom()->disableSlide && std::abs(game.Find("camera")->transform->Position().y - 5) < 0.01f;
  };
  goUp();
  ShareableVehicleTask* taxi = Call(game, "taxi");
  EXPECT_TRUE(isDown());
  taxi->GoToEndPosition(0);
  game.Wait(5);
  // Brings the view to a known place in the street before the arrow is used again.
  game.Look({0, 5});
  goUp();
  ShareableVehicleTask* sleigh = Call(game, "santa_sleigh_vehicle");
  EXPECT_TRUE(isDown());
  game.Look({0, 5});
  goUp();
  sleigh->GoToEndPosition(0);
  // Here the view must come down for a vehicle that leaves, not only for one that arrives.
  EXPECT_TRUE(isDown());
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST_F(CarsTest, ACarComesOutOfItsGarageIntoTheStreet) {
  TestGame game({.content = "content", .data = folder.path});
  Begin(game);
  Enter(game, "Kitchen");
  ShareableVehicleTask* car = Call(game, "garagecar");
  EXPECT_EQ(car->VehicleState(), State::Wait);
  car->GoToEndPosition(0);
  // The car takes the view along from the kitchen into the town, and the task goes on there. It is
  // looked up anew below, since the one from the kitchen may be gone with its room.
  Arrive(game, "Town");
  game.Wait(5);
  const SceneObject* outside = game.Find("garagecar");
  EXPECT_EQ(outside->Get<ShareableVehicleTask>()->VehicleState(), State::Wait);
  EXPECT_NEAR(outside->transform->Position().y, 1.961f, 1e-3f);
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST_F(CarsTest, HaveTheirRoofsAboveWhoeverSitsInThem) {
  // Hair may stand out above the roof by this much and still pass.
  constexpr float kTallHair = 0.1f;  // units
  TestGame game({.content = "content"});
  Begin(game);
  for (const std::string name :
       {"taxi", "postcar", "pizza_vehicle", "garagecar", "ambulance", "bus", "shuttleBus", "gondolaPlace"}) {
    SceneObject* vehicle = game.Put(name, {0, 3});
    // The upper edge of the picture called front is taken as the roof. It is measured once, as the
    // vehicle stays where it was put.
    const float roof = game.Find(name + "/front")->Get<SpriteRenderer>()->WorldBounds().Max().y;
    int guests = 0;
    for (Socket* seat : vehicle->AllBelow<Socket>()) {
      // Each seat gets a new guest, who is destroyed before the next one, so nobody is in the way
      // and a seat that refuses her is simply passed over.
      SceneObject* anna = game.Put("anna", {7, 3});
      if (seat->TryToReceive(anna)) {
        ++guests;
        game.Wait(0.5f);
        const SpriteRenderer* hair = anna->GetBelow<CharacterHair>()->front;
        EXPECT_LT(hair->WorldBounds().Max().y, roof + kTallHair) << name << ", " << seat->Name();
      }
      DestroyNow(anna);
    }
    // If no seat took anyone, no roof was compared, and the loop would have passed for nothing.
    EXPECT_GT(guests, 0) << name;
    DestroyNow(vehicle);
  }
}

TEST_F(CarsTest, NothingElseIsHeardWhileTheSleighFlies) {
  TestGame town({.content = "content"});
  Begin(town);
  const auto* street = town.Find("Background sound")->Get<AudioSource>();
  EXPECT_TRUE(street->IsPlaying());
  const auto* sleigh = Call(town, "santa_sleigh_vehicle");
  EXPECT_FALSE(street->IsPlaying());
  // The sleigh needs longer than the four seconds in Call, so it is still flying when the silence
  // is checked. The street must be heard again as soon as it waits.
  ASSERT_TRUE(town.WaitUntil([&] { return sleigh->VehicleState() == State::Wait; }, 20));
  EXPECT_TRUE(street->IsPlaying());
}

}  // namespace
