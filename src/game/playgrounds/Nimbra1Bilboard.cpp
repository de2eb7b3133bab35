/*
 * Shows a poster drawn by chance, resets the others and books its own next turn, so that one
 * Execute keeps the change going until Revert cancels it.
 */
#include "game/playgrounds/Nimbra1Bilboard.h"

#include "engine/time/Random.h"

void Nimbra1Bilboard::Execute() {
  ActionSpriteAnimator* next = Random::Pick(theAds);
  if (!next) return;
  _hum.Play(sound, this);
  for (ActionSpriteAnimator* ad : theAds) {
    if (ad == next) continue;
    ad->ResetAnimation(true);
    ad->SetEnabled(false);
  }
  next->SetEnabled(true);
  next->Execute();
  // Execute may be called while a turn is booked; without this two chains of turns would run side
  // by side.
  CancelInvoke(&Nimbra1Bilboard::Execute);
  Invoke(&Nimbra1Bilboard::Execute, timeToDisplayFor);
}

void Nimbra1Bilboard::Revert() {
  CancelInvoke(&Nimbra1Bilboard::Execute);
  for (ActionSpriteAnimator* ad : theAds) ad->SetEnabled(false);
}

void Nimbra1Bilboard::ExecuteRevert() {
  _hasToStop ? Revert() : Execute();
  _hasToStop = !_hasToStop;
}
