#pragma once

#include "engine/controls/Button.h"
#include "engine/objects/Task.h"

// Leads on from the packs: to the next one, or to the wheel where others are won.
class PackOpenButton : public Component {
 public:
  Ref<Button> button;
  EngineEvent onPressed;
  bool canWatchAdd = true;  // it leads to the wheel, which wants a free spin, an advertisement or Hearts

 private:
  void OnCreate() override;
  Task<> GatherOrBuy();

  bool _isGathering = false;
};
