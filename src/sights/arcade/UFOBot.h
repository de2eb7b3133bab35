#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/maths/Vector.h"
#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"
#include "engine/tween/Tween.h"

class ArcadeUFOGame;
class Collider2D;

// Flies from an upper corner of the screen to one of its lower ends. Whoever is shot spins and drops.
class UFOBot : public Component {
 public:
  Ref<ArcadeUFOGame> ufoOwner;
  float ufoDistanceToFlyOnY = 1.856f;  // downwards
  float ufoStartingYPosition = 3.065f;
  float flyingDuration = 0;                    // seconds
  Vector2 limitsOnX;                           // where flights end, on the left and on the right
  Vector2 ufoStartingXPosition;                // where they begin
  Ref<Collider2D> leftRightDelimiterCollider;  // the middle of the screen
  float collapsingDuration = 0.3f;             // seconds
  Ref<AudioClip> shootUfoAudioClip;

  RUNTIME bool IsUsed = false;        // it flies or drops
  RUNTIME bool IsInLeftPart = false;  // of the screen

  void UfoStartMoving();
  void ShootUfo();
  void CollapseUfo();
  void Hide();

 private:
  void OnTriggerEnter(const ContactReport& contact) override;
  float TargetY() const { return ufoStartingYPosition - ufoDistanceToFlyOnY; }
  void ResetUfo();
  void End();

  TweenHandle _way, _spin;
  bool _isCollapsing = false;
};
