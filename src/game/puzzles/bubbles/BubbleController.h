#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "engine/maths/AnimationCurve.h"
#include "engine/physics/CircleCollider2D.h"
#include "engine/physics/DistanceJoint2D.h"
#include "town/particles/ParticleSystemEntity.h"

// A soap bubble with a doll in it. It grows as long as it is blown. One that is large enough then floats
// away, and counts.
class BubbleController : public Component {
 public:
  float popTreshold = 0.4f;                   // size below which it bursts when it is let go
  Vector2 bubbleScaleRange{0.3f, 1};          // sizes of a new bubble and of a whole one, as the next two
  Vector2 jointDistanceRange{0.55f, 2.07f};   // how far the doll gets from the middle
  Vector2 forceColliderRadiusRange{0.3f, 1};  // radius at which the doll is sent back
  Ref<Rigidbody2D> dollRigidbody;
  Ref<Transform> bubbleTransform;
  Ref<Rigidbody2D> bubbleRigidbody;
  Ref<ParticleSystemEntity> popParticleEffect;
  Ref<CircleCollider2D> forceCollider;
  Ref<DistanceJoint2D> distanceJoint;
  Ref<Sprite> rainbowBubbleSprite;
  Ref<Sprite> normalDollSprite;  // once it floats
  Ref<SpriteRenderer> dollSpriteRenderer;
  Ref<Sprite> normalBubbleSprite;
  Ref<SpriteRenderer> bubbleSpriteRenderer;
  float percent = 0;  // from new to whole, 0..1

  Event<> OnMade;

  bool IsInflating() const { return _isInflating; }
  float Size() const { return bubbleTransform->LocalScale().x; }
  void Inflate(float maxScale);
  void LetGo();
  void Pop();
  void ShowRainbow(bool isShown);

  void Collided(const SceneObject* other);
  void DollLeft(const Collider2D* area);

 private:
  void OnCreate() override;
  void SetFloating(bool isFloating);

  bool _isInflating = true;

 public:
  // Kept for files.
  KEPT_BEFORE(jointDistanceRange) AnimationCurve jointDistanceCurve;
};

// On the parts of a bubble: tells the BubbleController above it what they touch.
class BubbleCollisionDetection : public Component {
  void OnContactBegin(const ContactReport& contact) override;
  void OnTriggerEnter(const ContactReport& contact) override;
  void OnTriggerExit(const ContactReport& contact) override;
};
