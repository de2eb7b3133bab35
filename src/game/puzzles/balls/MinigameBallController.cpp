#include "game/puzzles/balls/MinigameBallController.h"

#include "engine/drawing/Screen.h"
#include "engine/maths/Lists.h"
#include "engine/objects/NamedCopy.h"
#include "framework/utility/Debug.h"
#include "game/puzzles/balls/BallPowerups.h"
#include "game/puzzles/frame/MinigameUIController.h"
#include "game/puzzles/frame/PowerUpButton.h"

namespace {

using BallColor = MinigameBallBase::BallColor;

constexpr int kMostAtFirst = 3;        // balls in a tube
constexpr float kBeforeNextLevel = 2;  // seconds, as the next two
constexpr float kRiseTime = 0.25f, kJumpTime = 0.25f;
constexpr float kJumpHeight = 1;  // world units
constexpr float kBreakVolume = 0.5f;

// 1 on a tablet, and up to 2 on wider screens.
float Spread() {
  constexpr float kTablet = 4.0f / 3;
  return std::clamp(1 + (Screen::Ratio() - kTablet) / 2, 1.0f, 2.0f);
}

}  // namespace

void MinigameBallController::OnCreate() {
  Frame()->OnExtraMovesAddWatched += {this, &MinigameBallController::AddExtra5Moves};
  levelholder = levelList.at(0);
  SetupLevel();
}

void MinigameBallController::SetupLevel() {
  ChangeMovesLeft(levelholder->movesCount);
  SetupEprubetesForLevel();
  SpawnRandomBalls();
  LevelBegins();
}

// Tubes stay, also when the next level needs fewer.
void MinigameBallController::SetupEprubetesForLevel() {
  while (Count(eprubetes) < levelholder->eprubeteCount) {
    eprubetes.push_back(NamedCopy(eprubeteTemplate.Get(), transform));
    eprubetes.back()->OnTapped += {this, &MinigameBallController::MoveOrRaise};
  }
  const float outwards = (Spread() - 1) * (eprubbettMaxX - eprubbettMinX);
  const float left = eprubbettMinX - outwards, right = eprubbettMaxX + outwards;
  for (std::size_t i = 0; i < eprubetes.size(); ++i) {
    Transform* tube = eprubetes[i]->transform;
    const Vector3 at = tube->LocalPosition();
    tube->SetLocalPosition({left + (right - left) * float(i) / float(eprubetes.size() - 1), at.y, at.z});
    eprubetes[i]->CleanUp();
  }
}

void MinigameBallController::SpawnRandomBalls() {
  for (const MinigameBallBase* ball : levelholder->DrawBalls(ballTypes, _unmovableBall)) {
    std::vector<MinigameEprubette*> tubes;
    for (MinigameEprubette* tube : eprubetes) {
      if (Count(tube->Balls()) < kMostAtFirst) tubes.push_back(tube);
    }
    if (tubes.empty()) return Debug::LogErrorCat("Level ", levelholder->name, " has more balls than places");
    Random::Pick(tubes)->Put(NamedCopy(ball, transform))->Kill(true);
  }
}

// --- moves ---

void MinigameBallController::ChangeMovesLeft(int count) {
  movesLeft = count;
  Frame()->ShowRemaining(count);
}

void MinigameBallController::AddExtra5Moves() {
  ChangeMovesLeft(movesLeft + kExtraMoves);
  AddMultiplier(kExtraMovesFuel);
}

void MinigameBallController::CheckForLevelComplete() {
  if (std::ranges::all_of(eprubetes, &MinigameEprubette::CheckIffilledBySameColor,
                          &Ref<MinigameEprubette>::operator*)) {
    Win(levelholder->baseScore + movesLeft);
    Invoke(&MinigameBallController::SetupNextLevel, kBeforeNextLevel);
  } else if (movesLeft == 0) {
    Frame()->ActivateExtraMovesPanel();
  }
}

// Only a bomb breaks a brick: who can get none passes by such levels.
void MinigameBallController::SetupNextLevel() {
  const bool canBreak = CanGetBomb();
  const auto later = std::next(std::ranges::find(levelList, levelholder));
  const auto next = std::find_if(later, levelList.end(), [canBreak](const BallCustomLevel* level) {
    return canBreak || !level->HasBrick();
  });
  if (next != levelList.end()) levelholder = *next;
  SetupLevel();
}

bool MinigameBallController::CanGetBomb() const {
  return std::ranges::any_of(Frame()->object->AllBelow<PowerUpButton>(), [](const PowerUpButton* help) {
    return As<const PowerUpDataBallBomb>(help->Powerup()) && help->IsWithinReach();
  });
}

// --- balls ---

void MinigameBallController::MoveOrRaise(MinigameEprubette* tube) {
  if (!IsPlaying() || !tube->IsFirstTap(isBallMoving)) return;
  if (topBall) {
    TryToMoveBallHere(tube);
  } else if (tube->TopBall()) {
    RaiseBallUp(tube);
  }
}

void MinigameBallController::RaiseBallUp(MinigameEprubette* tube) {
  if (tube->TopBall()->IsBrick() || movesLeft == 0) return Refuse(tube->TopBall());
  PlaySound(riseBallSound, tube->RiseBallSoudHeight);
  isBallMoving = true;
  topBall = tube->Take();
  topBall->transform->SetParent(tube->TopPoint, true);
  Tweens::MoveLocal(topBall->transform, Vector3{}, kRiseTime)->onComplete +=
      {this, [this] { isBallMoving = false; }};
}

// Colours need not match. A ball that goes back into its own tube costs no move.
void MinigameBallController::TryToMoveBallHere(MinigameEprubette* tube) {
  if (!tube->HasRoom()) return Refuse(topBall);
  isBallMoving = true;
  if (topBall->transform->Parent() == tube->TopPoint) return PutBallInside(tube);
  topBall->transform->SetParent(tube->TopPoint, true);
  PlaySound(jumpBallSound, tube->JumpBallSoundHeight);
  Tweens::Jump(topBall->transform, {}, kJumpHeight, 1, kJumpTime)->onComplete +=
      {this, [this, tube] {
         ChangeMovesLeft(movesLeft - 1);
         PutBallInside(tube);
       }};
}

void MinigameBallController::PutBallInside(MinigameEprubette* tube) {
  tube->Put(std::exchange(topBall, nullptr))->onComplete += {this, [this] { isBallMoving = false; }};
  PlaySound(placeBallSound, tube->DropBallSoundHeight);
  CheckForLevelComplete();
}

void MinigameBallController::Refuse(MinigameBallBase* ball) {
  ball->ShakeMenacingly();
  PlaySound(cannotMoveSound, 1);
}

void MinigameBallController::PlaySound(AudioClip* clip, float volume) {
  audioSource->clip = clip;
  audioSource->volume = volume;
  audioSource->Play();
}

// --- help ---

std::vector<MinigameBall*> MinigameBallController::Balls() const {
  std::vector<MinigameBall*> balls;
  for (const MinigameEprubette* tube : eprubetes) {
    for (MinigameBallBase* ball : tube->Balls()) {
      if (auto* movable = As<MinigameBall>(ball)) balls.push_back(movable);
    }
  }
  if (auto* lifted = As<MinigameBall>(topBall.Get())) balls.push_back(lifted);
  return balls;
}

void MinigameBallController::MakeStars() {
  PlaySound(starsSwapPowerup, 1);
  for (MinigameBall* ball : Balls()) ball->TryToChangeStarSprite();
}

void MinigameBallController::ColorRainbow() {
  PlaySound(rainbowSwapPowerup, 1);
  std::vector<MinigameBall*> balls = Balls();
  std::erase_if(balls, [](const MinigameBall* ball) { return ball->color == BallColor::Rainbow; });
  if (balls.empty()) return;
  const BallColor chosen = Random::Pick(balls)->color;  // all colours have the same number of balls
  for (MinigameBall* ball : balls) {
    if (ball->color == chosen) ball->ChangeMaterialColorRainbow();
  }
}

// A tube with a brick, if a bomb can still be thrown into one. Else the last one with room.
MinigameEprubette* MinigameBallController::FindTubeForBomb() const {
  MinigameEprubette* found = nullptr;
  for (MinigameEprubette* tube : eprubetes) {
    if (tube->HasRoom() && (!found || tube->HasBrick() || !found->HasBrick())) found = tube;
  }
  return found;
}

// One thing moves at a time: the bomb waits for a ball in the air, and no ball can be lifted before it has
// exploded.
Task<> MinigameBallController::GetBomb() {
  while (isBallMoving) co_await Delay(0);
  MinigameEprubette* target = FindTubeForBomb();
  if (!IsPlaying() || !target) co_return;
  isBallMoving = true;
  auto* thrown = NamedCopy(bomb.Get(), target->TopPoint);
  target->DropOnTop(thrown)->onComplete += {this, [=, this] { ExplodeBomb(target, thrown); }};
}

void MinigameBallController::ExplodeBomb(MinigameEprubette* tube, MinigameUnmovableBall* thrown) {
  if (auto* brick = As<MinigameUnmovableBall>(tube->TopBall())) {
    tube->Take();
    brick->PlayDestroyAnimation();
    PlaySound(boombExplodeSoundBreak, kBreakVolume);
  } else {
    PlaySound(boombExplodeSoundEmpty, 1);
  }
  thrown->PlayDestroyAnimation();
  isBallMoving = false;
  CheckForLevelComplete();
}
