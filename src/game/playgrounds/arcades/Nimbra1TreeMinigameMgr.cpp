#include "game/playgrounds/arcades/Nimbra1TreeMinigameMgr.h"

#include "engine/device/Settings.h"
#include "engine/tween/Tweens.h"
#include "framework/shell/InputManager.h"
#include "game/playgrounds/arcades/ArcadeGames.h"

namespace {

constexpr const char* kClimbingRecord = "treeMingameHighScore";
constexpr float kTick = 0.1f;  // seconds
constexpr float kTicksAtFirst = 100;
constexpr float kTicksOfJump = 5;
constexpr float kFullBar = 200;                         // ticks
constexpr float kBetweenJumps = 0.2f;                   // seconds
constexpr float kClimbingFanfareDelay = 0.8f;           // seconds
constexpr Vector3 kClimberStart{-1.869995f, 1.24f, 0};  // as seen from above him

}  // namespace

void Nimbra1TreeMinigameMgr::OnStart() {
  if (startsParticle) _defaultSpeed = startsParticle->simulationSpeed;
  Show(panelPlay, true);
  Show(firstTimePlay, true);
  if (playButton) playButton->onClick += {this, &Nimbra1TreeMinigameMgr::StartGame};
  if (exitButton) exitButton->onClick += {this, &Nimbra1TreeMinigameMgr::Exit};
}

void Nimbra1TreeMinigameMgr::OnDestroy() { StopIfPlaying(*this, _score, _highScore); }

void Nimbra1TreeMinigameMgr::StartGame() {
  StopIfPlaying(*this, _score, _highScore);
  MiniGameBase::StartGame();
  Show(canvas, true);
  for (SceneObject* part : {panelPlay.Get(), firstTimePlay.Get(), playAgain.Get()}) Show(part, false);
  _music.Play(backgroundMusic, this);
  _highScore = Settings::GetInt(kClimbingRecord);
  Reset();
  platformMgr->Begin();
  tileMgr->Begin();
  timeLeft = kTicksAtFirst;
  CancelInvoke(&Nimbra1TreeMinigameMgr::Timer);
  Invoke(&Nimbra1TreeMinigameMgr::Timer, kTick, kTick);
}

void Nimbra1TreeMinigameMgr::Reset() {
  leftSide = false;
  _score = -1;
  IncreaseScore();
  ShowTaps(true);
  Tweens::Kill(character->transform);  // the last jump of the game before
  character->transform->SetLocalPosition(kClimberStart);
  character->transform->SetLocalScale(Vector3::kOne);
}

void Nimbra1TreeMinigameMgr::ShowTaps(bool isShown) {
  Show(rightClick, isShown);
  Show(leftClick, isShown);
}

// --- a jump ---

void Nimbra1TreeMinigameMgr::Jump(bool toLeft) {
  if (!IsPlaying) return;
  PauseInput();
  character->transform->SetLocalScale({toLeft ? -1.0f : 1.0f, 1, 1});
  if (toLeft != leftSide) {
    Switch(sideJumpCurve, toLeft);
  } else {
    Switch(toLeft ? leftJumpCurve : rightJumpCurve, true);
  }
  leftSide = toLeft;

  if (jumpAnim) jumpAnim->Execute();
  SoundManager::Play(shiftTileSound, {.target = transform});
  timeLeft += kTicksOfJump;
  if (startsParticle) startsParticle->simulationSpeed = speedySpeed;
  Invoke(&Nimbra1TreeMinigameMgr::SlowDown, kBetweenJumps);
  tileMgr->ShiftTiles();
  platformMgr->ShiftTiles();
  for (Nimbra1TreeMinigameWallMgr* wall : {wallMgr1.Get(), wallMgr2.Get()}) {
    if (wall) wall->ShiftTiles();
  }
}

// The pause ends with this game, whatever happens to it.
void Nimbra1TreeMinigameMgr::PauseInput() {
  if (auto* input = Find<InputManager>()) _inputPause = input->SwitchOff();
  Invoke(&Nimbra1TreeMinigameMgr::ActivateInput, kBetweenJumps);
}

void Nimbra1TreeMinigameMgr::SlowDown() {
  if (startsParticle) startsParticle->simulationSpeed = _defaultSpeed;
}

void Nimbra1TreeMinigameMgr::IncreaseScore() {
  ++_score;
  ShowNumber(scoreText, _score, 3);
}

void Nimbra1TreeMinigameMgr::Timer() {
  --timeLeft;
  if (timeLeft <= 0) EndGame();
  if (timerImage) timerImage->fillAmount = timeLeft / kFullBar;
}

// --- its end ---

void Nimbra1TreeMinigameMgr::EndGame() {
  StopIfPlaying(*this, _score, _highScore);
  ActivateInput();
  ShowTaps(false);
  CancelInvoke(&Nimbra1TreeMinigameMgr::Timer);
  ShowEnd();
}

void Nimbra1TreeMinigameMgr::ShowEnd() {
  if (endGameSound) endGameSound->Execute();
  ShowNumber(endScore, _score);
  if (KeepRecord(kClimbingRecord, _score, _highScore)) {
    Invoke(&Nimbra1TreeMinigameMgr::PlayHighScoreSound, kClimbingFanfareDelay);
  }
  ShowNumber(endHighScore, _highScore);
  Show(panelPlay, true);
  Show(playAgain, true);
}

void Nimbra1TreeMinigameMgr::PlayHighScoreSound() {
  if (highScoreSound) highScoreSound->Execute();
}

void Nimbra1TreeMinigameMgr::Exit() {
  Leave(exitButton->Get<RoomNavigator>(), living, kidsRoom, "living");
}
