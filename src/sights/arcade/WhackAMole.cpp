/*
 * A coin starts a round made of two repeating calls, one that sends up random moles and one that
 * counts the seconds down. Tapped moles add to the score, which is reported at each point and once
 * more at the end.
 */
#include "sights/arcade/WhackAMole.h"

#include "engine/time/Random.h"
#include "framework/interaction/Clickable.h"
#include "framework/interaction/Socket.h"
#include "framework/rooms/BeforeSave.h"
#include "sights/arcade/ArcadeEvents.h"
#include "town/components/ShowNumber.h"

namespace {

constexpr int kMoleDigits = 3;

}  // namespace

void WhackAMole::OnStart() {
  BeforeSave({this, &WhackAMole::Rest});
  for (ActionTransform* mole : moleActionTransforms) {
    mole->Revert();
    if (auto* click = mole->Get<Clickable>()) click->onPointerTap += {this, &WhackAMole::IncrementScore};
  }
  coinSocket->onReceivedHandlerBase += {this, &WhackAMole::StartGame};
}

void WhackAMole::StartGame() {
  // A coin during a round begins it afresh, so the calls still pending go first.
  StopClock();
  onOffScreen->Execute();
  _score = 0;
  _timeLeft = playTime;
  Invoke(&WhackAMole::MoveRandomMoleUp, timeBetweenMoles, timeBetweenMoles);
  Invoke(&WhackAMole::DecrementTimer, 1, 1);
}

void WhackAMole::ResetGame(bool celebrates) {
  if (celebrates) {
    Switch(endGameSound, true);
    for (ParticleSystemEntity* confetti : {endGameParticleBot.Get(), endGameParticleTop.Get()}) {
      if (confetti) confetti->Play();
    }
  }
  onOffScreen->Revert();
  StopClock();
  ShowNumber(timerText, 0, kMoleDigits);
}

void WhackAMole::StopClock() {
  CancelInvoke(&WhackAMole::MoveRandomMoleUp);
  CancelInvoke(&WhackAMole::DecrementTimer);
}

void WhackAMole::MoveRandomMoleUp() {
  if (ActionTransform* mole = Random::Pick(moleActionTransforms)) mole->Execute();
}

void WhackAMole::IncrementScore() {
  ShowNumber(scoreText, ++_score, kMoleDigits);
  TellScored(this, _score);
}

void WhackAMole::DecrementTimer() {
  // The number is shown before it is lowered, and 0 is shown as well. With a playTime of 30 the
  // first tick shows 30, the 31st shows 0 and the 32nd ends the round.
  if (_timeLeft >= 0) return ShowNumber(timerText, _timeLeft--, kMoleDigits);
  ResetGame(true);
  // ResetGame leaves _score alone, so it can still be reported here.
  TellGameOver(this, _score);
}
