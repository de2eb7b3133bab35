/*
 * Runs rounds in which fruits and bombs are thrown up against the clock. OpenCabinet hooks up the
 * buttons and shows the start panel; StartGame resets score and countdown and lets Spawn repeat.
 * OnUpdate calls GameOver(true) when time is up, and a sliced bomb calls GameOver(false). Both
 * lead to EndRound, which settles the last stroke, reports the score and may store a record.
 * Thrown things and halves are listed in `clones`, which the fruits edit as well.
 */
#include "game/playgrounds/arcades/Nimbra1SlicoraFruitsController.h"

#include "engine/controls/Button.h"
#include "engine/device/Settings.h"
#include "engine/objects/Copy.h"
#include "engine/physics/Rigidbody2D.h"
#include "engine/time/Random.h"
#include "engine/time/Time.h"
#include "game/playgrounds/arcades/ArcadeGames.h"
#include "game/playgrounds/arcades/Nimbra1SlicoraFruit.h"
#include "game/playgrounds/arcades/Nimbra1SlicoraLineCollision.h"
#include "town/phonegames/Slicing.h"

namespace {

constexpr const char* kFruitRecord = "HIGHSCORE";
constexpr float kOpening = 2.5f;                        // seconds until there is something to press
constexpr float kUsualLength = 60;                      // seconds
constexpr float kEmptyBar = 1;                          // seconds that it can be seen
constexpr float kRunningOut = 11;                       // seconds left when the first warning begins
constexpr float kLastSeconds = 6;                       // ... and the last one
constexpr float kExplosion = 1;                         // seconds
constexpr float kFanfareDelay = 1;                      // seconds after the end
constexpr float kLeastPause = 0.2f, kMostPause = 0.3f;  // seconds between two throws
// Upwards: the weakest and the strongest.
constexpr int kFruitForce[] = {55, 70}, kBombForce[] = {70, 75};

void ListenTo(Transform* place, Nimbra1SlicoraFruitsController* game,
              void (Nimbra1SlicoraFruitsController::*method)()) {
  // Inactive ones are included because the buttons are looked up before OpenCabinet switches
  // playPanel on.
  auto* button = place ? place->object->GetBelow<Button>(Inactive::Include) : nullptr;
  if (button) button->onClick += {game, method};
}

}  // namespace

// A game that a save has cut off is over: nothing flies any more.
void Nimbra1SlicoraFruitsController::OnCreate() { IsPlaying = playing = false; }

void Nimbra1SlicoraFruitsController::OnStart() {
  Invoke(&Nimbra1SlicoraFruitsController::OpenCabinet, kOpening);
}

// Leaving in the middle of a game ends here, so listeners still hear of it.
void Nimbra1SlicoraFruitsController::OnDestroy() { StopIfPlaying(*this, score, highScore); }

void Nimbra1SlicoraFruitsController::OpenCabinet() {
  canvas->SetActive(true);
  loopSound->Execute();
  FindControls();
  playPanel->SetActive(true);
  playOnStart->SetActive(true);
  ClearList();
  highScore = Settings::GetInt(kFruitRecord);
  ShowNumber(highScoreText, highScore);
}

void Nimbra1SlicoraFruitsController::FindControls() {
  scoreText = scoreTransform->Get<Text>();
  highScoreText = highScoreTransform->Get<Text>();
  replayScoreText = replayScoreTransform->Get<Text>();
  if (timeTransform->ChildCount()) _progressBar = timeTransform->Child(0)->Get<Image>();
  ListenTo(replayTransform, this, &Nimbra1SlicoraFruitsController::StartGame);
  ListenTo(playButtonTransform, this, &Nimbra1SlicoraFruitsController::StartGame);
  ListenTo(exitButtonTransform, this, &Nimbra1SlicoraFruitsController::ExitGame);
}

// --- a game ---

void Nimbra1SlicoraFruitsController::StartGame() {
  // A game that is still on is reported with its own score, before StartMiniGame sets that to 0.
  StopIfPlaying(*this, score, highScore);
  MiniGameBase::StartGame();
  StartMiniGame();
}

void Nimbra1SlicoraFruitsController::StartMiniGame() {
  // Drops throws, a waiting EndRound and a waiting fanfare of the last game. An old EndRound would
  // otherwise end the new one.
  CancelInvokes();
  ClearList();
  canvas->SetActive(true);
  playPanel->SetActive(false);
  playOnStart->SetActive(false);
  Switch(buttonSound, true);
  score = 0;
  ShowScore();
  playing = true;
  _secondsLeft = Length();
  // The pause is drawn once, so a game keeps one rhythm: with 0.25, Spawn is called four times a
  // second until GameOver cancels it.
  Invoke(&Nimbra1SlicoraFruitsController::Spawn, kFirstThrow, Random::Range(kLeastPause, kMostPause));
}

float Nimbra1SlicoraFruitsController::Length() const { return timeLeft > 0 ? timeLeft : kUsualLength; }

void Nimbra1SlicoraFruitsController::OnUpdate() {
  if (!playing) return;
  _secondsLeft -= Time::Frame();
  // With 45 of 60 seconds left the bar is at 0.75. It is clamped because the countdown runs on to
  // -1 before the game ends.
  if (_progressBar) _progressBar->fillAmount = Clamp01(_secondsLeft / Length());
  if (_secondsLeft <= -kEmptyBar) return GameOver(true);
  Warn();
}

void Nimbra1SlicoraFruitsController::Warn() {
  if (_secondsLeft >= kRunningOut) return;
  const bool isLast = _secondsLeft < kLastSeconds;
  // The first warning covers 11 down to 6 seconds and has to stop before the last one takes over.
  // As this runs every frame, IsOn keeps a sound from being started again.
  if (isLast) runningOutSound->Revert();
  ActionAudioControl* due = isLast ? lastSecondsSound : runningOutSound;
  if (!due->IsOn()) due->Execute();
}

void Nimbra1SlicoraFruitsController::Spawn() {
  const SceneObject* kind = IsTimeToThrow() ? Random::Pick(fruits) : nullptr;
  if (!kind) return;
  const float x = Random::Range(minRandomX, maxRandomX);
  SceneObject* thing = Copy(kind, Vector3{x, yValue, 0}, Quaternion::kIdentity, transform);
  thing->SetActive(true);
  // Has to be listed, or neither ClearList nor the end of a round would remove it.
  clones.push_back(thing);
  const bool isBomb = thing->Get<Nimbra1SlicoraFruit>()->isBomb;
  // The copy itself tells which range applies, so `fruits` can hold both kinds: a bomb gets a
  // force from 70 to 75, a fruit from 55 to 70.
  const auto& [least, most] = isBomb ? kBombForce : kFruitForce;
  const int force = Random::Range(least, most);
  ThrowUp(thing->Get<Rigidbody2D>(), x < middleLimit, float(force));
}

void Nimbra1SlicoraFruitsController::ClearList() {
  // The list is swapped for an empty one first, so a fruit that calls Forget while being destroyed
  // does not change the list that is walked through here.
  for (SceneObject* thing : Existing(std::exchange(clones, {}))) Destroy(thing);
}

void Nimbra1SlicoraFruitsController::AddScore(int points) {
  score += points;
  ShowScore();
}

void Nimbra1SlicoraFruitsController::ShowScore() {
  ShowNumber(scoreText, score);
  ShowNumber(replayScoreText, score);
}

// --- its end ---

void Nimbra1SlicoraFruitsController::GameOver(bool playAgainScreen) {
  // After a bomb, EndRound waits for 1 second while `playing` is still true. Time running out or a
  // second bomb in that second must not end the round twice.
  if (IsInvoking(&Nimbra1SlicoraFruitsController::EndRound)) return;
  CancelInvoke(&Nimbra1SlicoraFruitsController::Spawn);
  ClearList();
  // When time is up there is no explosion to wait for, so the round ends at once.
  if (playAgainScreen) return EndRound();
  Invoke(&Nimbra1SlicoraFruitsController::EndRound, kExplosion);
}

void Nimbra1SlicoraFruitsController::EndRound() {
  // The blade counts its fruits when it is lifted. This stroke is not over yet.
  for (auto* blade : object->AllBelow<Nimbra1SlicoraLineCollision>()) blade->CalculateScore();
  // Comes after the blades have added their points, which the report and the record below both
  // need.
  playing = false;
  runningOutSound->Revert();
  lastSecondsSound->Revert();
  // The record passed on is the one from before this game, as KeepRecord changes it only further
  // down.
  StopIfPlaying(*this, score, highScore);
  playPanel->SetActive(true);
  playAfterFirst->SetActive(true);
  endGameSound->Execute();
  if (!KeepRecord(kFruitRecord, score, highScore)) return;
  ShowNumber(highScoreText, highScore);
  Invoke(&Nimbra1SlicoraFruitsController::PlayHighScoreSound, kFanfareDelay);
}

void Nimbra1SlicoraFruitsController::PlayHighScoreSound() { highScoreSound->Execute(); }

void Nimbra1SlicoraFruitsController::ExitGame() {
  Leave(exitButtonTransform->Get<RoomNavigator>(), living, kidsRoom);
}
