#pragma once

#include "engine/text/TextMesh.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/interaction/Clickable.h"

// A panel with a code, and a display that tells it.
class DoorWithDigitsPin : public Component {
 public:
  struct Digit {
    Ref<TextMesh> digitText;
    Ref<Clickable> clickbale;
  };

  std::vector<Digit> digits;  // the wheels, from the left
  int currentDigitPin = 0;
  Ref<TextMesh> digitPinText;
  bool randomNumber = true;
  FrameworkEvent PinMatched, PinRuined, RandomNumberGenerated;

  void ShowDigits() { SetDisplayOn(true); }
  void HideDigits() { SetDisplayOn(false); }

 private:
  void SetDisplayOn(bool isOn);
};
