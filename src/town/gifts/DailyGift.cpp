/*
 * Marks gifts as received and tells the listeners, and keeps a scalable toy unseen until its day.
 * At its start such a toy asks the manager: if the gift already counts as received it grows at
 * once, otherwise it is shrunk to nothing and its body leaves the simulation until Grow.
 */
#include "town/gifts/DailyGift.h"

#include "engine/device/Device.h"
#include "engine/physics/Rigidbody2D.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Draggable.h"
#include "framework/shell/sound/SoundManager.h"
#include "town/gifts/DailyGiftManager.h"
#include "town/gifts/SkinsManager.h"

void DailyGiftBase::GiveGift() {
  notReceivedYet = false;
  GiftReceived.Invoke(transform);
}

bool DailyGiftBase::IsGiftFromCurrentGame() const {
  return !appStatusController || appStatusController->BundleId() == Device::Get().app;
}

void DailyGiftSkin::CheckContent() const { SkinsManager::CheckLook(skinTag); }

void DailyGiftScalableDraggbale::OnStart() {
  const auto* gifts = ::Find<DailyGiftManager>();
  // A toy that is already received, or belongs to another game, keeps its size and physics.
  if (!notReceivedYet || !gifts || !IsGiftFromCurrentGame()) return;
  notReceivedYet = !gifts->GiftWasReceived(this);
  if (!notReceivedYet) return Grow();  // the game ended before it got here
  transform->SetLocalScale({});
  auto* draggable = Get<Draggable>();
  draggable->Rest();
  draggable->draggableRigidbody2D->simulated = false;
}

void DailyGiftScalableDraggbale::Grow() {
  auto* draggable = Get<Draggable>();
  draggable->draggableRigidbody2D->simulated = true;
  // The colliders are refreshed only when the scaling has ended.
  Tweens::Scale(transform, 1, 1)->onComplete += {draggable, &Draggable::RefreshColliders};
}

void DailyGiftScalableDraggbale::GiveGift() {
  Grow();
  SoundManager::Play(audioClip);
  DailyGiftDraggable::GiveGift();
}
