#include "game/progress/rewards/NotificationPopupWindow.h"

#include "engine/tween/TweenTask.h"
#include "engine/tween/Tweens.h"
#include "game/progress/rewards/NotificationPopupController.h"

namespace {

constexpr float kWindowGrowing = 0.5f;  // seconds

Task<> Dim(bool isDim) {
  auto* popups = NotificationPopupController::Instance();
  if (popups && popups->bgFader) co_await popups->bgFader->Fade(isDim);
}

}  // namespace

void NotificationPopupWindow::OnStart() {
  transform->SetLocalScale({scaleFrom, scaleFrom, scaleFrom});
  if (closeButton) closeButton->onClick += {this, &NotificationPopupWindow::Close};
}

void NotificationPopupWindow::Setup() {
  if (oKButton) oKButton->onClick += {this, &NotificationPopupWindow::Close};
}
void NotificationPopupWindow::Setup(const Handler<void()>& onClick) {
  if (oKButton) oKButton->onClick += onClick;
  Setup();
}

// Quick fingers close it before it has grown, and open it again before it has gone: the last one counts.
Task<> NotificationPopupWindow::Open() {
  _isOpen = true;
  co_await Dim(true);
  if (_isOpen) co_await DoScale(scaleTo);
}

Task<> NotificationPopupWindow::Close() {
  _isOpen = false;
  if (oKButton) oKButton->onClick.RemoveAll();
  co_await DoScale(scaleFrom);
  if (!_isOpen) co_await Dim(false);
}

// From where it is, also when it still grows.
Task<> NotificationPopupWindow::DoScale(float size) {
  _currentTween->Kill();
  _currentTween = Tweens::Scale(transform, size, kWindowGrowing);
  return Over(_currentTween);
}
