/*
 * Walks through the town with simulated ad kits and checks when a page or the strip appears and
 * what keeps it away. A change of room counts towards a page when
 * RoomNavigator::NavigationHasBeenMade is raised, so GoThroughDoors raises it before each walk,
 * while a bare GoTo does not. Ads are recognised by the objects they put into the scene. The last
 * test needs no town and builds its own few objects around a shared counter.
 */
#include "engine/audio/AudioListener.h"
#include "engine/scenes/Resources.h"
#include "framework/interaction/Draggable.h"
#include "framework/navigation/RoomNavigator.h"
#include "framework/shell/RefCountedHideBehaviour.h"
#include "market/advertising/networks/simulated/SimulatedKits.h"
#include "market/advertising/places/BannerAdDraggableBehaviour.h"
#include "market/advertising/places/BlackBorderBehaviour.h"
#include "market/advertising/places/InterstitialAdHandler.h"
#include "tests/Visits.h"
#include "town/gifts/DailyGiftManager.h"

using testing::IsEmpty;

namespace {

// The town as somebody sees it who starts it with ads.
struct AdPlacesTest : testing::Test {
  AdPlacesTest() {
    UseSimulatedKits();
    Enter(game, "Kitchen");
  }

  bool Sees(const char* ad) const { return game.FindIfAny(ad); }
  void GoThroughDoors(int count) {
    // The flag is raised anew for each walk, because a walk that counts takes it down. An even
    // count ends in the room where it began.
    for (int i = 0; i < count; ++i) {
      *RoomNavigator::NavigationHasBeenMade = true;
      GoTo(game, IsIn("Kitchen") ? "Town" : "Kitchen");
    }
  }

  TestGame game{{.content = "content"}};
};

TEST_F(AdPlacesTest, APageComesAfterEveryFifthDoor) {
  for (int i = 0; i < 6; ++i) GoTo(game, IsIn("Kitchen") ? "Town" : "Kitchen");
  EXPECT_FALSE(Sees("testAd")) << "nobody has gone through a door";
  GoThroughDoors(4);
  EXPECT_FALSE(Sees("testAd"));
  *RoomNavigator::NavigationHasBeenMade = true;
  // The album leaves the flag raised, so the walk back to the kitchen uses it and becomes the
  // fifth after the four above.
  GoTo(game, "AlbumRoomAsset");
  EXPECT_TRUE(*RoomNavigator::NavigationHasBeenMade) << "this one does not count";
  GoTo(game, "Kitchen");
  EXPECT_TRUE(Sees("testAd"));
}

TEST_F(AdPlacesTest, PagesWaitForWhoeverWantsPeace) {
  {
    // The fifth door falls into the time of this handle. Its page is dropped and not put off:
    // after the release four more doors bring nothing, and it takes a fifth to see one.
    const auto peace = ManagerRunner::FindManagerRunner()->DoNotInterrupt.GetHandle();
    GoThroughDoors(5);
    EXPECT_FALSE(Sees("testAd"));
  }
  GoThroughDoors(4);
  EXPECT_FALSE(Sees("testAd"));
  GoThroughDoors(1);
  EXPECT_TRUE(Sees("testAd"));
}

TEST_F(AdPlacesTest, APageOfOurOwnFollowsOnFourOthers) {
  Resources::Load<CustomAdPriority>("CustomAdPriority")->OverriteLocallyVaue(true);
  // Four rounds of five doors bring four ordinary pages, and the twenty-fifth door brings our own.
  // Each page is closed before the walk goes on.
  for (int i = 0; i < 4; ++i) {
    GoThroughDoors(5);
    game.Tap("testAd/close");
    game.Step(2);
  }
  GoThroughDoors(5);
  game.Step(2);
  EXPECT_FALSE(Sees("testAd"));
  EXPECT_EQ(AudioListener::Current()->volume, 0);
  game.Tap("ownAd/close");
  game.Step(2);
  EXPECT_FALSE(Sees("ownAd"));
  EXPECT_EQ(AudioListener::Current()->volume, 1);
}

TEST_F(AdPlacesTest, APresentIsUnpackedBeforeAnyPage) {
  // One more change that counts would bring a page. The present uses up the raised flag, and no
  // page may have come by then.
  GoThroughDoors(4);
  *RoomNavigator::NavigationHasBeenMade = true;
  Find<DailyGiftManager>()->TryToCollectGift();
  ASSERT_TRUE(game.WaitUntil([] { return !*RoomNavigator::NavigationHasBeenMade; }));
  EXPECT_FALSE(Sees("testAd"));
}

TEST_F(AdPlacesTest, ThingsThatAreHeldHighHideTheStrip) {
  EXPECT_TRUE(Sees("testBanner"));
  // The limit is 7.5: the cup hides the strip at 8 and gives it back at 6. The waits leave time
  // for the change.
  BannerAdDraggableBehaviour::Create(Scenes::Get<BannerAdHandler>(), 7.5f);
  game.Press("cup");
  game.Move({0, 8}, 0.5f);
  game.Wait(0.3f);
  EXPECT_FALSE(Sees("testBanner"));
  game.Move({0, 6}, 0.5f);
  game.Wait(0.3f);
  EXPECT_TRUE(Sees("testBanner"));
}

TEST_F(AdPlacesTest, TheBandHoldsBackWhateverIsHeld) {
  const float edge = 9.32f;
  // Two fingers hold one thing each, so that the band is seen to stop both and not just the first.
  // They aim at 9.8, above the edge.
  game.Press("cup", 0);
  game.Press("apple", 1);
  game.Move({-2, 9.8f}, 0.5f, 0);
  game.Move({2, 9.8f}, 0.5f, 1);
  for (const char* name : {"cup", "apple"}) {
    EXPECT_LT(game.Get<Draggable>(name)->GetHighestPoint(), edge) << name;
  }
}

TEST_F(AdPlacesTest, TheStripIsThereAgainWhenTheGameBeginsAnew) {
  ManagerRunner::FindManagerRunner()->ReloadGame();
  // The strip must not survive the reload. It returns once a room has been reached again.
  game.Step(3);
  EXPECT_FALSE(Sees("testBanner"));
  Arrive(game, "Kitchen");
  game.Wait(0.5f);
  EXPECT_TRUE(Sees("testBanner"));
}

// Where there is no menu button the strip would lie on the buttons that lead out.
TEST_F(AdPlacesTest, RoomsWithoutMenuButtonHaveNoStrip) {
  const auto* strip = Scenes::Get<BannerAdHandler>();
  const auto* page = Scenes::Get<InterstitialAdHandler>();
  const auto* band = Scenes::Get<BlackBorderBehaviour>();
  for (Room* room : Find<RoomManager>()->Rooms) {
    const bool hasButton =
        room->menuPreset == MenuPreset::GamePlay || room->menuPreset == MenuPreset::OptionsOnly;
    for (const auto& ignored : {strip->_ignoreRooms, page->_ignoreRooms, band->_ignoreRooms}) {
      // The count has to be exactly one, so a room that is listed twice in the same list fails as
      // well.
      EXPECT_EQ(std::ranges::count(ignored, room), hasButton ? 0 : 1)
          << room->name << " belongs into all three _ignoreRooms of main.json, or into none";
    }
  }
}

TEST(RefCountedHideTest, ThingsHideWhileACounterIsHeld) {
  TestGame game;
  auto* counter = MakeAsset<ScriptableHandle>();
  auto* thing = SceneObject::Create("thing");
  auto* hiding = thing->Add<RefCountedHideBehaviour>();
  thing->Add<RefCounterHideBehaviourScriptable>()->_handles = {counter};
  auto* panel = SceneObject::Create("panel");
  panel->Add<SceneObjectEnableRefCounter>()->_scriptableRefCounter = counter;
  // Switched off before the first step, so the counter is not held when the thing is looked at.
  panel->SetActive(false);
  game.Step();
  EXPECT_TRUE(thing->IsActive()) << "the panel was gone within a frame";

  panel->SetActive(true);
  game.Step();
  EXPECT_FALSE(thing->IsActive());
  RefCounter::Handle own;
  // Hiding twice with the same handle counts once, as the single SetActive(own, true) below is
  // enough to undo it. Between the two, the panel lets go of the counter, but the thing stays
  // hidden because of this handle.
  hiding->SetActive(own, false);
  hiding->SetActive(own, false);
  panel->SetActive(false);
  EXPECT_FALSE(thing->IsActive());
  hiding->SetActive(own, true);
  EXPECT_TRUE(thing->IsActive());
}

}  // namespace
