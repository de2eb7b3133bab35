/*
 * Collects a year digit by digit and passes the gate if the age that follows from it is in range.
 * _answerCurrentPosition is the slot being filled; the last digit starts MathOperation, which
 * leads either to SubtractTry and a new attempt or to Leave. Both of these wait for an animation,
 * and _isLeaving keeps them out of each other's way.
 */
#include "market/grownups/ParentalGateBirthYear.h"

#include "engine/maths/Lists.h"
#include "engine/time/Date.h"

namespace {

constexpr int kYoungest = 18, kOldest = 100;  // years
constexpr float kShakingHead = 0.4f;          // seconds
constexpr float kClosing = 0.9f;              // seconds
const std::string kEmpty = "_";

}  // namespace

void ParentalGateBirthYear::OnCreate() {
  _closeButton->onClick += {this, &ParentalGateBirthYear::CloseParentalGate};
  _clearButton->onClick += {this, &ParentalGateBirthYear::ClearLastEnteredNumber};
  for (int i = 0; i < Count(_clickableButtons); ++i) {
    _clickableButtons[i]->onClick += {this, [this, i] { ClickedNumber(i); }};
  }
  if (!_answerObjects.empty()) _answerObjects[0].answerAnimation->SetBool("StartFlicker", true);
}

Task<bool> ParentalGateBirthYear::ShowAsync(CancellationToken token) {
  if (_mainAudioSource) _mainAudioSource->Play();
  return AnsweredGate::ShowAsync(token);
}

void ParentalGateBirthYear::SetCustomAudioMixerGroup(AudioMixerGroup* group) {
  for (AudioSource* source : {_mainAudioSource.Get(), _clickAudioSource.Get(), _closeAudioSource.Get(),
                              _deleteAudioSource.Get(), _errorAudioSource.Get()}) {
    if (source) source->outputGroup = group;
  }
}

void ParentalGateBirthYear::Show(const char* animation, const std::string& text) {
  const AnswerObject& slot = _answerObjects[_answerCurrentPosition];
  slot.answerAnimation->SetTrigger(animation);
  slot.answerText->text = text;
}

void ParentalGateBirthYear::ClickedNumber(int number) {
  Show("Reset", std::to_string(number));
  // With four slots, the first three digits move on to the next slot. The fourth is judged, and
  // the position stays at 3 until SubtractTry sets it back.
  if (_answerCurrentPosition + 1 >= Count(_answerObjects)) return MathOperation();
  _clickAudioSource->Play();
  ++_answerCurrentPosition;
  Show("StartFlicker", kEmpty);
}

void ParentalGateBirthYear::ClearLastEnteredNumber() {
  if (_answerCurrentPosition == 0) return;
  _deleteAudioSource->Play();
  // The present slot holds no digit yet, so it only stops flickering. The digit that is taken back
  // is in the slot before it.
  Show("Reset", kEmpty);
  --_answerCurrentPosition;
  Show("StartFlicker", kEmpty);
}

int ParentalGateBirthYear::GetAge() const {
  std::string year;
  // By now the last slot is filled, so there is no "_" left at which atoi would stop.
  for (const AnswerObject& slot : _answerObjects) year += slot.answerText->text;
  return std::atoi(year.c_str());
}

void ParentalGateBirthYear::MathOperation() {
  // Only the years are compared. In 2024, 1990 gives 34 and passes, 2010 gives 14 and fails, and
  // 0000 gives 2024, which is above the highest age.
  const int age = Date::Local().ToParts().year - GetAge();
  if (age < kYoungest || age > kOldest) {
    SubtractTry();
  } else {
    Leave(true);
  }
}

Task<> ParentalGateBirthYear::SubtractTry() {
  // All slots are full now, so no digit may be typed until they are emptied. The close button
  // still works.
  ChangeButtonsState(false);
  _parentalAnimator->SetTrigger("StartWrong");
  _errorAudioSource->Play();
  co_await Delay(kShakingHead);
  // The question may have been closed during the wait. Going on would enable the buttons again and
  // disturb the closing animation.
  if (_isLeaving) co_return;
  for (const AnswerObject& slot : _answerObjects) slot.answerText->text = kEmpty;
  _parentalAnimator->SetTrigger("Reset");
  _answerCurrentPosition = 0;
  Show("StartFlicker", kEmpty);
  ChangeButtonsState(true);
}

void ParentalGateBirthYear::CloseParentalGate() {
  _closeButton->interactable = false;
  if (_closeAudioSource) _closeAudioSource->Play();
  Leave(false);
}

// The button that closes the question can be tapped until it is gone. Then a right year does not count.
Task<> ParentalGateBirthYear::Leave(bool isPassed) {
  // Set before the test, so a second call can still change the answer although it starts no second
  // closing.
  _isPassed = isPassed;
  if (std::exchange(_isLeaving, true)) co_return;
  ChangeButtonsState(false);
  _parentalAnimator->SetTrigger("StartClosing");
  co_await Delay(kClosing);
  // Reads the member and not the parameter, which holds only what the first call wanted.
  End(_isPassed);
}

void ParentalGateBirthYear::ChangeButtonsState(bool state) {
  for (Button* button : _clickableButtons) button->interactable = state;
  _clearButton->interactable = state;
}
