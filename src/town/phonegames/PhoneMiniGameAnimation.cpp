/*
 * Leads the screen from the phone to a game and back. Opening hides other canvases, turns and
 * enlarges the phone, and only when that sequence completes swaps the cameras and shows the game.
 * Closing swaps the cameras back first, plays the two moves in reverse, and then shows the phone
 * again. A forced close cuts either sequence short. Both ways of closing end in PutAway, which
 * gives back what the opening took.
 */
#include "town/phonegames/PhoneMiniGameAnimation.h"

#include "engine/tween/Tweens.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/shell/InputManager.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/utility/Debug.h"
#include "town/phone/PhoneUI.h"
#include "town/phonegames/PhoneMiniGameBase.h"
#include "town/phonegames/PhoneMiniGameUI.h"

namespace {

constexpr LayerMask kCullingMaskNothing{0};
constexpr LayerMask kCullingMaskEverything{-1};
constexpr float kStepDuration = 1;      // seconds to turn, and to come close
constexpr float kCameraDistance = -10;  // along z

}  // namespace

void PhoneMiniGameAnimation::OnStart() {
  if (!phoneMiniGameUI) Debug::LogWarning("Please asign a value to the phoneMiniGameUI variable");
  // Through Abort this also finishes a run that is still going, which can set a new high score.
  BeforeSave({this, &PhoneMiniGameAnimation::ForceCloseMiniGame});
}

// --- opening ---

void PhoneMiniGameAnimation::StartOpening(PhoneMiniGameBase* game) {
  _game = game;
  _isOpen = true;
  // Held from here until PutAway, so it covers both sequences and the game between them.
  _doNotInterrupt = ManagerRunner::FindManagerRunner()->DoNotInterrupt.GetHandle();
  HideOtherCanvases();
  canvasTransform->object->SetActive(true);
  _sequence =
      Tweens::Sequence()
          ->Append(Tweens::RotateLocal(canvasTransform, {0, 0, 90}, kStepDuration)->SetEase(Ease::InSine))
          ->Append(Tweens::Scale(canvasTransform, scaledPhoneCanvasUniformScale, kStepDuration)
                       ->SetEase(Ease::InSine));
  _sequence->onComplete += {this, &PhoneMiniGameAnimation::ShowGame};
}

// All that would be seen in front of the game.
void PhoneMiniGameAnimation::HideOtherCanvases() {
  const Canvas* own = phoneMiniGameUI->object->GetAbove<Canvas>(Inactive::Include);
  for (Canvas* canvas : Scenes::All<Canvas>()) {
    // Canvases that are already off must stay out of the list, because PutAway switches on what it
    // finds there.
    if (!canvas->IsEnabled() || canvas->sortingOrder >= own->sortingOrder) continue;
    canvas->SetEnabled(false);
    _hiddenCanvases.push_back(canvas);
  }
}

void PhoneMiniGameAnimation::ShowGame() {
  ChangeToMiniGameCamera();
  canvasTransform->object->SetActive(false);
  phoneMiniGameUI->object->SetActive(true);
  _game->ShowMiniGame();
}

void PhoneMiniGameAnimation::ChangeToMiniGameCamera() {
  // The handle keeps the input off until ChangeToMainCamera disposes of it.
  _noTouches = Find<InputManager>()->SwitchOff();
  // The orthographic size is half the height of the view, and dividing by the scale turns it into
  // local units. Size 5 at scale 0.5 gives 10, which is 5 units in the world again, so for a
  // camera placed below this transform the lower edge of the view lies at its origin.
  const float height = miniGameCamera->orthographicSize / transform->LocalScale().x;
  miniGameCamera->transform->SetLocalPosition({0, height, kCameraDistance});
  // The main camera stays enabled and merely draws no layer; ChangeToMainCamera sets the mask back
  // to all of them.
  Camera::Main()->cullingMask = kCullingMaskNothing;
  miniGameCamera->SetEnabled(true);
}

// --- closing ---

void PhoneMiniGameAnimation::StartClosing() {
  ChangeToMainCamera();
  canvasTransform->object->SetActive(true);
  phoneMiniGameUI->object->SetActive(false);
  // If the opening is still under way, its end would otherwise call ShowGame in the middle of the
  // closing.
  _sequence->Kill();
  _sequence = Tweens::Sequence()
                  ->Append(Tweens::Scale(canvasTransform, originalPhoneCanvasUniformScale, kStepDuration)
                               ->SetEase(Ease::InSine))
                  ->Append(Tweens::RotateLocal(canvasTransform, {}, kStepDuration)->SetEase(Ease::InSine));
  _sequence->onComplete += {this, &PhoneMiniGameAnimation::ShowPhoneAgain};
}

void PhoneMiniGameAnimation::ChangeToMainCamera() {
  _noTouches.Dispose();
  miniGameCamera->SetEnabled(false);
  Camera::Main()->cullingMask = kCullingMaskEverything;
}

void PhoneMiniGameAnimation::ShowPhoneAgain() {
  PutAway();
  Find<PhoneSystemManager>()->ShowPhoneUI();
}

void PhoneMiniGameAnimation::ForceCloseMiniGame() {
  if (!_isOpen) return;
  _sequence->Kill();
  // HideMiniGame destroys the game as the closing begins, so during those two seconds there may be
  // none left to abort.
  if (_game) _game->Abort();
  ChangeToMainCamera();
  PutAway();
}

// The child can call something else now.
void PhoneMiniGameAnimation::PutAway() {
  _isOpen = false;
  _doNotInterrupt.Dispose();
  phoneMiniGameUI->object->SetActive(false);
  canvasTransform->object->SetActive(false);
  canvasTransform->SetLocalAngle(0);
  canvasTransform->SetLocalScale(Vector3::kOne * originalPhoneCanvasUniformScale);
  // The list is emptied as it is handed over, so that the next opening starts with none.
  for (Canvas* canvas : Existing(std::exchange(_hiddenCanvases, {}))) canvas->SetEnabled(true);
  auto* phone = Find<PhoneSystemManager>();
  phone->EndActiveTask();
  phone->EnablePhoneButton();
}
