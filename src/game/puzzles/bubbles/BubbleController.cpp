#include "game/puzzles/bubbles/BubbleController.h"

#include "engine/physics/ContactReport.h"
#include "engine/time/Random.h"
#include "engine/time/Time.h"
#include "framework/actions/ActionAudioControl.h"
#include "framework/actions/DataHolders.h"
#include "game/puzzles/bubbles/MiniGameBubble.h"

namespace {

constexpr float kGrowth = 0.01f;            // in a thirtieth of a second
constexpr float kBurstTime = 0.5f;          // seconds
constexpr Vector2 kFirstPush{0.3f, -0.6f};  // units a second; the first one at most, to either side
constexpr int kLeastSpin = 50, kMostSpin = 75;
constexpr float kMiss = 0.3f;  // world units by which a doll that is sent back may miss the middle
constexpr float kSlowingDown = 0.9f;

float Between(Vector2 range, float part) { return Lerp(range.x, range.y, part); }
float AnyUpTo(float most) { return Random::Range(-most, most); }

}  // namespace

void BubbleController::OnCreate() { SetFloating(false); }

void BubbleController::SetFloating(bool isFloating) {
  _isInflating = !isFloating;
  dollRigidbody->bodyType = bubbleRigidbody->bodyType = isFloating ? BodyType::Dynamic : BodyType::Kinematic;
  for (Collider2D* film : bubbleTransform->object->All<Collider2D>()) {
    if (film != forceCollider) film->isTrigger = !isFloating;
  }
}

void BubbleController::Inflate(float maxScale) {
  const float size = std::min(Size() + kGrowth * Time::Thirtieths(), maxScale);
  bubbleTransform->SetLocalScale({size, size, 1});
  percent = InverseLerp(bubbleScaleRange.x, bubbleScaleRange.y, size);
  forceCollider->SetRadius(Between(forceColliderRadiusRange, percent));
  distanceJoint->distance = Between(jointDistanceRange, percent);
  if (size >= maxScale) LetGo();
}

void BubbleController::LetGo() {
  if (!_isInflating) return;
  if (Size() < popTreshold) return Pop();
  SetFloating(true);
  dollSpriteRenderer->sprite = normalDollSprite;
  dollRigidbody->AddTorque(float(Random::Range(kLeastSpin, kMostSpin)));
  dollRigidbody->velocity = {AnyUpTo(kFirstPush.x), kFirstPush.y};
  OnMade();
}

void BubbleController::Pop() {
  _isInflating = false;
  if (auto* sound = Get<ActionAudioControl>()) sound->Execute();
  bubbleTransform->object->SetActive(false);
  dollRigidbody->object->SetActive(false);
  popParticleEffect->transform->SetPosition(bubbleTransform->Position());
  popParticleEffect->Play();
  Destroy(object, kBurstTime);
}

void BubbleController::ShowRainbow(bool isShown) {
  bubbleSpriteRenderer->sprite = isShown ? rainbowBubbleSprite : normalBubbleSprite;
}

// --- what it meets ---

// While a bubble grows, a bee makes it burst. All else that it touches lets it go, as a lifted finger does.
void BubbleController::Collided(const SceneObject* other) {
  auto* tag = other->Get<DataHolderKeyTag>();
  if (!_isInflating || !tag) return;
  tag->ValueExists(object->GetAbove<MiniGameBubble>()->beeKeyTag) ? Pop() : LetGo();
}

// Sends the doll back inside, so that it bounces around in the bubble.
void BubbleController::DollLeft(const Collider2D* area) {
  if (_isInflating || area != forceCollider) return;
  const Vector2 middle = bubbleTransform->Position().XY() + Vector2{AnyUpTo(kMiss), AnyUpTo(kMiss)};
  const Vector2 way = middle - dollRigidbody->transform->Position().XY();
  const float speed = std::min(way.Length(), dollRigidbody->velocity.Length());
  dollRigidbody->velocity = way.Normalized() * speed * kSlowingDown;
}

void BubbleCollisionDetection::OnContactBegin(const ContactReport& contact) { OnTriggerEnter(contact); }
void BubbleCollisionDetection::OnTriggerEnter(const ContactReport& contact) {
  object->GetAbove<BubbleController>()->Collided(contact.object);
}
void BubbleCollisionDetection::OnTriggerExit(const ContactReport& contact) {
  auto* bubble = object->GetAbove<BubbleController>();
  if (contact.body == bubble->dollRigidbody) bubble->DollLeft(contact.own);
}
