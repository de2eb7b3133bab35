#pragma once

#include "framework/actions/ActionSwitch.h"

// Hides its target with Execute, and shows it again with Revert. Toggle leaves open which of them was last.
class ActionSceneObjectActivator : public ActionSwitch {
 private:
  void Show(bool isOn) override {
    if (target) target->object->SetActive(!isOn);
  }
  void ShowOther() override {
    if (target) target->object->SetActive(!target->object->IsActive());
  }
};
