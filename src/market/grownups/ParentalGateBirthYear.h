#pragma once

#include <vector>

#include "engine/animation/Animator.h"
#include "engine/audio/AudioSource.h"
#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "market/grownups/AnsweredGate.h"

// Asks for the year of birth, as often as somebody likes to try.
class ParentalGateBirthYear : public AnsweredGate, public ICustomAudioMixer {
 public:
  struct AnswerObject {
    Ref<Text> answerText;  // a digit, or "_"
    Ref<Animator> answerAnimation;
  };

  NOT_STORED Ref<Animator> _parentalAnimator;
  NOT_STORED Ref<Button> _clearButton;  // takes the last digit back
  NOT_STORED Ref<Button> _closeButton;
  NOT_STORED std::vector<Ref<Button>> _clickableButtons;  // the first one types 0
  NOT_STORED std::vector<AnswerObject> _answerObjects;    // the digits, from the left
  MAYBE NOT_STORED Ref<AudioSource> _mainAudioSource;     // when the question appears
  NOT_STORED Ref<AudioSource> _errorAudioSource;
  NOT_STORED Ref<AudioSource> _clickAudioSource;
  NOT_STORED Ref<AudioSource> _deleteAudioSource;
  MAYBE NOT_STORED Ref<AudioSource> _closeAudioSource;

  Task<bool> ShowAsync(CancellationToken token) override;
  void SetCustomAudioMixerGroup(AudioMixerGroup* group) override;

 private:
  void OnCreate() override;
  void ClickedNumber(int number);
  void ClearLastEnteredNumber();
  void CloseParentalGate();
  void MathOperation();
  Task<> SubtractTry();
  Task<> Leave(bool isPassed);
  void ChangeButtonsState(bool state);
  void Show(const char* animation, const std::string& text);  // in the present slot
  int GetAge() const;                                         // the year that was typed

  int _answerCurrentPosition = 0;
  bool _isLeaving = false;
  bool _isPassed = false;
};
