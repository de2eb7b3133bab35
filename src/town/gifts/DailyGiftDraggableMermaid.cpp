/*
 * Runs the toy's way out of a chest. GiveGift finds the parts through Init, shows the bubble and
 * opens the lid; ReleaseBubble lets the bubble rise and reports the gift; SafeRelease frees the
 * toy and destroys the bubble. SafeRelease is reached from the end of the rise, from a save, or
 * from a start that finds the gift already counted.
 */
#include "town/gifts/DailyGiftDraggableMermaid.h"

#include "engine/tween/Tweens.h"
#include "framework/interaction/Socket.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/shell/sound/SoundManager.h"
#include "town/gifts/DailyGiftManager.h"
#include "town/particles/ParticleSystemEntity.h"

namespace {

constexpr float kBubbleDelay = 0.5f;  // seconds after the lid has opened
constexpr float kCloseDelay = 1;
constexpr float kBubbleHeight = 7;  // in the world
constexpr float kBubbleSeconds = 3;

}  // namespace

void DailyGiftDraggableMermaid::OnStart() {
  const auto* gifts = ::Find<DailyGiftManager>();
  if (!notReceivedYet || !gifts || !IsGiftFromCurrentGame() || !gifts->GiftWasReceived(this)) return;
  Init();  // the game ended before it got here
  SafeRelease();
  notReceivedYet = false;
}

void DailyGiftDraggableMermaid::Init() {
  BeforeSave({this, &DailyGiftDraggableMermaid::SafeRelease});
  const Transform* parent = transform->Parent();
  _socket = parent ? parent->Get<Socket>() : nullptr;
  // The bubble is looked up only through a socket, so OpenChest, which needs both, can go by the
  // bubble alone.
  if (_socket) _bubble = parent->Parent();
  _chest = object->GetAbove<Clickable>();
  if (!_chest) return;
  Tweens::Kill(_chest->transform);
  _chest->transform->SetLocalScale({1, 1, 1});
  _lid = _chest->object->GetBelow<ActionBaseAnimator>(Inactive::Include);
}

void DailyGiftDraggableMermaid::GiveGift() {
  Init();
  if (!_bubble) return DailyGiftDraggable::GiveGift();
  _bubble->object->SetActive(true);
  _bubble->SetLocalScale({1, 1, 1});
  OpenChest();
}

void DailyGiftDraggableMermaid::OpenChest() {
  if (_lid) {
    _lid->ResetAnimation(true);
    _lid->Execute();
  }
  // Kept across the call to the socket, so that the toy has the same size afterwards whatever that
  // call does to it.
  const Vector3 scale = transform->LocalScale();
  _socket->TryToReceive(object);
  transform->SetLocalScale(scale);
  transform->SetLocalPosition({});
  // The bubble sets off after 0.5 seconds and the lid closes after 1; the burst comes at 3.5,
  // unless a save brings it sooner.
  Invoke(&DailyGiftDraggableMermaid::ReleaseBubble, kBubbleDelay);
  Invoke(&DailyGiftDraggableMermaid::CloseChest, kCloseDelay);
}

void DailyGiftDraggableMermaid::ReleaseBubble() {
  if (_bubble) {
    Tweens::MoveY(_bubble, kBubbleHeight, kBubbleSeconds)->onComplete +=
        {this, &DailyGiftDraggableMermaid::SafeRelease};
  }
  // Outside the condition, so the gift counts as given even if the bubble has gone by now.
  DailyGiftDraggable::GiveGift();
}

void DailyGiftDraggableMermaid::CloseChest() {
  if (_lid) _lid->Revert();
}

void DailyGiftDraggableMermaid::SafeRelease() {
  if (!_bubble) return;
  // Has to come before the bubble is destroyed: a toy still in the socket lies below the bubble
  // and would go with it.
  if (_socket) _socket->TryToRemoveAll(true, false);
  SoundManager::Play(bubbleBurst, {.target = transform});
  if (auto* pop = _chest ? _chest->object->GetBelow<ParticleSystemEntity>() : nullptr) {
    pop->transform->SetLocalPosition({});
    pop->transform->SetParent(_bubble->Parent());
    pop->Play();
  }
  transform->SetLocalScale({1, 1, 1});
  DestroyNow(_bubble->object);
}
