#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "engine/objects/Event.h"
#include "engine/objects/Routine.h"
#include "framework/utility/NotCopied.h"

// A display of digits that counts down in seconds. Each number stands for a second, 0 too.
class IntToSpritesConverter {
 public:
  int currentShowingNumber = 0;
  std::vector<Ref<Sprite>> digitalNumberSprites;                  // from 0 to 9
  std::vector<Ref<SpriteRenderer>> digitalNumberSpriteRenderers;  // the last digit first
  MAYBE Ref<Component> hostComponent;                             // the count ends with it

  Event<> CountDownFinished;

  void ShowNumber(int number);  // with zeros in front, and only as many digits as there is room for
  void StartCountDown(int time);
  int PauseCountDown();  // answers the present number
  void ResumeCountDown() { StartCountDown(currentShowingNumber); }
  void ResetCountDown();

 private:
  Routine CountDown(Component* host, int time);

  NotCopied<RoutineHandle> _countDown;
};
