/*
 * Takes the buttons away and brings them back as the camera and the menu bar move. A camera tween
 * hides them until it ends; a finger's slide and a closing menu bring them back after a short
 * wait. Both ways back go through ComeBack, which refuses while the menu is open or the room has
 * no such buttons. Derived classes do the showing and hiding itself.
 */
#include "game/progress/rewards/RoomButtons.h"

#include "engine/time/Time.h"
#include "framework/rooms/MainCameraController.h"
#include "game/progress/rewards/NewFeaturesManager.h"
#include "town/menus/MenuMain.h"
#include "town/menus/MenuManager.h"

namespace {

constexpr float kBeforeReturn = 0.5f;  // seconds
constexpr float kSlide = 0.02f;  // units in a thirtieth of a second; a finger that only lies there moves less

}  // namespace

void RoomButtons::OnStart() {
  if (auto* rooms = Find<RoomManager>()) {
    MainCameraController& camera = rooms->GameCameraController();
    camera.OnCameraTweenStarted += {this, &RoomButtons::GiveWay};
    camera.OnCameraTweenEnded += {this, &RoomButtons::ComeBack};
    camera.OnCameraMoved += {this, &RoomButtons::GiveWayToFinger};
  }
  if (const auto* menus = Find<MenuManager>()) _menuBar = menus->menuMain;
  if (!_menuBar) return;
  _menuBar->OnMenuOpen += {this, &RoomButtons::GiveWay};
  _menuBar->OnMenuClose += {this, &RoomButtons::ComeBackSoon};
}

void RoomButtons::HideAtOnce() {
  HideButtons();
  // HideButtons may shrink them over time, so the tweens on all parts below are ended too,
  // inactive parts included.
  for (const Transform* part : object->AllBelow<Transform>(Inactive::Include)) Tweens::Kill(part, true);
}

void RoomButtons::GiveWay() {
  // A return that is still waiting would otherwise show the buttons in the middle of the slide.
  CancelInvoke(&RoomButtons::ComeBack);
  HideButtons();
}

void RoomButtons::GiveWayToFinger(float cameraPlace) {
  // The new place is stored even when the step is too small, so each step is measured from the
  // last call and slow ones do not add up. A frame of 1/60 second allows 0.01 units.
  if (std::abs(cameraPlace - std::exchange(_cameraPlace, cameraPlace)) < kSlide * Time::Thirtieths()) return;
  // A waiting return means that the buttons are already on their way out. Further moves only start
  // the wait anew.
  if (!IsInvoking(&RoomButtons::ComeBack)) HideButtons();
  ComeBackSoon();
}

void RoomButtons::ComeBackSoon() {
  CancelInvoke(&RoomButtons::ComeBack);
  Invoke(&RoomButtons::ComeBack, kBeforeReturn);
}

void RoomButtons::ComeBack() {
  if (_menuBar && _menuBar->IsOpen()) return;
  if (ScreenWays::HasButtons(CurrentRoom())) ShowButtons(false);
}

Tween* RoomButtons::Grow(Transform* button, float delay, float seconds) {
  Tweens::Kill(button);
  return Tweens::Scale(button, 1, seconds)->SetDelay(delay)->SetEase(Ease::OutBack);
}

void RoomButtons::Shrink(Transform* button, float seconds, float delay) {
  Tweens::Kill(button);
  Tweens::Scale(button, 0, seconds)->SetDelay(delay)->SetEase(Ease::Linear);
}
