/*
 * Moves the puck by what it touches and makes its sounds. A new contact with a pusher replaces the
 * puck's motion by an impulse away from it, while a lasting contact with a bumper keeps adding
 * force. Each new contact also sets the sliding sound by the puck's speed. Without a Rigidbody2D
 * both handlers do nothing.
 */
#include "sights/arcade/AirHokeyPuck.h"

#include "engine/physics/Collider2D.h"
#include "engine/physics/ContactReport.h"
#include "engine/physics/Rigidbody2D.h"
#include "engine/time/Random.h"
#include "engine/time/Time.h"
#include "framework/utility/TextExtensions.h"

namespace {

constexpr float kPusherImpulse = 2;
constexpr float kBumperForce = 1.2f;
constexpr const char* kPusher = "pusherCollider";
constexpr const char* kBumper = "SideEffector";
constexpr float kSlowestHeard = 0.1f;      // units a second
constexpr float kLoudnessPerSpeed = 0.5f;  // of the sliding

}  // namespace

void AirHokeyPuck::OnContactBegin(const ContactReport& contact) {
  auto* body = Get<Rigidbody2D>();
  if (!body) return;
  if (IsSameText(contact.collider->object->name, kPusher)) {
    // Cleared first, so that a hit gives the same push however fast the puck came.
    body->velocity = {};
    body->AddForce(WayFrom(contact.collider) * kPusherImpulse, ForceMode::Impulse);
    PlayHitSound();
  }
  UpdateSlideSound(*body);
}

void AirHokeyPuck::OnContactStay(const ContactReport& contact) {
  auto* body = Get<Rigidbody2D>();
  if (body && HasText(contact.collider->object->name, kBumper)) {
    body->AddForce(WayFrom(contact.collider) * kBumperForce * Time::Thirtieths());
  }
}

Vector2 AirHokeyPuck::WayFrom(const Collider2D* other) const {
  // Measured between the two positions, not from the point of contact: a puck at (3, 4) and a
  // pusher at (0, 0) give (0.6, 0.8).
  return (transform->Position() - other->transform->Position()).XY().Normalized();
}

// --- sounds ---

void AirHokeyPuck::PlayHitSound() {
  AudioClip* hit = Random::Pick(audioClips);
  if (!hitAudioSource || !hit) return;
  hitAudioSource->clip = hit;
  hitAudioSource->Play();
}

void AirHokeyPuck::UpdateSlideSound(const Rigidbody2D& body) {
  // The larger part stands for the speed: a velocity of (0.3, -0.8) counts as 0.8 and gives a
  // volume of 0.4. From 2 on the volume stays at 1.
  const float speed = std::max(std::abs(body.velocity.x), std::abs(body.velocity.y));
  if (speed <= kSlowestHeard) return StopSlideSound();
  if (slideAudioSource) slideAudioSource->volume = std::min(speed * kLoudnessPerSpeed, 1.0f);
  PlaySlideSound();
}

void AirHokeyPuck::PlaySlideSound() {
  if (slideAudioSource) slideAudioSource->Play();
}

void AirHokeyPuck::StopSlideSound() {
  if (slideAudioSource) slideAudioSource->Stop();
}
