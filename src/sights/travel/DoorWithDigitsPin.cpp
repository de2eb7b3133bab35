#include "sights/travel/DoorWithDigitsPin.h"

#include "engine/drawing/SpriteRenderer.h"
#include "engine/text/MeshRenderer.h"

void DoorWithDigitsPin::SetDisplayOn(bool isOn) {
  SceneObject* display = digitPinText->object;
  display->Get<MeshRenderer>()->SetEnabled(isOn);
  if (digits.empty()) {
    display->transform->Child(0)->object->SetActive(isOn);
  } else if (auto* back = display->GetBelow<SpriteRenderer>()) {
    back->SetEnabled(isOn);
  }
}
