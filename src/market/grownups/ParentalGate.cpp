/*
 * Asks for the sum of two numbers and ends with whether the right button was tapped. OnCreate
 * makes up the question and binds the buttons, ClickedNumber judges each tap, and SubtractTry
 * spends a mistake that is allowed.
 */
#include "market/grownups/ParentalGate.h"

#include "engine/animation/Animator.h"
#include "engine/controls/Image.h"
#include "engine/maths/Lists.h"
#include "engine/objects/Copy.h"
#include "engine/time/Random.h"
#include "engine/tween/Tweens.h"

namespace {

constexpr int kLowest = 2, kHighest = 9;  // of the sum: there is a button for each
constexpr float kFlash = 0.5f;            // seconds

}  // namespace

void ParentalGate::OnCreate() {
  _sum =
      Random::Range(kLowest, kHighest + 1);  // first, or one button would be right far more often than others
  // Leaves at least 1 for the second number: a sum of 7 with 3 here gives 4 there.
  const int a = Random::Range(1, _sum);
  if (_numberTexts.size() > 0) _numberTexts[0]->text = std::to_string(a);
  if (_numberTexts.size() > 1) _numberTexts[1]->text = std::to_string(_sum - a);
  _closeButton->onClick += {this, [this] { End(false); }};
  for (int i = 0; i < Count(_buttons); ++i) {
    _buttons[i]->onClick += {this, [this, i] { ClickedNumber(i + 1); }};
  }
}

void ParentalGate::ClickedNumber(int number) {
  if (auto* animator = _buttons[number - 1]->Get<Animator>()) animator->SetTrigger("Tapped");
  // With one mistake allowed, the first wrong tap flashes and leaves the question open, and the
  // second ends it with false.
  if (number != _sum && allowedMistakes > 0) return SubtractTry(number);
  End(number == _sum);
}

void ParentalGate::SubtractTry(int number) {
  --allowedMistakes;
  auto* picture = _buttons[number - 1]->Get<Image>();
  // A fade from an earlier tap on the same button would otherwise work against the new one.
  Tweens::Kill(picture);
  picture->color = Color::kRed;
  Tweens::Tint(picture, Color::kWhite, kFlash)->SetEase(Ease::Linear);
}
