#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "framework/actions/ActionAudioControl.h"
#include "town/particles/ParticleSystemEntity.h"

class PhoneJumpingNinja;

// Where the climber lands. What it looks like, and what is heard and seen of a landing, depends on its kind.
class PhoneJumpingNinjaPlatform : public Component {
 public:
  enum class PlatformType {
    Normal = 0,
    Weak = 1,        // breaks after a second
    Prohibited = 2,  // holds nobody
  };

  PlatformType currentPlatformType = PlatformType::Normal;
  Ref<SpriteRenderer> platformSpriteRenderer;
  MAYBE std::vector<Ref<ParticleSystemEntity>> landingParticleEntitys;  // by kind
  MAYBE std::vector<Ref<ActionAudioControl>> landingAudioControls;      // the same

  void SetType(PlatformType type);  // as good as new
  void CharacterLandedOnMe();
  void Break();  // in a second, unless it is called again

 private:
  void Vanish() { platformSpriteRenderer->sprite = nullptr; }
};

// A piece of both trunks with a platform on either side. It moves down step by step, and comes back above as
// a new one.
class PhoneJumpingNinjaWallPair : public Component {
 public:
  using PlatformType = PhoneJumpingNinjaPlatform::PlatformType;

  std::vector<Ref<SpriteRenderer>> windowSpriteRenderers;
  std::vector<Ref<Sprite>> windowSprites;                 // any of them
  std::vector<Ref<PhoneJumpingNinjaPlatform>> platforms;  // the left one, then the right one
  int currentPositionIndex = 0;                           // in the game's wallsYLocalPositions

  void ChangePlatformsToNormal();
  void MoveToNextPosition();
  PhoneJumpingNinjaPlatform& PlatformOn(bool leftSide) const { return *platforms.at(leftSide ? 0 : 1); }
  void CharacterLanded(bool onLeftSide) { PlatformOn(onLeftSide).CharacterLandedOnMe(); }
  bool IsBetter(bool leftSide) const {
    return PlatformOn(leftSide).currentPlatformType < PlatformOn(!leftSide).currentPlatformType;
  }

 private:
  void OnStart() override;
  void StartAgainAtEnd();
  void ResetAndPutOnTop();
  void Randomize();
  bool IsAtEnd() const;
  Ref<PhoneJumpingNinja> Game() const;  // throws when it is asked and there is none
};
