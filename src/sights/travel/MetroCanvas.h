#pragma once

#include "engine/controls/Canvas.h"
#include "sights/travel/MetroGameMarker.h"

// The map of all lines. A tap on a line shows its stations, and a tap on one of those is the choice.
class MetroCanvas : public Component {
 public:
  struct Line {
    Ref<Button> lineButton;
    Ref<SceneObject> markersParent;
  };

  std::vector<Line> lines;
  MAYBE Ref<MetroGameMarker> currentMarker;  // of this game

  Event<int, const std::string&> OnDestinationChecked;  // the game, and its room with a station

  void EnableCanvas();
  void DisableCanvas();
  void DestinationChecked(int gameId, const std::string& metroRoomName);

 private:
  void OnStart() override;
  void ShowLine(SceneObject* markers);
  void ToggleButtons(bool on);
};
