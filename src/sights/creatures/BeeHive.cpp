/*
 * Sends a swarm from a tapped hive to the nearest character, tints the face there and brings the
 * swarm home. SwarmOut starts Fly, whose last argument is the method that runs on arrival: Sting
 * on the way out, ResetHive on the way home. If the character is moved before the bees arrive,
 * GiveUp takes over instead. Each trip ends in ResetHive, which turns the collider on again, so
 * only one trip runs at a time.
 */
#include "sights/creatures/BeeHive.h"

#include "engine/physics/Collider2D.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/utility/space/SpriteColor.h"
#include "town/light/FlatLightStatic.h"

namespace {

constexpr float kSwarmSpeed = 1.5f;  // world units per second
constexpr float kTintSeconds = 0.5f;
constexpr float kPuzzledSeconds = 1.5f;  // before they turn round
constexpr float kNobodySeconds = 1;

// Whether not one of red, green and blue is the same, in steps of 1/255.
bool DiffersThroughout(const Color& a, const Color& b) {
  // Both are cut to whole steps: 0.5 and 0.501 each give 127 and count as the same.
  const auto differs = [](float x, float y) { return int(x * 255) != int(y * 255); };
  return differs(a.r, b.r) && differs(a.g, b.g) && differs(a.b, b.b);
}

}  // namespace

void BeeHive::OnStart() {
  if (auto* clickable = object->GetBelow<Clickable>()) clickable->onPointerTap += {this, &BeeHive::SwarmOut};
  _clickCollider = object->GetBelow<Collider2D>();
  BeforeSave({this, &BeeHive::BeHome});
}

void BeeHive::SwarmOut() {
  _character = GetClosestCharacter();
  beeParticleSystem->Play();
  _buzzing.Play(beesSound, beeTransform);
  _clickCollider->SetEnabled(false);
  if (_character) {
    const Socket* face = _character->socketData.face;
    Fly((face ? face->transform : _character->transform)->Position().XY(), 0, &BeeHive::Sting);
    _character->Get<Draggable>()->onPointerMoved += {this, &BeeHive::GiveUp};
  } else {
    questionbeeParticleSystem->Play();
    _buzzing.Stop();
    Invoke(&BeeHive::ResetHive, kNobodySeconds);
  }
}

CharacterController* BeeHive::GetClosestCharacter() const {
  const std::vector<CharacterController*> characters = Scenes::All<CharacterController>();
  CharacterController* closest = nullptr;
  float distance = 0;
  for (CharacterController* one : characters) {
    if (!one->transform->Parent()) continue;
    const float way = Distance(one->transform->Position().XY(), transform->Position().XY());
    if (closest && way >= distance) continue;
    closest = one;
    distance = way;
  }
  return closest;
}

void BeeHive::Sting() {
  if (_character) {
    SpriteRenderer* face = _character->Head();
    if (DiffersThroughout(GetSpriteColor(face), color)) {
      FlatLightStatic::FlatLightTweenUpdate(Tweens::Tint(face, color, kTintSeconds), face);
    }
    // Once stung, the character may be moved without setting off GiveUp during the wait.
    LetGoOfCharacter();
  }
  Invoke(&BeeHive::FlyHome, kTintSeconds);
}

void BeeHive::GiveUp() {
  questionbeeParticleSystem->Play();
  // The handler goes at the first move, as further ones would start the pause again each time.
  LetGoOfCharacter();
  Fly(transform->Position().XY(), kPuzzledSeconds, &BeeHive::ResetHive);
}

void BeeHive::LetGoOfCharacter() {
  if (_character) _character->Get<Draggable>()->onPointerMoved -= {this, &BeeHive::GiveUp};
  _character = nullptr;
}

void BeeHive::Fly(Vector2 to, float delay, void (BeeHive::*then)()) {
  // Ends the flight under way, so that its arrival method is not called after the new one has
  // begun.
  Tweens::Kill(beeTransform);
  Tweens::Move(beeTransform, to, 1)
      ->SetSpeed(kSwarmSpeed)
      ->SetEase(Ease::Linear)
      ->SetDelay(delay)
      ->onComplete += {this, then};
}

void BeeHive::ResetHive() {
  beeParticleSystem->Clear();
  beeParticleSystem->Stop();
  questionbeeParticleSystem->Stop();
  _buzzing.Stop();
  _clickCollider->SetEnabled(true);
}

void BeeHive::BeHome() {
  LetGoOfCharacter();
  // A FlyHome or ResetHive still waiting would otherwise run after the hive has been put in order.
  CancelInvokes();
  Tweens::Kill(beeTransform);
  beeTransform->SetPosition(transform->Position());
  ResetHive();
}
