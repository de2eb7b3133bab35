/*
 * Fills and shows the pop-ups about the hub app and about full storage. Each Show with arguments
 * calls the plain one of the base and puts new listeners on the buttons, so that callbacks of an
 * earlier showing are not called again. The big pop-up also brings its exit button late and lets
 * its store button pulse while it is shown.
 */
#include "framework/screens/UICoreAppPopups.h"

#include "engine/device/Device.h"
#include "engine/tween/Tweens.h"

namespace {

constexpr float kExitDelay = 1.5f;  // seconds, for the invitation to be read
constexpr float kExitGrowth = 0.5f;
constexpr float kPulse = 1;  // seconds each way

// The button hides the pop-up and then does what else is wanted, in place of what it did before.
void CloseWith(Button* button, UIPopup* popup, std::function<void()> then) {
  button->onClick.RemoveAll();
  button->onClick += {popup, [popup, then] {
                        popup->Hide();
                        if (then) then();
                      }};
}

}  // namespace

void UIBigPopupCoreApp::Show(bool isRedirectingToStore, const std::string& message,
                             std::function<void()> cancelCallback, std::function<void()> goToStoreCallback) {
  Show();
  exitButton->object->SetActive(false);
  // Shown again within the delay, the button would otherwise come after what is left of the
  // earlier wait.
  CancelInvoke(&UIBigPopupCoreApp::ShowExit);
  Invoke(&UIBigPopupCoreApp::ShowExit, kExitDelay);
  CloseWith(exitButton, this, std::move(cancelCallback));

  goToStoreButton->onClick.RemoveAll();
  goToStoreButton->object->SetActive(isRedirectingToStore);
  if (isRedirectingToStore && goToStoreCallback)
    goToStoreButton->onClick += {this, std::move(goToStoreCallback)};
  goToStoreButton->transform->SetLocalScale(Vector3::kOne * 0.75f);
  Swell();
  SetMessage(message);
}

void UIBigPopupCoreApp::ShowExit() {
  exitButton->object->SetActive(true);
  exitButton->transform->SetLocalScale(Vector3::kZero);
  Tweens::Scale(exitButton->transform, 1, kExitGrowth)->SetEase(Ease::OutBack);
}

void UIBigPopupCoreApp::Swell() {
  // Swell and Shrink start each other without end. Without the kill a second Show would set a
  // second loop on the same button, and the test below ends the loop once the pop-up is hidden.
  _pulse->Kill();
  if (IsHidden()) return;
  _pulse = Tweens::Scale(goToStoreButton->transform, 1, kPulse)->SetEase(Ease::InOutSine);
  _pulse->onComplete += {this, &UIBigPopupCoreApp::Shrink};
}

void UIBigPopupCoreApp::Shrink() {
  _pulse = Tweens::Scale(goToStoreButton->transform, 0.85f, kPulse)->SetEase(Ease::InOutSine);
  _pulse->onComplete += {this, &UIBigPopupCoreApp::Swell};
}

void UISmallPopupCoreApp::Show(const std::string& message, std::function<void()> cancelCallback) {
  Show();
  SetMessage(message);
  CloseWith(exitButton, this, std::move(cancelCallback));
}

void UIPopupNoSpace::Show(std::function<void()> cancelCallback) {
  Show();
  CloseWith(Exit, this, std::move(cancelCallback));
}

void UIPopupNoSpace::OnUpdate() {
  // Asked at each update, so the pop-up goes by itself once there is room again; cancelCallback is
  // not called then.
  if (!IsHidden() && !Device::Get().IsStorageLow()) Hide();
}
