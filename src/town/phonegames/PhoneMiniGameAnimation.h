#pragma once

#include "engine/controls/Canvas.h"
#include "engine/drawing/Camera.h"
#include "engine/tween/Tween.h"
#include "framework/utility/RefCounter.h"

class PhoneMiniGameBase;
class PhoneMiniGameUI;

// Turns the phone and brings it close, until a little game fills the screen, and back. It stands in the main
// scene, far away from all rooms, and the game below it. Menus of the room are hidden meanwhile.
class PhoneMiniGameAnimation : public Component {
 public:
  float originalPhoneCanvasUniformScale = 0.45333f;  // of the phone as the child holds it
  float scaledPhoneCanvasUniformScale = 1.5f;        // as it fills the screen
  MAYBE Ref<Transform> canvasTransform;              // the phone that turns
  Ref<Camera> miniGameCamera;
  MAYBE Ref<PhoneMiniGameUI> phoneMiniGameUI;

  void StartOpening(PhoneMiniGameBase* game);
  void StartClosing();
  void ForceCloseMiniGame();  // at once, whatever goes on

 private:
  void OnStart() override;
  void ShowGame();
  void ShowPhoneAgain();
  void PutAway();
  void ChangeToMiniGameCamera();
  void ChangeToMainCamera();
  void HideOtherCanvases();

  Ref<PhoneMiniGameBase> _game;
  RefCounter::Handle _doNotInterrupt, _noTouches;
  std::vector<Ref<Canvas>> _hiddenCanvases;
  TweenHandle _sequence;
  bool _isOpen = false;
};
