/*
 * Open lays the screens on one spot, picks the first one and clears the white. Later changes go
 * through ShowScreen, which covers, hides the others, shows the wanted screen and uncovers. A
 * request that comes while _isTransitioning is set is dropped, not queued.
 */
#include "game/progress/screens/UIScreenController.h"

#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"

void UIScreenController::OnStart() { Open(); }

// The room opens white.
Task<> UIScreenController::Open() {
  for (const ScreenElemenst& element : screenElements) {
    if (element.UiScreens) element.UiScreens->transform->SetLocalPosition({});
  }
  transition->SetWhiteScreen();
  const auto* features = Find<NewFeaturesManager>();
  int index = int(features ? features->GetScreenIndex() : ScreenIndex::None);
  const auto isThere = [](const ScreenElemenst& element) { return bool(element.UiScreens); };
  // Without a manager, or where the index has no screen, the first filled place is taken. If none
  // is filled, the index equals the list's size and ShowScreen ends without showing one.
  if (!ScreenAt(index)) index = int(std::ranges::find_if(screenElements, isThere) - screenElements.begin());
  // No transition here, as the cover is white already and StartFadeOut clears it.
  co_await ShowScreen(index, false);
  StartFadeOut();
}

UIScreen* UIScreenController::ScreenAt(int index) const {
  const auto* element = At(screenElements, index);
  return element ? element->UiScreens.Get() : nullptr;
}

Task<> UIScreenController::ShowScreen(int index, bool dotransition) {
  if (_isTransitioning || !ScreenAt(index)) co_return;
  _isTransitioning = true;
  if (dotransition) co_await transition->Show();
  // Hides all the others, not just currentLoadedPage, as any of them may be active when the room
  // opens.
  for (int i = 0; i < Count(screenElements); ++i) {
    if (i != index && ScreenAt(i)) co_await Attempt(ScreenAt(i)->Hide());
  }
  co_await Attempt(ScreenAt(index)->Show());
  currentLoadedPage = index;
  if (dotransition) co_await transition->Hide();
  _isTransitioning = false;
}

// A screen that fails is logged, or the player could not get to the others.
Task<> UIScreenController::Attempt(Task<> step) {
  // An exception that got out would skip the reset of _isTransitioning in ShowScreen, and later
  // changes would be refused.
  try {
    co_await step;
  } catch (const std::exception& exception) {
    Debug::LogException(exception, this);
  }
}

void UIScreenController::ShowOrvelPassWheel() {
  Change(Find<NewFeaturesManager>()->IsVip() ? ScreenIndex::OrvelPassVipWheel : ScreenIndex::OrvelPassWheel);
}

Task<> UIScreenController::DoCustomTransition(Handler<void()> action) {
  co_await transition->Show();
  action();
  co_await transition->Hide();
}

void UIScreenController::StartFadeOut() {
  transition->SetWhiteScreen();
  transition->Hide();
}

void UIScreenController::GoBackToInitialRoom() { Find<NewFeaturesManager>()->ReturnToGame(); }
