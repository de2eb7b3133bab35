/*
 * Connects buttons for testers to shortcuts in the game: a free spin, unlocked puzzles, and the
 * test page of the advertising kit. Each component adds its handler to a button in OnStart, and
 * the work is done at the click. The objects that a handler needs are looked up at that moment, so
 * they need not exist when the component starts.
 */
#include "backstage/TestingTools.h"

#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"
#include "game/progress/screens/UIScreenController.h"
#include "game/puzzles/frame/MiniGameManager.h"
#include "market/advertising/networks/MediationKit.h"

void SkipAdTestingTool::OnStart() { skipAd->onClick += {this, &SkipAdTestingTool::Skip}; }

// They stand in another scene, which comes and goes.
void SkipAdTestingTool::FindWheels() {
  const auto* screens = Scenes::Get<UIScreenController>();
  const auto on = [screens](UIScreenController::ScreenIndex index) -> AddButtonController* {
    const auto* element = screens ? At(screens->screenElements, int(index)) : nullptr;
    return element && element->UiScreens
               ? element->UiScreens->object->GetBelow<AddButtonController>(Inactive::Include)
               : nullptr;
  };
  using enum UIScreenController::ScreenIndex;
  // Each search overwrites the four, so a wheel whose screen is gone becomes nullptr and is passed
  // over by Skip.
  packWheel = on(StickerWheel), orvelPassVipWheel = on(OrvelPassVipWheel);
  orvelPassWheel = on(OrvelPassWheel), rooboWheel = on(RoboWheel);
}

void SkipAdTestingTool::Skip() {
  FindWheels();
  for (AddButtonController* wheel : {packWheel, orvelPassVipWheel, orvelPassWheel, rooboWheel}) {
    // Ends at the first visible wheel, so one tap skips for one wheel even if several are showing.
    if (wheel && wheel->object->IsActiveInHierarchy()) return wheel->SkipAd();
  }
}

void MiniGamesTestToolUnlocker::OnStart() {
  const auto unlock = [this] {
    // The button data only tells how many games there are; the state itself is set in the manager,
    // by index.
    for (int game = 0; game < Count(_miniGameButtonData->MiniData); ++game) {
      Find<MiniGameManager>()->SetState(game, MiniGameManager::ButtonStates::UNLOCKED);
    }
  };
  _button->onClick += {this, unlock};
}

void MediationkitTestSuite::OnStart() {
  Debug::LogInfo("MediationkitTestSuite in start");
  const auto launch = [] {
    Debug::LogInfo("MediationkitTestSuite should start test suite");
    // Without a kit nothing opens, though both messages are logged all the same.
    if (auto* kit = MediationKit::Get()) kit->LaunchTestSuite();
    Debug::LogInfo("MediationKit TestSuite should launch");
  };
  Get<Button>()->onClick += {this, launch};
}
