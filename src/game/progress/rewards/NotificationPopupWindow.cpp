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

// Quick fingers close a window that still grows, and open one that still shrinks: the last tap counts.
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

// Begins with the present size, also when the window still grows or shrinks.
Task<> NotificationPopupWindow::DoScale(float size) {
  _currentTween->Kill();
  _currentTween = Tweens::Scale(transform, size, kWindowGrowing);
  return Over(_currentTween);
}
