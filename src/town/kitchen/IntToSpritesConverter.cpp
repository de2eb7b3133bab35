/*
 * Shows a number digit by digit and counts it down in a routine of the host component; the number
 * shown last is where a paused count goes on.
 */
#include "town/kitchen/IntToSpritesConverter.h"

void IntToSpritesConverter::ShowNumber(int number) {
  currentShowingNumber = number;
  for (SpriteRenderer* place : digitalNumberSpriteRenderers) {
    // With three places 47 shows as 047 and 1234 as 234. Numbers below zero show zeros.
    const auto digit = std::size_t(std::max(number, 0) % 10);
    if (digit < digitalNumberSprites.size()) place->sprite = digitalNumberSprites[digit];
    number /= 10;
  }
}

void IntToSpritesConverter::StartCountDown(int time) {
  _countDown.Stop();
  static_cast<RoutineHandle&>(_countDown) = hostComponent->Start(CountDown(hostComponent, time));
}

Routine IntToSpritesConverter::CountDown(Component*, int time) {
  for (; time >= 0; --time) {
    ShowNumber(time);
    co_await Seconds{1};
  }
  CountDownFinished();
}

int IntToSpritesConverter::PauseCountDown() {
  _countDown.Stop();
  return currentShowingNumber;
}

void IntToSpritesConverter::ResetCountDown() {
  PauseCountDown();
  ShowNumber(0);
}
