/*
 * Moves one flyer by tweens, either in a flight between randomly chosen ends or, once shot, in a
 * spinning drop. Both ways finish in ResetUfo, which counts a miss for a flight that was not shot.
 * Each new movement first passes through End, so that no earlier tween runs on beside it.
 */
#include "sights/arcade/UFOBot.h"

#include "engine/physics/Collider2D.h"
#include "engine/physics/ContactReport.h"
#include "engine/time/Random.h"
#include "engine/tween/Tweens.h"
#include "framework/shell/sound/SoundManager.h"
#include "sights/arcade/ArcadeUFOGame.h"
#include "town/particles/ParticleSystemEntity.h"

namespace {

constexpr float kSpinTime = 0.1f;  // seconds
constexpr int kSpins = 4;          // there and back by turns

bool IsHeads() { return Random::Range(0, 2) == 1; }

}  // namespace

void UFOBot::UfoStartMoving() {
  End();
  IsUsed = true;
  IsInLeftPart = !IsHeads();
  transform->SetLocalPosition(
      {IsInLeftPart ? ufoStartingXPosition.x : ufoStartingXPosition.y, ufoStartingYPosition, 0});
  // With the default heights the goal lies at 3.065 - 1.856 = 1.209.
  const Vector2 goal{IsHeads() ? limitsOnX.y : limitsOnX.x, TargetY()};
  _way = Tweens::MoveLocal(transform, Vector3(goal), flyingDuration);
  _way->onComplete += {this, &UFOBot::ResetUfo};
}

void UFOBot::OnTriggerEnter(const ContactReport& contact) {
  if (contact.collider == leftRightDelimiterCollider.Get()) IsInLeftPart = !IsInLeftPart;
}

void UFOBot::ShootUfo() {
  SoundManager::Play(shootUfoAudioClip, {.target = transform});
  if (auto* sparks = Get<ParticleSystemEntity>()) sparks->Play();
  CollapseUfo();
}

void UFOBot::CollapseUfo() {
  // A second hit during the drop would otherwise start it anew.
  if (_isCollapsing) return;
  End();
  // Set after End, which clears both flags.
  IsUsed = _isCollapsing = true;
  _way = Tweens::MoveLocalY(transform, TargetY(), collapsingDuration);
  _way->onComplete += {this, &UFOBot::ResetUfo};
  // Four turns of 0.1 seconds take 0.4, longer than the default drop of 0.3, so End cuts the spin
  // short and sets the angle straight.
  _spin = Tweens::RotateLocal(transform, {0, 0, 180}, kSpinTime)->SetLoops(kSpins, LoopMode::ThereAndBack);
}

void UFOBot::ResetUfo() {
  // Read before End, which forgets whether it was a drop.
  const bool isMissed = !_isCollapsing;
  End();
  if (isMissed) ufoOwner->IncrementMissedPoints(1);
}

void UFOBot::Hide() {
  End();
  transform->SetLocalPosition({transform->LocalPosition().x, ufoStartingYPosition, 0});
}

// It stays where it is, upright, until it flies again.
void UFOBot::End() {
  IsUsed = _isCollapsing = false;
  _way->Kill();
  _spin->Kill();
  transform->SetLocalAngle(0);
}
