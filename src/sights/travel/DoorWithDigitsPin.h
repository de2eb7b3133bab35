#pragma once

#include "engine/text/TextMesh.h"
#include "framework/actions/DataHolders.h"
#include "framework/interaction/Clickable.h"

// A panel with wheels, and a display that tells the code they have to show. It moves no door: whoever listens
// does.
class DoorWithDigitsPin : public Component {
 public:
  struct Digit {
    Ref<TextMesh> digitText;
    Ref<Clickable> clickbale;
    RUNTIME int digitNumber = 0;  // from 0 to 9
  };

  std::vector<Digit> digits;  // the wheels, from the left; 9 at most
  int currentDigitPin = 0;
  Ref<TextMesh> digitPinText;
  bool randomNumber = true;  // another code with each visit
  FrameworkEvent PinMatched, PinRuined, RandomNumberGenerated;
  RUNTIME Ref<DataHolderBool> dataHolderBool;  // on its object: whether the wheels show the code

  void ShowDigits() { SetDisplayOn(true); }
  void HideDigits() { SetDisplayOn(false); }
  void EnableClickableColliders() { SetWheelsOn(true); }
  void DisableCLickableColliders() { SetWheelsOn(false); }

 private:
  void OnStart() override;
  void DrawCode();
  void TurnWheel(UpInputData tap);
  void CheckPin();
  void SetDisplayOn(bool isOn);
  void SetWheelsOn(bool isOn);
};
