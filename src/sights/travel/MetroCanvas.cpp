/*
 * Shows the map of lines and reports the station that was chosen. EnableCanvas has to run for each
 * showing: it sets up the markers, closes all lines and makes the buttons touchable again.
 * ShowLine then opens one line, and a tapped marker calls DestinationChecked, which blocks further
 * taps and raises the event.
 */
#include "sights/travel/MetroCanvas.h"

#include "framework/utility/Debug.h"

namespace {

constexpr float kTouchableAlpha = 0.5f;  // lines lie across each other

}  // namespace

void MetroCanvas::OnStart() {
  for (const Line& line : lines) {
    line.lineButton->onClick += {this, [this, markers = line.markersParent] { ShowLine(markers); }};
    line.lineButton->Get<Image>()->touchableAlpha = kTouchableAlpha;
  }
}

// Games may have come or gone since the last time.
void MetroCanvas::EnableCanvas() {
  // A marker that still hangs on the map itself would be missed by the search below the lines.
  if (currentMarker) currentMarker->PutBackInLine();
  for (const Line& line : lines) {
    const auto markers = line.markersParent->AllBelow<MetroGameMarker>(Inactive::Include);
    for (MetroGameMarker* marker : markers) marker->SetupMarker(this);
    // Read after SetupMarker, which decides whether a marker is active: a line without an active
    // one cannot be tapped.
    line.lineButton->interactable =
        std::ranges::any_of(markers, [](MetroGameMarker* marker) { return marker->object->IsActive(); });
    line.markersParent->SetActive(false);
  }
  ToggleButtons(true);
  Get<Canvas>()->SetEnabled(true);
  if (currentMarker) {
    currentMarker->PutOutOfLine(transform);
  } else {
    Debug::LogWarning("current marker is still null, data is broken");
  }
}

void MetroCanvas::DisableCanvas() { Get<Canvas>()->SetEnabled(false); }

void MetroCanvas::DestinationChecked(int gameId, const std::string& metroRoomName) {
  ToggleButtons(false);
  OnDestinationChecked(gameId, metroRoomName);
}

void MetroCanvas::ShowLine(SceneObject* markers) {
  // The own marker goes back first, so that it is shown or hidden with its line.
  if (currentMarker) currentMarker->PutBackInLine();
  for (const Line& line : lines) line.markersParent->SetActive(line.markersParent == markers);
  for (MetroGameMarker* marker : markers->AllBelow<MetroGameMarker>()) marker->LoadIcon();
}

void MetroCanvas::ToggleButtons(bool on) {
  for (const Line& line : lines) {
    line.lineButton->Get<Image>()->isTouchable = on;
    for (Button* button : line.markersParent->AllBelow<Button>(Inactive::Include)) {
      if (auto* image = button->Get<Image>()) image->isTouchable = on;
    }
  }
}
