#pragma once

#include "framework/identity/KeyTag.h"
#include "game/puzzles/frame/FreemiumMinigameBase.h"

// Bubbles are blown between bees. Each level wants one more.
class MiniGameBubble : public FreemiumMinigameBase {
 public:
  Ref<KeyTag> wallKeyTag, bubbleKeyTag, beeKeyTag;  // who is what, in their DataHolderKeyTag
  int bubblesNeeded = 5;

  void GoToNextLevel() override;

  // Called by power-ups.
  void CutRemainingBubblesCountInHalf();
  void ProtectBees(bool isOn);
  void ShowRainbow(bool isOn);

 private:
  void OnCreate() override;
  void SetRemaining(int count);
  void BubbleSuccesfullyMade();

  int _remainingBubblesNeeded = 0;
};
