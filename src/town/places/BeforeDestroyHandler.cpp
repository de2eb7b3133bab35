/*
 * Answers what the neighbouring socket receives with a burst, if there is a template, and with a
 * routine for each thing, so several can wither at once. The routine notes size and colours,
 * shrinks, then blackens, and lives on until the thing is gone or no longer in that socket. Only
 * then does it restore what it noted.
 */
#include "town/places/BeforeDestroyHandler.h"

#include "engine/drawing/SortingGroup.h"
#include "engine/objects/Copy.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/utility/space/SpriteColor.h"
#include "town/light/FlatLightStatic.h"

namespace {

constexpr float kWitheredSize = 0.3f;
constexpr float kBlackening = 0.1f;  // seconds
constexpr float kBurst = 1;          // seconds

}  // namespace

void BeforeDestroyHandler::OnStart() {
  if (auto* socket = Get<Socket>()) socket->onReceivedHandlerBase += {this, &BeforeDestroyHandler::Receive};
}

void BeforeDestroyHandler::Receive(SocketHandlerBase* handler) {
  if (const auto* item = handler->Get<Draggable>()) Burst(item);
  Start(Wither(handler));
}

void BeforeDestroyHandler::Burst(const Draggable* item) const {
  if (!psGo) return;
  SceneObject* burst = Copy(psGo, item->transform->Position(), Quaternion());
  Destroy(burst, kBurst);
  auto* group = burst->Get<SortingGroup>();
  if (group && item->sortingGroup) {
    // One order above the thing in its own layer, so that the sparks are drawn over it.
    group->sortingLayer = item->sortingGroup->sortingLayer;
    group->sortingOrder = item->sortingGroup->sortingOrder + 1;
  }
  if (auto* particles = burst->GetBelow<ParticleSystem>()) particles->Play();
}

// Whoever takes it out, or lets it vanish, gets it as it was.
Routine BeforeDestroyHandler::Wither(Ref<SocketHandlerBase> handler) {
  const Ref<Socket> place = handler->CurrentSocket;
  const Vector3 scale = handler->transform->LocalScale();
  const std::vector<SpriteRenderer*> sprites = handler->object->AllBelow<SpriteRenderer>();
  // Held by Ref, since a sprite may be destroyed during the waits below.
  std::vector<std::pair<Ref<SpriteRenderer>, Color>> colors;
  for (SpriteRenderer* sprite : sprites) colors.emplace_back(sprite, GetSpriteColor(sprite));

  // A destroyed thing counts as gone, too; that is asked first because CurrentSocket is read
  // through it.
  const auto hasLeft = [&] { return !handler || handler->CurrentSocket != place; };
  const TweenHandle shrinking =
      Tweens::Scale(handler->transform, kWitheredSize, scaleTime)->SetEase(Ease::InBounce);
  const auto isSmall = [&] { return !shrinking || hasLeft(); };
  co_await Until(isSmall);
  // Leaving early ends the wait with the tween still running, and it would go on changing the size
  // restored below.
  shrinking->Kill();
  std::vector<TweenHandle> blackening;
  for (const auto& [sprite, color] : colors) {
    if (!sprite || hasLeft()) break;
    blackening.push_back(Tweens::Tint(sprite.Get(), Color::kBlack, kBlackening));
    FlatLightStatic::FlatLightTweenUpdate(blackening.back().operator->(), sprite);
  }

  co_await Until(hasLeft);
  // A tint that still runs would paint over the colours restored next.
  for (const TweenHandle& tween : blackening) tween->Kill();
  for (const auto& [sprite, color] : colors) {
    if (sprite) SetSpriteColor(sprite, color);
  }
  if (handler) handler->transform->SetLocalScale(scale);
}
