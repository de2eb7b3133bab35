#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "sights/travel/DoorWithDigitsPin.h"
#include "sights/travel/MetroCanvas.h"
#include "sights/travel/StreetPopUpHandler.h"

// What always looks the same in a station: its signs, the departures board, the map.
class MetroStationStatic : public Component {
 public:
  static constexpr float CONST_desiredIconSize = 0.77f;  // world units, its height

  Ref<TextMesh> timerTextMesh;
  MAYBE Ref<DoorWithDigitsPin> doorWithDigitsPin;  // or none
  Ref<MetroCanvas> metroCanvas;
  Ref<TextMesh> currentStationIndicator;
  MAYBE Ref<StreetPopUpHandler> streetPopUpHandler;
  MAYBE Ref<SpriteRenderer> gameIconSpriteRenderer;
  Ref<SceneObject> metroBoard;  // dark until somebody has taken a ticket

  void SetTimerText(const std::string& text) { timerTextMesh->text = text; }
  void ShowDoorPassword();
  void HideDoorPassword();

 private:
  void OnStart() override;
  Task<> LoadIcon(int gameId);

  AppIconLoader iconLoader;
};
