#pragma once

#include "engine/controls/Button.h"
#include "engine/objects/Task.h"

// Leads to a wheel, if there is a spin to be had.
class AddButton : public Component {
 public:
  Ref<Button> button;
  EngineEvent onPressed;   // there is a spin
  std::string adSource;    // for reports
  std::string wheellName;  // "Pass", "Sticker" or "Robo"

 private:
  void OnCreate() override;
  Task<> FindSpinAndTell();

  bool _isWaiting = false;
};
