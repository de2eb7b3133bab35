#pragma once

#include "engine/controls/Button.h"
#include "game/puzzles/frame/MiniGameData.h"
#include "game/wheels/spins/AddButtonController.h"

// Gives the wheel that can be seen a free spin, as if an advertisement had been watched.
class SkipAdTestingTool : public Component {
 public:
  Ref<Button> skipAd;
  // Found when it is tapped.
  MAYBE Ref<AddButtonController> packWheel, orvelPassVipWheel, orvelPassWheel, rooboWheel;

 private:
  void OnStart() override;
  void FindWheels();
  void Skip();
};

// Opens all puzzles.
class MiniGamesTestToolUnlocker : public Component {
 public:
  Ref<MiniGameButtonData> _miniGameButtonData;
  Ref<Button> _button;

 private:
  void OnStart() override;
};

// Opens the page on which the first kit of advertisements tests itself.
class MediationkitTestSuite : public Component {
 private:
  void OnStart() override;
};
