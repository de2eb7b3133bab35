#include "town/phone/PhoneScreen.h"

#include "town/phone/PhoneUI.h"

void PhoneScreen::Init(PhoneUI* ui, PhoneSystemManager* manager) {
  phoneUI = ui;
  phoneSystemManager = manager;
}

void PhoneScreen::Show(const std::string&) {
  object->SetActive(true);
  OnShow();
}

void PhoneScreen::Hide() {
  object->SetActive(false);
  OnHide();
}
