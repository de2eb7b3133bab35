/*
 * Sets up one station of the map according to whether its game is the running one, installed or
 * neither. SetupMarker enters the marker of the running game as the map's currentMarker, and the
 * map then moves it out of its line and back. A tap passes game and room on to the map.
 */
#include "sights/travel/MetroGameMarker.h"

#include "framework/services/GamesData.h"
#include "sights/travel/MetroCanvas.h"

namespace {

constexpr float kOwnScale = 0.9f;
constexpr float kUnpublishedAlpha = 0.5f;

}  // namespace

void MetroGameMarker::SetupMarker(MetroCanvas* map) {
  metroCanvas = map;
  const GamesData* games = GamesData::Start();
  const bool isHere = games->IsActiveGame(destinationGameId);
  const bool canBeOpened = !isHere && games->IsAppInstalled(destinationGameId);
  frameImage->color = isHere ? currentGameColor : destinationGameColor;
  checkDestinationButton->interactable = canBeOpened;
  const Handler<void()> tapped{this, &MetroGameMarker::ChooseDestination};
  checkDestinationButton->onClick -= tapped;  // it may have been set up before
  checkDestinationButton->onClick += tapped;
  object->SetActive(isHere || canBeOpened);
  lockImage->SetEnabled(!isHere && !canBeOpened);
  if (isHere) {
    map->currentMarker = this;
    LoadIcon();
  } else if (iconImage && !canBeOpened && !games->IsAppPublished(destinationGameId)) {
    iconImage->color.a = kUnpublishedAlpha;
  }
}

Task<> MetroGameMarker::LoadIcon() {
  // The flag is set before the wait, so a second call meanwhile does not load again. If no icon
  // comes, the old picture stays and no further attempt is made.
  if (!iconImage || std::exchange(iconLoaded, true)) co_return;
  if (const Ref<Sprite> icon = co_await iconLoader.LoadIconAsync(destinationGameId)) iconImage->sprite = icon;
}

void MetroGameMarker::PutOutOfLine(Transform* map) {
  // Kept from the first time only: on a second call in a row the parent would already be the map.
  if (!parentLine) parentLine = transform->Parent();
  transform->SetParent(map);
  transform->SetLocalScale(Vector3::kOne * kOwnScale);
}

void MetroGameMarker::PutBackInLine() {
  if (parentLine) transform->SetParent(parentLine);
}

void MetroGameMarker::ChooseDestination() {
  metroCanvas->DestinationChecked(destinationGameId, destiantionMetroRoomName);
}
