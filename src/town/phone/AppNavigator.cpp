/*
 * Leads into a room of another game, and picks the face that a sign to a game shows.
 * PrepareRoomChange lets go of the inputs, waits for the end of the frame and calls GoToApp, which
 * leaves with the saved ones. The sign chooses its face once, in OnStart.
 */
#include "town/phone/AppNavigator.h"

#include "framework/navigation/WayOut.h"
#include "framework/services/GamesData.h"
#include "framework/utility/Debug.h"

// --- into another game ---

void AppNavigator::OpenByFinger() {
  TapAnimation();
  Navigate();
}

Routine AppNavigator::PrepareRoomChange() {
  if (CurrentRoom()->name != goToRoomName) TakeHeldItems();
  inputManager->DropAllInputs();
  co_await EndOfFrame();  // by then they are let go
  GoToApp();
}

// Nothing leaves for a game that cannot be opened.
void AppNavigator::GoToApp() {
  // The exchange empties savedInputs even when the next line returns, so nothing is left over for
  // a later trip.
  const auto inputs = std::exchange(savedInputs, {});
  if (!object->IsActiveInHierarchy()) return;
  // This holds references to locals, so it must not be called after GoToApp has returned.
  const auto take = [&] { TransferItems(roomManager->CurrentRoom(), goToRoomName, inputs); };
  if (!goToApp || !GoOut(goToApp->GameId(), goToRoomName, startLocation, take)) {
    Debug::LogWarningCat(Class().name, "## Can not open app ", goToApp ? goToApp->BundleId() : "");
  }
}

// --- the sign ---

void AppNavigationController::OnStart() {
  AppStatusController::OnStart();
  // The order matters: the running game shows its room even if it also counts as installed, and an
  // installed one is not shown as coming soon.
  if (GamesData::Start()->IsActiveGame(BundleId())) {
    if (roomNavigator) Show(roomNavigator->object, OnRoomNavigatorActivated, RoomNavigatorActivated);
  } else if (IsAppInstalled()) {
    if (appNavigator) Show(appNavigator->object, OnAppNavigatorActivated, AppNavigatorActivated);
  } else if (!IsAppPublished()) {
    if (comingSoonSceneObject) Show(comingSoonSceneObject, OnComingSoonActivated, ComingSoonActivated);
  } else if (appNavigator) {
    Show(goToStoreSceneObject, OnStoreNavigatorActivate, StoreNavigatorActivate);
  }
}

void AppNavigationController::Show(SceneObject* face, const Event<>& code, FrameworkEvent& designers) {
  SceneObject* const faces[] = {roomNavigator ? roomNavigator->object : nullptr,
                                appNavigator ? appNavigator->object : nullptr, comingSoonSceneObject,
                                goToStoreSceneObject};
  // A null face hides all the others, and the event is still told.
  for (SceneObject* one : faces) {
    if (one) one->SetActive(one == face);
  }
  Tell(code, designers);
}

void AppNavigationController::DisplayStoreWindow() {
  if (appNavigator && appNavigator->goToApp) {
    GamesData::Start()->ShowParentalControl(appNavigator->goToApp->GameId());
  }
}
