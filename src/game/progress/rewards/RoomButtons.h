#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"
#include "engine/tween/Tweens.h"

class MenuMain;

// Buttons on the screen of ordinary rooms. They are gone while the view slides and while the menu bar is
// open.
class RoomButtons : public Component {
 public:
  virtual void ShowButtons(bool isInstant) = 0;
  virtual void HideButtons() = 0;
  void HideAtOnce();  // where nobody should see or tap them any more

 protected:
  void OnStart() override;

  // Each ends a growing or shrinking that is still under way.
  static Tween* Grow(Transform* button, float delay = 0, float seconds = 0.3f);
  static void Shrink(Transform* button, float seconds, float delay = 0);

 private:
  void GiveWay();
  void GiveWayToFinger(float cameraPlace);
  void ComeBack();
  void ComeBackSoon();

  Ref<MenuMain> _menuBar;
  float _cameraPlace = 0;
};
