#include "framework/screens/ButtonBase.h"

#include "engine/audio/AudioClip.h"
#include "framework/shell/sound/SoundManager.h"

PerGame<std::vector<ButtonBase*>> ButtonBase::buttons;

void ButtonBase::OnCreate() {
  if (_canBeCooldown) buttons->push_back(this);
  _image = Get<Image>();
}

// Nobody tells a hidden button that it was let go.
void ButtonBase::OnDisable() {
  if (_isPressed) CancelButtonPress(false);
}

void ButtonBase::OnDestroy() { std::erase(*buttons, this); }

void ButtonBase::OnPointerDown(const PointerEvent&) {
  for (ButtonBase* other : std::vector(*buttons)) {
    if (other != this) other->CancelButtonPress(true);
  }
  OnBeforePointerDown(this);
  _isPressed = true;
  Tap();
  CancelInvoke(&ButtonBase::FinishHold);
  if (holdTime > 0) Invoke(&ButtonBase::FinishHold, holdTime);
}

void ButtonBase::FinishHold() {
  if (std::exchange(_isPressed, false)) Tapped();
}

// A finger that drags the list below the button, or was lost, has not tapped it, nor has one that finds
// something in front of it by now.
void ButtonBase::OnPointerUp(const PointerEvent& event) {
  if (!std::exchange(_isPressed, false)) return;
  if (holdTime == 0 && !event.isCancelled && event.under && event.under->GetAbove<ButtonBase>() == this) {
    Tapped();
  } else {
    FailedTap();
  }
}

void ButtonBase::Tap() {
  OnTap(this);
  Play(_tapSound);
  auto* sounds = SoundManager::GetSoundManager();
  if (sounds && !_tapSound && !_tappedSound) sounds->PlayButton();
}

void ButtonBase::Tapped() {
  if (!_image->isTouchable) return;
  Play(_tappedSound);
  Tell(_onTap, OnTapped, this);
  StartCooldown();
}

void ButtonBase::CancelButtonPress(bool checkExternalCall) {
  _isPressed = false;
  if (!checkExternalCall || _canCooldownExternal) StartCooldown();
}

void ButtonBase::StartCooldown() {
  SetInteractibility(false);
  CancelInvoke(&ButtonBase::SetInteractibilityTrue);
  Invoke(&ButtonBase::SetInteractibilityTrue, _cooldown);
}

void ButtonBase::SetInteractibility(bool isInteractible) { _image->isTouchable = isInteractible; }

void ButtonBase::Play(AudioClip* clip) {
  if (!clip) return;
  if (!_audioController) {
    _audioController = SoundManager::Allocate(clip, lockController, false, transform);
  }
  if (_audioController) _audioController->Play(clip, 0);
}
