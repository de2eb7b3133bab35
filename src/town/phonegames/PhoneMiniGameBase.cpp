/*
 * Takes a game from its arrival to its end and drives its runs. On creation it goes below the
 * PhoneMiniGameAnimation; Execute starts the opening there, which calls back ShowMiniGame.
 * StartGame begins a run, and OnUpdate feeds it with the finger, the frame event and the clock
 * until StopGame brings the retry screen. HideMiniGame leaves by way of the closing moves, while
 * Abort destroys the game at once.
 */
#include "town/phonegames/PhoneMiniGameBase.h"

#include "engine/time/Time.h"
#include "framework/rooms/SaveManager.h"
#include "framework/rooms/Shareable.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/Debug.h"
#include "town/phone/PhoneUI.h"
#include "town/phonegames/PhoneMiniGameUI.h"

namespace {

void Play(AudioClip* clip) { SoundManager::Play(clip, {.is3D = false}); }

}  // namespace

PhoneMiniGameBase::~PhoneMiniGameBase() = default;

const ShareableTag* PhoneMiniGameBase::TaskId() const { return Shareable::TagOf(object); }

// --- coming and going ---

void PhoneMiniGameBase::OnCreate() {
  _animation = Scenes::Get<PhoneMiniGameAnimation>();
  if (!_animation) return Debug::LogWarning("Could not find PhoneMiniGameAnimation in scene");
  transform->SetParent(_animation->transform, false);
  transform->SetLocalPosition({});
  transform->SetLocalScale(Vector3::kOne);
  // With a local scale of one, the world scale is that of the parents alone, and its inverse
  // cancels it: parents at 0.5 give a local scale of 2, so the game is seen at scale 1.
  const Vector3 scale = transform->Scale();
  transform->SetLocalScale({1 / scale.x, 1 / scale.y, 1 / scale.z});
  UI().Initialize(this);
}

void PhoneMiniGameBase::Execute(int) {
  if (_animation) _animation->StartOpening(this);
}

void PhoneMiniGameBase::ShowMiniGame() {
  if (PhoneUI* phone = Find<PhoneSystemManager>()->phoneUI)
    phone->EnableButton(ShareableTag::ToString(TaskId()));
  minigameSceneObject->SetActive(true);
  Play(miniGameOpenedSound);
  _backgroundSound.Play(backGroundLoopingSound, {.is3D = false});
  OnMiniGameShowed();
}

void PhoneMiniGameBase::HideMiniGame() {
  // The exit button, Revert, Stop and End all lead here. A second call must not start the closing
  // again while the object is on its way out.
  if (!_animation || IsBeingDestroyed(object)) return;
  gameIsRunning = false;
  OnMiniGameHid();
  _backgroundSound.Stop();
  Play(miniGameClosedSound);
  _animation->StartClosing();
  Destroy(object);
}

void PhoneMiniGameBase::Abort() {
  if (gameIsRunning) FinishRun();
  OnMiniGameHid();
  _backgroundSound.Stop();
  DestroyNow(object);
}

// --- a run ---

void PhoneMiniGameBase::StartGame() {
  CancelInvokes();  // of the last one
  _finger.Forget();
  _timeLeft = float(gamePlayDuration);
  OnGameStarted();
  UI().CleanScreenForGamePlay();
  SetScore(0);
  gameIsRunning = true;
  BeginRun();
  if (gamePlayDuration > 0) UI().UpdateTimeLeft(_timeLeft);
  Play(startGameSound);
}

void PhoneMiniGameBase::OnUpdate() {
  if (!gameIsRunning) return;
  const bool isTimed = gamePlayDuration > 0;
  // Asked before the finger is read, so nothing can be scored in a frame that begins with no time
  // left.
  if (isTimed && _timeLeft <= 0) return StopGame();
  ReadFinger();
  OnPlayingGame();
  // A handler may have ended the run in this very frame, and then the clock stays where it is.
  if (!isTimed || !gameIsRunning) return;
  _timeLeft -= Time::Frame();
  UI().UpdateTimeLeft(_timeLeft);
}

void PhoneMiniGameBase::ReadFinger() {
  const Touch* touch = _finger.Find();
  if (!touch) return;
  if (touch->IsOver()) return OnPointerUp();
  const Vector2 point = _animation->miniGameCamera->ScreenToWorld(touch->position);
  // Only the first touch of a finger is a down; moving and resting both count as holding.
  touch->phase == TouchPhase::Began ? OnPointerDown(point) : OnPointerHold(point);
}

void PhoneMiniGameBase::StopGame() {
  if (!gameIsRunning) return;
  // Must be read before FinishRun, which may store the new score. With a record of 40 and a score
  // of 50, a later reading would give 50, and the sound for a beaten record would not play.
  const int record = Highscore();
  FinishRun();
  OnGameStopped();
  UI().ShowRetryScreen();
  Play(gameOverSound);
  if (_score > record) Play(highScoreDefeatedSound);
}

// What the finger has begun counts. Nothing that is still on its way may end the next run.
void PhoneMiniGameBase::FinishRun() {
  // Comes first because its handlers can still add points, such as the bonus for a stroke, and
  // these have to be in the score that is compared below.
  OnPointerUp();
  gameIsRunning = false;
  CancelInvokes();
  EndRun();
  if (_score > Highscore()) {
    Find<SaveManager>()->SetMiniGameHighScore(ShareableTag::ToString(TaskId()), _score);
  }
}

int PhoneMiniGameBase::Highscore() const {
  return Find<SaveManager>()->GetMiniGameHighScore(ShareableTag::ToString(TaskId()));
}

void PhoneMiniGameBase::SetScore(int score) {
  _score = score;
  UI().SetScoreText(score);
  // The label follows the score once it passes the record, though nothing is saved before
  // FinishRun: with a record of 40, a score of 30 shows 40 and one of 45 shows 45.
  UI().SetHighscoreText(std::max(score, Highscore()));
}
