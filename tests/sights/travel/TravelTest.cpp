/*
 * Tries the ways out of the Station, and the seats people are called to, mostly where something
 * refuses: a room that does not exist, a game that will not open, a seat that is taken. After a
 * refusal people, things and view have to be back where they were, and the save may not name a
 * destination. Failures of the device come from replacing it through Device::Use, other cases from
 * changing fields of the room's components. The door with a code is tested in a game of its own.
 */
#include <gmock/gmock.h>

#include "engine/device/Device.h"
#include "engine/text/TextMesh.h"
#include "framework/interaction/Clickable.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/navigation/WayOut.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/rooms/SaveManager.h"
#include "sights/travel/DoorWithDigitsPin.h"
#include "sights/travel/FakeShuttleBus.h"
#include "sights/travel/GondolaLift.h"
#include "sights/travel/MetroCanvas.h"
#include "sights/travel/MetroHandler.h"
#include "sights/travel/StreetWindowCleanerElevator.h"
#include "sights/travel/TransferCharacterToSocket.h"
#include "sights/travel/TransferDraggableWithSpawnPoint.h"
#include "tests/Visits.h"
#include "town/menus/MenuCharacter.h"
#include "town/menus/MenuManager.h"

namespace {

class Travel : public VisitTest {
 protected:
  Travel() : VisitTest("Station") {}

  // Where somebody sits; nullptr where nobody does.
  const SceneObject* WhoIsIn(const char* seat) {
    const auto* socket = game.Get<Socket>(seat);
    return socket->Count() > 0 ? socket->ElementAt(0)->object : nullptr;
  }
};

// The first argument of GoOut, which says whose room is meant.
constexpr int kTown = 1, kHarbour = 2;

// On the device until somebody wants to open it.
struct BrokenGame : Device {
  // Copies the device in use, so whatever a test has already set on it is kept.
  explicit BrokenGame(const Device& other) : Device(other) {}
  bool IsInstalled(std::string_view) const override { return true; }
  bool OpenApp(std::string_view) override { return false; }
};

// Three refusals that come at different points: no such room, a game that is not installed, and
// one that is installed but does not open. In none of them may the callback run, since it would
// set something moving that cannot arrive.
TEST_F(Travel, NothingLeavesForARoomThatCannotBeReached) {
  int leaving = 0;
  const auto leave = [&] { ++leaving; };
  EXPECT_FALSE(GoOut(kTown, "Nowhere", 0, leave));
  EXPECT_FALSE(GoOut(kHarbour, "Station", 0.5f, leave)) << "it is not on the device";
  Device::Use(std::make_unique<BrokenGame>(Device::Get()));
  EXPECT_FALSE(GoOut(kHarbour, "Station", 0.5f, leave));
  EXPECT_EQ(leaving, 0);
  EXPECT_EQ(Find<SaveManager>()->commonJson.GoToRoomInfo.roomName, "") << "the next start would lead there";

  // Copying into a plain Device leaves the overrides of BrokenGame behind. The copy is finished
  // before Use puts it in place of the device it was made from.
  Device::Use(std::make_unique<Device>(Device::Get()));
  Device::Get().pretendedApps.insert("harbour");
  EXPECT_TRUE(GoOut(kHarbour, "Station", 0.5f, leave));
  EXPECT_EQ(leaving, 1);
  EXPECT_EQ(Find<SaveManager>()->commonJson.GoToRoomInfo.roomName, "Station");
}

TEST_F(Travel, ATrainThatCannotLeaveBringsEverybodyBack) {
  // IsInstalled says yes, so the harbour can be chosen on the map, and the journey fails at its
  // last step, when everybody is already aboard.
  Device::Use(std::make_unique<BrokenGame>(Device::Get()));
  game.Look("departures");
  game.Tap("ticketMachine");
  game.Wait(0.5f);
  game.Tap("departures");
  game.Wait(0.5f);
  game.Tap("blueLine");
  game.Wait(0.5f);
  game.Tap("harbourMarker");
  // Long enough for the train to come in, so that its seat can be taken and its door tapped.
  game.Wait(13);
  auto* seat = game.Get<Socket>("trainSeat");
  ASSERT_TRUE(seat->TryToReceive(game.Find("emil")));
  game.Tap("trainDoor");
  game.Wait(8);
  EXPECT_EQ(seat->Count(), 0);
  EXPECT_GT(game.Find("emil")->transform->Position().x, 20) << "on the platform";
  // A destination left behind would still count after the passengers are back on the platform.
  EXPECT_EQ(Find<SaveManager>()->MetroDestinationBundleId(), "");
  game.Tap("departures");
  game.Wait(0.5f);
  EXPECT_TRUE(game.Find("closeMap")) << "she can choose again";
}

// Content may say which marker is this game's.
TEST_F(Travel, TheOwnMarkerStaysOnTheMap) {
  // The map is closed at this point, so it and its markers have to be looked for among inactive
  // objects as well.
  auto* map = Scenes::Get<MetroCanvas>(Inactive::Include);
  const auto markers = map->object->AllBelow<MetroGameMarker>(Inactive::Include);
  map->currentMarker = markers.front();
  // Noted before the map opens, because opening it and choosing a line are the steps that might
  // move the marker elsewhere.
  const Transform* line = markers.front()->transform->Parent();
  map->EnableCanvas();
  map->lines.front().lineButton->onClick();
  EXPECT_EQ(markers.front()->transform->Parent(), line);
}

TEST_F(Travel, ARideThatLeadsNowhereEndsWhereItBegan) {
  const auto height = [] { return Find<RoomManager>()->GameCameraController().WorldPosition().y; };
  const float street = height();
  game.Look("gondolaLever");
  game.Tap("gondolaLever");
  game.Wait(5);
  // Makes sure that the pause below interrupts a ride that is under way.
  EXPECT_GT(height(), street + 1);
  game.Pause();
  game.Resume();
  game.WaitUntil(PlayedRoom);
  // Exact, because the view has to be put back to its height and not left somewhere near it.
  EXPECT_EQ(height(), street) << "she was called away";
  game.Get<GondolaLift>("gondola")->goToRoomName = "Nowhere";
  game.Tap("gondolaLever");
  // Time for the way up, the refusal and the way back.
  game.Wait(12);
  EXPECT_EQ(height(), street) << "there is no such room";
}

TEST_F(Travel, TheBellCallsWhomTheSeatWants) {
  auto* counter = game.Get<TransferCharacterToSocket>("ticketCounter");
  // Nobody in the room fits this type, so the bell has to do nothing at all.
  counter->selectedCharacterType = TransferCharacterToSocket::teenFemale;
  game.Tap("ticketBell");
  game.Wait(0.5f);
  EXPECT_EQ(WhoIsIn("clerkSeat"), nullptr) << "there is none";

  counter->selectedCharacterType = TransferCharacterToSocket::adultMale;
  const std::string bench = game.HolderOf("oskar");
  bool isOpen = false;
  // The handler reads isOpen through a reference at each question, so changing the variable below
  // opens the seat without registering anything new.
  counter->socket->shouldReceiveSocketHandler += {counter, [&] { return isOpen; }};
  game.Tap("ticketBell");
  game.Wait(0.5f);
  EXPECT_EQ(game.HolderOf("oskar"), bench) << "whoever is refused stays where he was";

  isOpen = true;
  game.Tap("ticketBell");
  game.Wait(0.5f);
  EXPECT_EQ(WhoIsIn("clerkSeat"), game.Find("oskar"));
  // Asks for another type while oskar sits there: the newcomer may not push him out.
  counter->selectedCharacterType = TransferCharacterToSocket::kidMale;
  game.Tap("ticketBell");
  game.Wait(0.5f);
  EXPECT_EQ(WhoIsIn("clerkSeat"), game.Find("oskar")) << "the seat is taken";
}

TEST_F(Travel, TheBellCallsABabyOutOfTheStripOfPeople) {
  auto* strip = Find<MenuManager>()->menuCharacter.Get();
  game.Get<TransferCharacterToSocket>("ticketCounter")->selectedCharacterType =
      TransferCharacterToSocket::babyFemale;
  SceneObject* baby = game.Put("mimi", {0, 3});
  // The strip has to show the baby's own category before she is added to it.
  strip->Show(baby->Get<CharacterController>()->GetShareableCategory(), false);
  game.Wait(1);
  strip->AddCharacter(baby->Get<Draggable>());
  // The point of the test: in the strip she is inactive, and the bell has to find her there even
  // after the strip is hidden.
  ASSERT_FALSE(baby->IsActive());
  strip->Hide();
  game.Wait(1);
  game.Tap("ticketBell");
  game.Wait(0.5f);
  EXPECT_EQ(WhoIsIn("clerkSeat"), baby);
}

TEST_F(Travel, ABusWithPeopleInItLeavesWithTheLastOfThemAfterALoad) {
  // How far the bus is from its stop, sideways. Looks the bus up at each call, because the test
  // changes rooms in between.
  const auto distance = [&] {
    return std::abs(game.Find("shuttleBus")->transform->Position().x -
                    game.Get<FakeShuttleBus>("shuttleBus")->destinationPosition.x);
  };
  EXPECT_GT(distance(), 10) << "an empty one is away";
  // The empty bus has driven off, so it is put back at the stop by hand before somebody gets in.
  game.Find("shuttleBus")->transform->SetPosition({-0.9f, 0.75f});
  ASSERT_TRUE(game.Get<Socket>("busSeat")->TryToReceive(game.Find("emil")));
  GoTo(game, "Square");
  GoTo(game, "Station");
  game.Wait(4);
  // With emil aboard it has to wait at the stop after the load; it leaves once he is carried out.
  EXPECT_LT(distance(), 0.1f);
  game.Carry("emil", {3, 2});
  game.Wait(4);
  EXPECT_GT(distance(), 10);
}

TEST_F(Travel, NothingIsSentToARoomThatDoesNotExist) {
  auto* chute = game.Get<TransferDraggableWithSpawnPoint>("chute");
  chute->goToRoom = "Nowhere";
  game.Look("chute");
  game.Carry("suitcase", "chute");
  game.Wait(3);
  // The suitcase stays in the chute instead of getting lost on the way to a room that is not
  // there.
  EXPECT_EQ(game.HolderOf("suitcase"), "chute");
  EXPECT_TRUE(IsIn("Station"));
}

TEST_F(Travel, APlatformWithOneFloorStays) {
  auto* cleaners = game.Get<StreetWindowCleanerElevator>("cleaners");
  cleaners->floorCount = 1;
  const float height = cleaners->verticalTarget->Position().y;
  game.Look("cleanerLever");
  game.Tap("cleanerLever");
  game.Wait(1.5f);
  // Exact, so that even a small start of a ride would show.
  EXPECT_EQ(cleaners->verticalTarget->Position().y, height);
}

TEST(CodeDoor, OpensWhileItsWheelsShowTheCode) {
  TestGame game{{.content = "content"}};
  Enter(game, "Club");
  game.Look("codeDoor");
  // Includes inactive objects, since the shelf is switched off while the door is shut.
  const auto isOpen = [&] { return game.Find("closetShelf", Inactive::Include)->IsActiveInHierarchy(); };
  const auto turnToCode = [&] {
    const std::string code = game.Get<TextMesh>("codeSign")->text;  // "4 7 1"
    ASSERT_EQ(code.size(), 5u);
    for (int i = 0; i < 3; ++i) {
      const std::string wheel = "wheel" + std::to_string(i + 1);
      EXPECT_EQ(game.Get<TextMesh>(wheel)->text, "0");
      // The digits stand at 0, 2 and 4 of the text. For "4 7 1" the first wheel gets four taps,
      // from 0 to 4, and before each tap the door must still be shut. A digit 0 needs no tap.
      for (char shown = '0'; shown < code[std::size_t(i) * 2]; ++shown) {
        EXPECT_FALSE(isOpen());
        game.Tap(wheel);
      }
      EXPECT_EQ(game.Get<TextMesh>(wheel)->text, code.substr(std::size_t(i) * 2, 1));
    }
  };
  turnToCode();
  EXPECT_TRUE(isOpen());
  game.Tap("wheel2");
  // Opening shows at once, shutting takes a moment.
  game.Wait(1);
  EXPECT_FALSE(isOpen());
  // With the tap above these make ten, a full turn: a 7 went to 8 and comes round to 7 again.
  for (int i = 0; i < 9; ++i) game.Tap("wheel2");  // 9 is followed by 0
  game.Wait(1);
  EXPECT_TRUE(isOpen());

  // The next visit has another code, and the first tap shuts the door.
  GoTo(game, "Arcade");
  GoTo(game, "Club");
  game.Look("codeDoor");
  EXPECT_TRUE(isOpen());
  game.Tap("wheel1");
  game.Wait(1);
  EXPECT_FALSE(isOpen());
  // Again ten taps together with the one above, back to the 0 that turnToCode expects of each
  // wheel.
  for (int i = 0; i < 9; ++i) game.Tap("wheel1");
  turnToCode();
  EXPECT_TRUE(isOpen());

  // Without its holder it checks nothing.
  SceneObject* bare = SceneObject::Create("bare");
  auto* door = bare->Add<DoorWithDigitsPin>();
  door->digitPinText = bare->Add<TextMesh>();
  door->digits = {{door->digitPinText, bare->Add<Clickable>()}};
  game.Step();
  EXPECT_THAT(game.Errors(),
              testing::ElementsAre(testing::HasSubstr("DahatHolderBool on this SceneObjectbare")));
}

}  // namespace
