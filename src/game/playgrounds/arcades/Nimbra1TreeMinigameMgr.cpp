#include "game/playgrounds/arcades/Nimbra1TreeMinigameMgr.h"

#include "engine/device/Settings.h"
#include "engine/tween/Tweens.h"
#include "game/playgrounds/arcades/ArcadeGames.h"

namespace {

constexpr const char* kClimbingRecord = "treeMingameHighScore";
constexpr float kTick = 0.1f;  // seconds
constexpr float kTicksAtFirst = 100;
constexpr float kTicksOfJump = 6;                       // a jump each 0.6 seconds holds the clock
constexpr float kFullBar = 200;                         // ticks
constexpr float kQuickStars = 0.2f;                     // seconds after a jump
constexpr float kClimbingFanfareDelay = 0.8f;           // seconds
constexpr Vector3 kClimberStart{-1.869995f, 1.24f, 0};  // relative to his parent

}  // namespace

void Nimbra1TreeMinigameMgr::OnStart() {
  _defaultSpeed = startsParticle->simulationSpeed;
  panelPlay->SetActive(true);
  firstTimePlay->SetActive(true);
  playButton->onClick += {this, &Nimbra1TreeMinigameMgr::StartGame};
  exitButton->onClick += {this, &Nimbra1TreeMinigameMgr::Exit};
}

void Nimbra1TreeMinigameMgr::OnDestroy() { StopIfPlaying(*this, _score, _highScore); }

void Nimbra1TreeMinigameMgr::StartGame() {
  StopIfPlaying(*this, _score, _highScore);
  MiniGameBase::StartGame();
  canvas->SetActive(true);
  for (SceneObject* part : {panelPlay.Get(), firstTimePlay.Get(), playAgain.Get()}) part->SetActive(false);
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
  Tweens::Kill(character->transform);  // the last jump of the game before may still move him
  character->transform->SetLocalPosition(kClimberStart);
  character->transform->SetLocalScale(Vector3::kOne);
  jumpAnim->Execute();  // stretches: the first run is slower than all others
}

void Nimbra1TreeMinigameMgr::ShowTaps(bool isShown) {
  rightClick->SetActive(isShown);
  leftClick->SetActive(isShown);
}

// --- a jump ---

void Nimbra1TreeMinigameMgr::Jump(bool toLeft) {
  if (!IsPlaying) return;
  if (!_taps.IsJump(toLeft, platformMgr->IsBetterNext(!toLeft))) return platformMgr->HoldOn();
  character->transform->SetLocalScale({toLeft ? -1.0f : 1.0f, 1, 1});
  if (toLeft != leftSide) {
    Switch(sideJumpCurve, toLeft);
  } else {
    (toLeft ? leftJumpCurve : rightJumpCurve)->Execute();
  }
  leftSide = toLeft;

  jumpAnim->Execute();
  SoundManager::Play(shiftTileSound, {.target = transform});
  timeLeft += kTicksOfJump;
  startsParticle->simulationSpeed = speedySpeed;
  Invoke(&Nimbra1TreeMinigameMgr::SlowDown, kQuickStars);
  tileMgr->ShiftTiles();
  platformMgr->ShiftTiles();
  wallMgr1->ShiftTiles();
  wallMgr2->ShiftTiles();
}

void Nimbra1TreeMinigameMgr::SlowDown() { startsParticle->simulationSpeed = _defaultSpeed; }

void Nimbra1TreeMinigameMgr::IncreaseScore() {
  ++_score;
  ShowNumber(scoreText, _score, 3);
}

void Nimbra1TreeMinigameMgr::Timer() {
  --timeLeft;
  if (timeLeft <= 0) EndGame();
  timerImage->fillAmount = timeLeft / kFullBar;
}

// --- its end ---

// A ledge that breaks calls it twice: when it cracks, and when the child falls.
void Nimbra1TreeMinigameMgr::EndGame() {
  if (!IsPlaying) return;
  StopIfPlaying(*this, _score, _highScore);
  ShowTaps(false);
  CancelInvoke(&Nimbra1TreeMinigameMgr::Timer);
  ShowEnd();
}

void Nimbra1TreeMinigameMgr::ShowEnd() {
  endGameSound->Execute();
  ShowNumber(endScore, _score);
  if (KeepRecord(kClimbingRecord, _score, _highScore)) {
    Invoke(&Nimbra1TreeMinigameMgr::PlayHighScoreSound, kClimbingFanfareDelay);
  }
  ShowNumber(endHighScore, _highScore);
  panelPlay->SetActive(true);
  playAgain->SetActive(true);
}

void Nimbra1TreeMinigameMgr::PlayHighScoreSound() { highScoreSound->Execute(); }

void Nimbra1TreeMinigameMgr::Exit() { Leave(exitButton->Get<RoomNavigator>(), living, kidsRoom, "living"); }
