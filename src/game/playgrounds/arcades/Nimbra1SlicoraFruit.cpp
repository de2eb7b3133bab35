/*
 * Takes one thrown thing from its flight to its removal. Left alone, it destroys itself below
 * yReachPosition. Slice halts it and then either lets a bomb explode and end the round through the
 * controller, or swaps a fruit for two halves and a stain. These copies hang under the controller,
 * not under the fruit, so OnDestroy has to take them along.
 */
#include "game/playgrounds/arcades/Nimbra1SlicoraFruit.h"

#include "engine/drawing/SpriteRenderer.h"
#include "engine/objects/Copy.h"
#include "engine/physics/Collider2D.h"
#include "engine/physics/Rigidbody2D.h"
#include "engine/time/Random.h"
#include "engine/tween/Tweens.h"
#include "framework/utility/Debug.h"
#include "game/playgrounds/arcades/ArcadeGames.h"
#include "game/playgrounds/arcades/Nimbra1SlicoraFruitsController.h"

namespace {

constexpr float kExplodes = 1;                           // seconds
constexpr float kFallsApart = 2;                         // seconds
constexpr float kStain = 1;                              // seconds
constexpr float kSideWays = 0.1f, kMostSideWays = 0.5f;  // impulse of a half
constexpr float kTurns = 1.5f, kMostTurns = 2.5f;        // torque of a half

template <class T>
T* OfChild(const Transform* parent, int index) {
  return index < parent->ChildCount() ? parent->Child(index)->Get<T>() : nullptr;
}

}  // namespace

void Nimbra1SlicoraFruit::OnStart() {
  _controller = object->GetAbove<Nimbra1SlicoraFruitsController>();
  if (!_controller) Debug::LogError("Controller is null", object);
}

void Nimbra1SlicoraFruit::OnUpdate() {
  if (transform->Position().y >= yReachPosition) return;
  // Taken off the controller's list first, so that `clones` does not keep an entry for something
  // that is gone.
  Forget(object);
  Destroy(object);
}

void Nimbra1SlicoraFruit::OnDestroy() {
  if (_stain) Destroy(_stain);
  if (!_halves) return;
  Forget(_halves);
  Destroy(_halves);
}

void Nimbra1SlicoraFruit::Forget(SceneObject* thing) {
  if (_controller) std::erase(_controller->clones, Ref<SceneObject>(thing));
}

bool Nimbra1SlicoraFruit::Slice() {
  // The controller is tested first: without one, the fruit does not count as sliced.
  if (!_controller || std::exchange(_isSliced, true)) return false;
  Stop();
  isBomb ? Explode() : FallApart();
  return true;
}

void Nimbra1SlicoraFruit::Stop() {
  auto* body = Get<Rigidbody2D>();
  body->bodyType = BodyType::Kinematic;
  body->velocity = {};
  body->angularVelocity = 0;
  // With its outlines off, the stopped thing can't be hit again while it waits to be destroyed.
  for (Collider2D* outline : object->All<Collider2D>()) outline->SetEnabled(false);
}

void Nimbra1SlicoraFruit::Explode() {
  if (auto* look = object->GetBelow<SpriteRenderer>()) look->SetEnabled(false);
  if (auto* fuse = OfChild<ParticleSystemEntity>(transform, 1)) fuse->Stop();
  if (auto* explosion = OfChild<ParticleSystemEntity>(transform, 2)) explosion->Play();
  _controller->bombSound->Execute();
  Forget(object);  // or GameOver would remove it at once, with its explosion
  _controller->GameOver(false);
  Destroy(object, kExplodes);
}

void Nimbra1SlicoraFruit::FallApart() {
  if (main) main->SetActive(false);
  if (psSplash) psSplash->Play();
  const Vector3 place = transform->Position();
  if (splash) LeaveBehind(Copy(splash.Get(), place, Quaternion::kIdentity, _controller->transform));
  if (sliced) {
    _halves = Copy(sliced.Get(), place, transform->Rotation(), _controller->transform);
    // Listed like a thrown fruit, so that ClearList removes the halves too when a round ends
    // early.
    _controller->clones.push_back(_halves);
    for (int i = 0; i < 2; ++i) {
      auto* half = OfChild<Rigidbody2D>(_halves->transform, i);
      if (!half) continue;
      const float way = Random::Range(kSideWays, kMostSideWays);
      half->AddTorque(Random::Range(kTurns, kMostTurns));
      // The first half is pushed to the left and the second to the right, each with its own
      // strength, such as -0.2 and 0.4.
      half->AddForce({i == 0 ? -way : way, 0}, ForceMode::Impulse);
    }
  }
  // The hidden fruit stays for these 2 seconds because its end removes the halves. The stain has
  // faded after 1, so it vanishes unseen.
  Destroy(object, kFallsApart);
}

void Nimbra1SlicoraFruit::LeaveBehind(SceneObject* stain) {
  _stain = stain;
  auto* look = stain->Get<SpriteRenderer>();
  if (splashSprite) look->sprite = splashSprite;
  Tweens::Fade(look, 0, kStain)->SetEase(Ease::Linear);
}
