#pragma once

#include "engine/audio/AudioSource.h"
#include "engine/maths/Vector.h"
#include "engine/physics/Collider2D.h"

class Rigidbody2D;

// Bounces off pushers, whose collider's object has the name "pusherCollider", and is pushed away by what has
// "SideEffector" in its name.
class AirHokeyPuck : public Component {
 public:
  std::vector<Ref<AudioClip>> audioClips;  // of hits
  MAYBE Ref<AudioSource> hitAudioSource, slideAudioSource;

  void PlaySlideSound();
  void StopSlideSound();

 private:
  void OnContactBegin(const ContactReport& contact) override;
  void OnContactStay(const ContactReport& contact) override;
  Vector2 WayFrom(const Collider2D* other) const;  // of length 1
  void PlayHitSound();
  void UpdateSlideSound(const Rigidbody2D& body);
};
