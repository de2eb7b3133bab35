#pragma once

#include "framework/screens/ButtonEffect.h"

// Lets a button change its size once, when an event asks for it.
class ButtonCustomAnimation : public Component {
 public:
  void PlayButtonCustomEffect();

 private:
  STORED Ref<ButtonEffect> _button;
  STORED Vector3 _scale;
  STORED float _duration = 0.3f;  // seconds
  STORED AnimationCurve _effect;

 public:
  bool overrideButtonAnimation = false;  // also while the button is pressed

 private:
  STORED FrameworkEvent _onComplete, _onPlayed;

  void TellEnd() { _onComplete.Invoke(); }
};

// Of these buttons only the one that was tapped last is awake.
class OneButtonPressController : public Component {
 public:
  std::vector<Ref<ButtonBase>> buttons;

 private:
  void OnStart() override;
  void CancelOthers(ButtonBase* tapped);

  bool isPressed = false;
};
