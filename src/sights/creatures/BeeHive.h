#pragma once

#include "engine/particles/ParticleSystem.h"
#include "framework/interaction/Clickable.h"
#include "framework/shell/sound/LoopedSound.h"
#include "town/characters/CharacterController.h"

// Its bees fly to whoever is nearest when it is tapped, and leave a coloured face. Who is carried away in
// time puzzles them.
class BeeHive : public Component {
 public:
  Ref<Transform> beeTransform;  // the swarm
  Color color;                  // of the face
  Ref<ParticleSystem> beeParticleSystem;
  Ref<ParticleSystem> questionbeeParticleSystem;  // they find nobody
  Ref<AudioClip> beesSound;

 private:
  void OnStart() override;

  void SwarmOut();
  CharacterController* GetClosestCharacter() const;
  void Sting();   // they are there
  void GiveUp();  // somebody carries her away
  void LetGoOfCharacter();
  void FlyHome() { Fly(transform->Position().XY(), 0, &BeeHive::ResetHive); }
  void Fly(Vector2 to, float delay, void (BeeHive::*then)());
  void ResetHive();
  void BeHome();

  Ref<Collider2D> _clickCollider;  // off while they are out
  Ref<CharacterController> _character;
  LoopedSound _buzzing;
};
