/*
 * Runs a timed round for each coin. The coin lights the screen, clears score and time and starts a
 * call that repeats every second. Triggered adds points while the round runs, and when the time is
 * up GameOver darkens the screen and reports the score. A coin during a round begins it anew.
 */
#include "sights/arcade/BasketBallArcadeGame.h"

#include "framework/interaction/Socket.h"
#include "sights/arcade/ArcadeEvents.h"
#include "town/components/ShowNumber.h"

namespace {

constexpr int kHoopDigits = 2;

}  // namespace

// A saved screen may be lit, but no game goes on.
void BasketBallArcadeGame::OnStart() {
  coinSocket->onReceivedHandlerBase += {this, &BasketBallArcadeGame::StartGame};
  if (!onOffScreen->IsOn()) return;
  onOffScreen->Revert();
  ShowNumber(timerText, 0, kHoopDigits);
}

void BasketBallArcadeGame::StartGame() {
  onOffScreen->Execute();
  _isPlaying = true;
  ResetGame();
  ShowNumber(scoreText, 0, kHoopDigits);
  // Otherwise a second coin would leave two countdowns running, and the time would pass twice as
  // fast.
  CancelInvoke(&BasketBallArcadeGame::DecrementTimer);
  Invoke(&BasketBallArcadeGame::DecrementTimer, 1, 1);
}

void BasketBallArcadeGame::ResetGame() {
  _timeLeft = playTime;
  _score = 0;
  ShowNumber(timerText, _timeLeft);
}

void BasketBallArcadeGame::DecrementTimer() {
  // Checked before counting down, so 0 stays on show for a second in which points still count: a
  // playTime of 2 shows 2, 1, 0 and ends on the third call.
  if (_timeLeft < 1) return GameOver();
  ShowNumber(timerText, --_timeLeft, kHoopDigits);
}

void BasketBallArcadeGame::GameOver() {
  Switch(gameOverSound, true);
  if (gameOverParticle) gameOverParticle->Play();
  CancelInvoke(&BasketBallArcadeGame::DecrementTimer);
  onOffScreen->Revert();
  _isPlaying = false;
  TellGameOver(this, _score);
}

void BasketBallArcadeGame::IncrementScore() {
  ShowNumber(scoreText, ++_score, kHoopDigits);
  TellScored(this, _score);
}

void BasketBallArcadeGame::Triggered() {
  if (_isPlaying) IncrementScore();
}
