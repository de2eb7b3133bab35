/*
 * Sets up the wheels and the code, then compares them after each tap. DataHolderBool keeps whether
 * they matched last, which is how CheckPin can tell a lost match from a number that was wrong
 * before. Without that holder the wheels still turn, but nothing is compared and neither event
 * comes.
 */
#include "sights/travel/DoorWithDigitsPin.h"

#include "engine/drawing/SpriteRenderer.h"
#include "engine/physics/Collider2D.h"
#include "engine/text/MeshRenderer.h"

namespace {

void TurnTo(DoorWithDigitsPin::Digit& wheel, int number) {
  wheel.digitNumber = number;
  wheel.digitText->text = std::to_string(number);
}

// "4 7 1"
std::string AddSpacingToString(const std::string& text) {
  std::string spaced;
  for (const char letter : text) spaced += {letter, ' '};
  if (!spaced.empty()) spaced.pop_back();
  return spaced;
}

}  // namespace

void DoorWithDigitsPin::OnStart() {
  if (digits.empty()) return;
  for (Digit& wheel : digits) {
    TurnTo(wheel, 0);
    wheel.clickbale->onPointerTap += {this, &DoorWithDigitsPin::TurnWheel};
  }
  if (randomNumber) DrawCode();
  digitPinText->text = AddSpacingToString(std::to_string(currentDigitPin));
  // Only after the display has the new code, so that listeners find both in place.
  if (randomNumber) RandomNumberGenerated.Invoke();
  dataHolderBool = Get<DataHolderBool>();
  if (!dataHolderBool) {
    Debug::LogError("Please Put a DahatHolderBool on this SceneObject" + object->name, object);
  }
}

// With a digit for each wheel.
void DoorWithDigitsPin::DrawCode() {
  // Three wheels give 100 as the lowest and 1000 as the bound. The code thus does not begin with
  // 0, and the wheels, all at 0, do not show it at the start. A tenth wheel would overflow the
  // int.
  int lowest = 1;
  for (std::size_t i = 1; i < digits.size(); ++i) lowest *= 10;
  currentDigitPin = Random::Range(lowest, lowest * 10);
}

// --- wheels ---

void DoorWithDigitsPin::TurnWheel(UpInputData tap) {
  const auto isTapped = [&](const Digit& wheel) { return wheel.clickbale.Get() == tap.target.Get(); };
  const auto wheel = std::ranges::find_if(digits, isTapped);
  if (wheel == digits.end()) return;
  TurnTo(*wheel, (wheel->digitNumber + 1) % 10);
  CheckPin();
}

void DoorWithDigitsPin::CheckPin() {
  if (!dataHolderBool) return;
  int number = 0;
  // Wheels at 4, 7 and 1 give 4, then 47, then 471.
  for (const Digit& wheel : digits) number = number * 10 + wheel.digitNumber;
  const bool isMatched = number == currentDigitPin;
  // Wrong before and still wrong: no event. PinRuined is for a match that has just been lost.
  if (!isMatched && !dataHolderBool->GetValue()) return;
  dataHolderBool->SetValue(isMatched, 0, true);
  (isMatched ? PinMatched : PinRuined).Invoke();
}

void DoorWithDigitsPin::SetWheelsOn(bool isOn) {
  for (const Digit& wheel : digits) Switch(wheel.clickbale->clickableCollider, isOn);
}

// --- display ---

void DoorWithDigitsPin::SetDisplayOn(bool isOn) {
  SceneObject* display = digitPinText->object;
  display->Get<MeshRenderer>()->SetEnabled(isOn);
  // Without wheels the display's first child is switched as a whole object; with them only the
  // renderer behind the text is, and its object stays active.
  if (digits.empty()) {
    display->transform->Child(0)->object->SetActive(isOn);
  } else if (auto* back = display->GetBelow<SpriteRenderer>()) {
    back->SetEnabled(isOn);
  }
}
