#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "town/phone/AppIconLoader.h"

class MetroCanvas;

// A station on the map: one game of the family.
class MetroGameMarker : public Component {
 public:
  int destinationGameId = 2001;
  std::string destiantionMetroRoomName = "N1MetroRoom";
  Ref<Image> frameImage;
  MAYBE Ref<Image> iconImage;
  Color currentGameColor{1, 0, 0, 1};  // of the frame, in this very game
  Color destinationGameColor{0, 0, 1, 1};
  Ref<Button> checkDestinationButton;
  Ref<Image> lockImage;

  // Looks anew which games are there. Only those can be seen.
  void SetupMarker(MetroCanvas* map);
  Task<> LoadIcon();

  // This game's own one stands on the map itself until a line is opened.
  void PutOutOfLine(Transform* map);
  void PutBackInLine();

 private:
  void ChooseDestination();

  Ref<MetroCanvas> metroCanvas;
  Ref<Transform> parentLine;  // once it has left it
  AppIconLoader iconLoader;
  bool iconLoaded = false;  // or asked for
};
