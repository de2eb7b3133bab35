/*
 * Leads from a tap on a game's button to a chosen destination. Setup puts the origin marker at the
 * active game and ties the other buttons to Visit. Visit opens a window if the game's sign shows
 * its store or coming-soon face; otherwise it places the destination marker, and a tap on that
 * runs ChooseDestination, which closes the map.
 */
#include "sights/streets/StreetsMap.h"

#include "framework/services/GamesData.h"
#include "framework/shell/sound/SoundManager.h"

namespace {

constexpr Vector2 kOutOfView{0, 600};  // of the map

Sprite* IconOf(const AppStatusController* game, const Ref<Sprite>& loaded) {
  return loaded ? loaded.Get() : game->Info().Icon.Get();
}

}  // namespace

StreetsMap::~StreetsMap() = default;

void StreetsMap::OnCreate() {
  if (openClickable) openClickable->onPointerTap += {this, &StreetsMap::OpenByTap};
  if (quitButton) quitButton->onClick += {this, &StreetsMap::DisableMap};
  SetupMapClickables();
}

Task<> StreetsMap::SetupMapClickables() {
  // Walks a copy, since the task is suspended while an icon loads and the list could change
  // meanwhile.
  for (const Ref<Button>& button : std::vector(gameButtons)) {
    const Ref<AppStatusController> game = button->Get<AppStatusController>();
    if (!GamesData::Start()->IsActiveGame(game->BundleId())) {
      button->onClick += {this, [this, game, button] { Visit(game, button); }};
      continue;
    }
    originMarker->SetAnchoredPosition(button->Get<RectTransform>()->AnchoredPosition());
    const Ref<Sprite> icon = co_await game->LoadIconAsync();
    SetOriginIcon(IconOf(game, icon));
  }
}

void StreetsMap::PlaySound(AudioClip* clip) const {
  SoundManager::Play(clip, {.is3D = false, .target = transform});
}

void StreetsMap::EnableMap() {
  PlaySound(openMapSound);
  if (auto* canvas = Get<Canvas>()) canvas->SetEnabled(true);
  // No destination is chosen yet, so the marker waits outside the map until a game is visited.
  destinationMarker->SetAnchoredPosition(kOutOfView);
}

void StreetsMap::DisableMap() {
  if (streetPopupHandler) streetPopupHandler->DestroyEveryPopUp();
  if (auto* canvas = Get<Canvas>()) canvas->SetEnabled(false);
}

Task<> StreetsMap::Visit(Ref<AppStatusController> game, Ref<Button> button) {
  PopulateAppNavigationController(game);
  const AppNavigationController* sign = appNavigationController;
  if (sign && (TryShowingPopUp(sign->goToStoreSceneObject) || TryShowingPopUp(sign->comingSoonSceneObject))) {
    co_return;
  }
  PlaySound(selectLocationSound);
  const Ref<Sprite> icon = co_await game->LoadIconAsync();
  SetDestinationIcon(IconOf(game, icon));
  // Moved only once the icon is set, so the marker does not stand at the new place with the former
  // game's picture.
  destinationMarker->SetAnchoredPosition(button->Get<RectTransform>()->AnchoredPosition());
  auto* marker = destinationMarker->Get<Button>();
  // Without this, a tap after visiting two games would choose both of them.
  marker->onClick.RemoveAll();
  marker->onClick += {this, [this, id = game->BundleId()] { ChooseDestination(id); }};
}

void StreetsMap::ChooseDestination(const std::string&) {
  PlaySound(selectLocationSound);
  DisableMap();
  destinationMarker->Get<Button>()->onClick.RemoveAll();
}

void StreetsMap::PopulateAppNavigationController(const AppStatusController* game) {
  for (AppNavigationController* sign : appControllerParent->object->AllBelow<AppNavigationController>()) {
    // It is enough that the sign's id contains the game's. Of several such signs the last one is
    // kept.
    if (sign->BundleId().find(game->BundleId()) != std::string::npos) appNavigationController = sign;
  }
}

bool StreetsMap::TryShowingPopUp(const SceneObject* face) {
  // The active face tells which case applies. True ends the visit without a destination, even if
  // there is no handler to open a window.
  if (!face || !face->IsActiveInHierarchy()) return false;
  if (streetPopupHandler) streetPopupHandler->GenerateNewWindow(transform->Position().XY(), face->transform);
  return true;
}
