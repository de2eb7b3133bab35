/*
 * Gives the landing places of a climbing game their kinds and moves them down step by step. A wall
 * pair draws kinds for its two platforms, follows the game's list of heights, and after the last
 * height starts again at the first with new kinds. A landing goes from the pair to one platform,
 * which plays the effect and sound of its kind and then tells the game what has become of the
 * climber.
 */
#include "town/phonegames/PhoneJumpingNinjaPlatform.h"

#include "engine/maths/Lists.h"
#include "engine/time/Random.h"
#include "engine/tween/Tweens.h"
#include "town/phonegames/PhoneJumpingNinja.h"

namespace {

constexpr float kShakeDuration = 1;        // seconds
constexpr float kWallStepDuration = 0.2f;  // the same

// A list may be shorter than the number of kinds: with one entry, Weak (1) gives null, and the
// callers then play nothing.
template <class List>
auto* At(const List& list, PhoneJumpingNinjaPlatform::PlatformType type) {
  const auto index = std::size_t(type);
  return index < list.size() ? list[index].Get() : nullptr;
}

}  // namespace

// --- a platform ---

void PhoneJumpingNinjaPlatform::SetType(PlatformType type) {
  // A shake that is still running would go on turning the platform and, at its end, take away the
  // new picture through Vanish.
  Tweens::Kill(transform);
  transform->SetLocalRotation({});
  // Effect and sound are looked up by the old kind, so both must be stopped before
  // currentPlatformType changes.
  if (auto* effect = At(landingParticleEntitys, currentPlatformType)) effect->StopAndClear();
  if (auto* sound = At(landingAudioControls, currentPlatformType)) sound->Revert();
  currentPlatformType = type;
  const Ref<PhoneJumpingNinja> game = object->GetAbove<PhoneJumpingNinja>(Inactive::Include);
  platformSpriteRenderer->sprite = game->SpriteOf(type);
}

void PhoneJumpingNinjaPlatform::CharacterLandedOnMe() {
  if (auto* effect = At(landingParticleEntitys, currentPlatformType)) effect->Play();
  if (auto* sound = At(landingAudioControls, currentPlatformType)) sound->Execute();
  auto* game = object->GetAbove<PhoneJumpingNinja>();
  // Returns before Land, so that the game hears of a fall and not of a landing as well.
  if (currentPlatformType == PlatformType::Prohibited) return game->CharacterFell();
  if (currentPlatformType == PlatformType::Weak) Break();
  game->Land();
}

void PhoneJumpingNinjaPlatform::Break() {
  object->GetAbove<PhoneJumpingNinja>()->WillFallUnlessJumps();
  // A second call drops the first shake and its Vanish, and the full second begins again from an
  // upright platform.
  Tweens::Kill(transform);
  transform->SetLocalRotation({});
  Tween* shake = Tweens::ShakeRotation(transform, {0, 0, 10}, kShakeDuration, 20);
  shake->onComplete += {this, &PhoneJumpingNinjaPlatform::Vanish};
}

// --- a pair of them ---

void PhoneJumpingNinjaWallPair::OnStart() {
  Randomize();
  // Has to follow Randomize, which would overwrite the normal kinds of the bottom pair.
  if (&Game()->BottomWall() == this) ChangePlatformsToNormal();
}

Ref<PhoneJumpingNinja> PhoneJumpingNinjaWallPair::Game() const {
  return object->GetAbove<PhoneJumpingNinja>(Inactive::Include);
}

void PhoneJumpingNinjaWallPair::ChangePlatformsToNormal() {
  for (PhoneJumpingNinjaPlatform* platform : platforms) platform->SetType(PlatformType::Normal);
}

// There is always a way up.
void PhoneJumpingNinjaWallPair::Randomize() {
  for (SpriteRenderer* window : windowSpriteRenderers) window->sprite = Random::Pick(windowSprites);
  constexpr int kTypes = 3;
  const auto left = PlatformType(Random::Range(0, kTypes));
  platforms.at(0)->SetType(left);
  // Prohibited is the last kind, so a range shorter by one leaves it out: after a prohibited left
  // side, the right one is drawn from 0 and 1, Normal or Weak.
  platforms.at(1)->SetType(
      PlatformType(Random::Range(0, left == PlatformType::Prohibited ? kTypes - 1 : kTypes)));
}

void PhoneJumpingNinjaWallPair::MoveToNextPosition() {
  // A step can be asked for before the last one has completed and called StartAgainAtEnd. With
  // four heights the index stops at 3; without this check the next line would read a fifth.
  if (IsAtEnd()) ResetAndPutOnTop();
  const float y = Game()->wallsYLocalPositions[++currentPositionIndex];
  Tween* step = Tweens::MoveLocalY(transform, y, kWallStepDuration);
  step->onComplete += {this, &PhoneJumpingNinjaWallPair::StartAgainAtEnd};
}

void PhoneJumpingNinjaWallPair::StartAgainAtEnd() {
  if (IsAtEnd()) ResetAndPutOnTop();
}

bool PhoneJumpingNinjaWallPair::IsAtEnd() const {
  return currentPositionIndex + 1 >= Count(Game()->wallsYLocalPositions);
}

void PhoneJumpingNinjaWallPair::ResetAndPutOnTop() {
  // A step still under way would pull the pair away from the top again.
  Tweens::Kill(transform);
  currentPositionIndex = 0;
  Randomize();
  Vector3 place = transform->LocalPosition();
  place.y = Game()->wallsYLocalPositions.front();
  transform->SetLocalPosition(place);
}
