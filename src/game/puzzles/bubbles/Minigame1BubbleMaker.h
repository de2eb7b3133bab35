#pragma once

#include "framework/interaction/Clickable.h"
#include "game/puzzles/bubbles/BubbleController.h"

// The meadow where bubbles are blown: one at a time, for as long as the finger stays.
class Minigame1BubbleMaker : public Component {
 public:
  Ref<Clickable> clickZone;
  float bubbleMaxScale = 1;
  float pointerCooldown = 0.5f;  // seconds from one bubble to the next
  Ref<BubbleController> bubbleControllerTemplate;

  Event<> OnMade;  // a bubble that counts

  void ShowRainbow(bool isShown);  // on bubbles that are there, and on those to come
  void ResetMiniGame();

 private:
  void OnCreate() override;
  void OnUpdate() override;
  void BeginBubble(Vector2 place, int finger);
  void MakeRoom();

  std::vector<Ref<BubbleController>> _bubbles;  // the last one may still grow
  int _finger = 0;
  double _nextTime = 0;
  bool _isRainbow = false;

 public:
  // Kept for files.
  KEPT_BEFORE(clickZone) bool isPressed = false;
};
