/*
 * Plays the street room and its garage in a running game and looks at what is left after taps,
 * pauses, restarts and changes of room. Tests on Plaza begin in that room, those on Garage in a
 * game that their fixture builds itself. They act through `game` and now and then set a
 * component's fields directly, with steps and waits in between because results take frames to
 * arrive. Pointers stay in use across Pause and Resume, but after a Restart objects are looked up
 * again.
 */
#include <gmock/gmock.h>

#include "engine/device/Device.h"
#include "engine/device/Settings.h"
#include "engine/drawing/Camera.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/objects/Copy.h"
#include "engine/physics/Collider2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/interaction/SocketTagValues.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/rooms/RoomSaver.h"
#include "framework/rooms/SaveManager.h"
#include "sights/streets/CarService.h"
#include "sights/streets/HelipadPanel.h"
#include "sights/travel/StreetPopUp.h"
#include "tests/Visits.h"
#include "tests/sights/streets/maps/SmallMap.h"
#include "town/components/Limbs.h"
#include "town/errands/GarageVehicleTask.h"

namespace {

// Asks for the controller at each call instead of keeping it, so it still fits after a restart or
// a change of room.
MainCameraController& View() { return Find<RoomManager>()->GameCameraController(); }

class Plaza : public VisitTest {
 protected:
  Plaza() : VisitTest("Plaza") {}

  // Keeps the height the view has and lets two frames pass, so that a following tap meets the
  // moved view.
  void ShowPlace(float x) {
    View().FreeMoveCamera({x, View().WorldPosition().y});
    game.Step(2);
  }
};

TEST_F(Plaza, ASaveLeavesNoDeadButtons) {
  ShowPlace(17);
  game.Tap("crosswalkButton");
  game.Wait(0.3f);
  auto* button = game.Get<Clickable>("crosswalkButton");
  EXPECT_FALSE(button->clickableCollider->IsEnabled());
  // The check above shows that the pause falls into the time when the button is off. The resumed
  // game has to show the end of the sequence: button on, green there, yellow gone.
  game.Pause();
  game.Resume();
  game.Step();
  EXPECT_TRUE(button->clickableCollider->IsEnabled());
  EXPECT_TRUE(game.FindIfAny("crosswalk/green"));
  EXPECT_FALSE(game.FindIfAny("crosswalk/yellow"));
}

TEST_F(Plaza, AWindowStaysInViewAndIsNoPartOfASave) {
  auto* signs = game.Get<StreetPopUpHandler>("posters");
  const Transform* poster = game.Find("lighthousePoster")->transform;
  signs->GenerateNewWindow({100, -50}, poster);
  // Asked for in the same frame as the first, so it has to be refused before any step has passed.
  signs->GenerateNewWindow({0, 5}, poster);
  game.Step();
  const auto windows = game.Find("posters")->AllBelow<StreetPopUp>();
  ASSERT_EQ(windows.size(), 1u) << "one at a time";
  const Vector2 place = Camera::Main()->ScreenToWorld(windows[0]->transform->Position().XY());
  // The first window was asked for at x = 100, far to the right, and has to be pulled back to 2.5
  // short of the right edge. With the view at 10 and a size of 16 that is 10 + 8 - 2.5 = 15.5.
  EXPECT_NEAR(place.x, View().WorldPosition().x + View().CameraSize() / 2 - 2.5f, 0.01f);
  EXPECT_NEAR(place.y, 1.25f, 0.01f);
  signs->DestroyEveryPopUp();
  // No step lies between this and the destruction above, so windows that are on their way out must
  // not count as open.
  signs->GenerateNewWindow({0, 5}, poster);
  EXPECT_TRUE(game.Find("posters")->GetBelow<StreetPopUp>()) << "the next one may open at once";
  game.Restart();
  Enter(game, "Plaza");
  EXPECT_FALSE(game.Find("posters")->GetBelow<StreetPopUp>());
}

TEST_F(Plaza, TheViewGoesAroundTheCornerOnceAndComesToRestBeforeASave) {
  ShowPlace(24);
  game.Wait(3);
  const float behind = View().WorldPosition().x;
  EXPECT_GT(behind, 60);
  game.Wait(3);
  // Compared exactly: the view has to be at rest, not merely close to its place.
  EXPECT_EQ(View().WorldPosition().x, behind) << "it does not turn back by itself";

  auto* ball = game.Get<Draggable>("ball");
  ball->transform->SetPosition({behind, 5});
  game.Press("ball");
  game.Move({behind, 6}, 0.2f);
  // The ball is still held when the view is sent back, and it has to be off while the view
  // travels. The pause below comes during that journey; nobody calls Release, yet afterwards the
  // ball is on again and has dropped from 6 to below 2.
  ShowPlace(55);
  EXPECT_FALSE(ball->IsEnabled());
  game.Pause();
  game.Resume();
  game.Wait(1);
  EXPECT_TRUE(ball->IsEnabled());
  EXPECT_LT(ball->transform->Position().y, 2) << "it has fallen";
}

TEST_F(Plaza, AHelicopterLandsAlsoWhenItsFlightsAreCutOff) {
  auto* panel = game.Get<HelipadPanel>("helipad");
  panel->waitBetweenAnimations = 1;
  panel->LiftOff();
  game.Wait(6);
  const Transform* helicopter = game.Find("bigHelicopter")->transform;
  // Cuts the flight off from outside. The landing may not wait for an end that does not come, so
  // five seconds later the helicopter stands on its place and the blades can be tapped.
  panel->helicopterFlyingProgressDisplay->Revert();
  game.Wait(5);
  EXPECT_NEAR(helicopter->LocalPosition().x, 2.23f, 0.01f);
  EXPECT_NEAR(helicopter->LocalPosition().y, 3.52f, 0.01f);
  EXPECT_TRUE(panel->bladesButton->IsEnabled());
}

TEST_F(Plaza, ALookThatIsNoLongerThereIsTheLastOne) {
  Settings::SetInt("HelicopterPimpColor", 99);
  Settings::SetInt("HelicopterPimpSticker", -3);
  GoTo(game, "Square");
  // Set again in the Square, so that the Plaza is entered with 99 whatever the first change of
  // room did to the setting.
  Settings::SetInt("HelicopterPimpColor", 99);
  GoTo(game, "Plaza");
  game.Wait(1);
  const Color paint = game.Get<SpriteRenderer>("bigHelicopter/body")->color;
  // 0xe2 is 226, so about 0.886; the tolerance of 0.02 is some five steps of 255.
  EXPECT_NEAR(paint.b, 0xe2 / 255.0f, 0.02f) << "lilac";
}

TEST_F(Plaza, ABubbleOpensAGameThatIsOnTheDevice) {
  // Has to be there before the tap, which decides between leaving for the other game and opening a
  // window.
  Device::Get().pretendedApps.insert("harbour");
  ShowPlace(12);
  game.Tap("harbourBubble");
  game.Step();
  EXPECT_EQ(Find<SaveManager>()->commonJson.GoToRoomInfo.roomName, "Bubble");
  EXPECT_FALSE(game.Find("bubbles")->GetBelow<StreetPopUp>());
}

TEST_F(Plaza, ARiderIsLooseWhenSheHasSteppedOff) {
  auto* board = game.Get<Draggable>("skateboard");
  ASSERT_TRUE(game.Get<Socket>("boardPlace")->TryToReceive(game.Find("vera")));
  game.Wait(1);
  // With a rider on it the board loses its SHELF tag, and gets it back at the end of the test when
  // she has been carried off.
  EXPECT_FALSE(board->Get<SocketHandlerBase>()->HasTag(SocketTagValues::SHELF())) << "nobody shelves her";
  game.Restart();
  Enter(game, "Plaza");
  // The load has to restore the hold on her limbs too, or carrying her away would have nothing to
  // release.
  EXPECT_TRUE(game.Get<Limbs>("vera")->Frozen());
  game.Carry("vera", {6, 2});
  game.Wait(1);
  EXPECT_FALSE(game.Get<Limbs>("vera")->Frozen());
  EXPECT_TRUE(game.Get<SocketHandlerBase>("skateboard")->HasTag(SocketTagValues::SHELF()));
}

TEST_F(Plaza, AMapLeadsToGamesThatAreOnTheDevice) {
  Device::Get().pretendedApps.insert("harbour");
  SceneObject* stage = SceneObject::CreateTemplate("map");
  // Makes a named child of the stage with a RectTransform, which the markers need for their
  // anchored positions.
  const auto add = [&](const char* name) {
    SceneObject* control = SceneObject::CreateTemplate(name, stage->transform);
    control->Add<RectTransform>();
    return control;
  };
  stage->Add<Canvas>();
  auto* map = stage->Add<SmallMap>();
  const auto* signs = game.Get<AppStatusController>("harbourBubble");
  // The numbers are indices into the app data borrowed from the bubble, while gameButtons is
  // filled in order: gameButtons[0] has index 0 and gameButtons[1] has index 2.
  for (const int number : {0, 2}) {
    SceneObject* button = add(number == 0 ? "toHarbour" : "toTown");
    button->Add<Image>();
    map->gameButtons.emplace_back(button->Add<Button>());
    auto* status = button->Add<AppStatusController>();
    status->appInfoData = signs->appInfoData;
    status->currentSelectedIndex = number;
  }
  SceneObject* marker = add("marker");
  marker->Add<Image>();
  marker->Add<Button>();
  map->destinationMarker = marker->Get<RectTransform>();
  map->originMarker = add("origin")->Get<RectTransform>();
  map->originImage = add("originIcon")->Add<Image>();
  map->destinationImage = add("destinationIcon")->Add<Image>();
  map->appControllerParent = game.Find("posters")->transform;
  // Comes after the last field is filled, so the map comes to life with its buttons, markers and
  // images in place.
  BringToLife(stage);
  map->EnableMap();
  EXPECT_EQ(map->destinationMarker->AnchoredPosition().y, 600) << "nothing is chosen yet";
  map->gameButtons[0]->onClick();
  ASSERT_TRUE(game.WaitUntil([&] { return map->destinationMarker->AnchoredPosition().y == 0; }));
  // The marker is a button itself: the first click slid it from 600 to 0, this one confirms the
  // choice, which SmallMap notes before passing it on.
  marker->Get<Button>()->onClick();
  EXPECT_EQ(map->chosen, "harbour");
  EXPECT_FALSE(map->Get<Canvas>()->IsEnabled());
}

// --- the garage ---

class Garage : public testing::Test {
 protected:
  Garage() {
    Enter(game, "MainMenu");  // it publishes the cars
    GoTo(game, "Garage");
  }

  // Returns nothing because ASSERT_TRUE needs a void function. The four seconds let the car finish
  // driving in, as callers compare its height.
  void CallCar() {
    game.Tap("handScanner");
    ASSERT_TRUE(game.WaitUntil([&] { return game.FindIfAny("Garage/garagecar"); }));
    game.Wait(4);
  }

  // Initialised before the constructor's body, which already enters rooms with it.
  TestGame game{{.content = "content"}};
};

TEST_F(Garage, CarsThatAreOnlyLookedAtStayInTheTown) {
  const auto* service = game.Get<CarService>("carService");
  ASSERT_EQ(service->previewVehicles.size(), 2u);
  EXPECT_TRUE(service->previewVehicles[0] && service->previewVehicles[1]);
  game.Pause();
  game.Resume();
  game.Step();
  EXPECT_TRUE(service->previewVehicles.at(1)) << "she can go on leafing";
  GoTo(game, "Square");
  // No car was called here, only previewed, and still the task can be loaded from another room.
  EXPECT_TRUE(CurrentRoom()->RoomSaver().LoadShareableTask("garagecar"));
}

TEST_F(Garage, TheServiceForgetsACarThatThePhoneSendsAway) {
  CallCar();
  auto* car = game.Get<GarageVehicleTask>("Garage/garagecar");
  car->Cancel();
  car->StartLeaveTheSceneProcess();
  game.Wait(4);
  const auto* service = game.Get<CarService>("carService");
  EXPECT_TRUE(service->handScanButton->clickableCollider->IsEnabled());
  EXPECT_EQ(service->previewVehicles.size(), 2u);
  // The second call shows that the scanner really works again, and the height that the new car
  // stops where a car should.
  CallCar();
  EXPECT_NEAR(game.Find("Garage/garagecar")->transform->Position().y, 3.56f, 0.01f);
}

TEST_F(Garage, TheLeverHasTwoHeightsHoweverQuicklyItIsPulled) {
  CallCar();
  for (int pulls = 0; pulls < 3; ++pulls) {
    game.Tap("platformLever");
    game.Wait(0.25f);
  }
  game.Wait(1.5f);
  // A car arrives at 3.56, so this is one lift of 0.9. Three pulls go up, down and up; since they
  // follow each other after 0.25 seconds, a lift that counted from wherever the platform just was
  // would end elsewhere.
  EXPECT_NEAR(game.Find("Garage/garagecar")->transform->Position().y, 4.46f, 0.01f);
}

}  // namespace
