#include "town/gifts/DailyGift.h"

#include "engine/device/Device.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Draggable.h"
#include "framework/shell/SoundManager.h"
#include "town/gifts/DailyGiftManager.h"

using namespace Framework::Core;
using namespace Framework::Core::Managers;

void DailyGiftBase::GiveGift() {
  notReceivedYet = false;
  GiftReceived.Invoke(transform);
}

bool DailyGiftBase::IsGiftFromCurrentGame() const {
  return !appStatusController || appStatusController->BundleId() == Device::Get().app;
}

void DailyGiftScalableDraggbale::OnStart() {
  const auto* gifts = ::Find<DailyGiftManager>();
  if (!notReceivedYet || !gifts || !IsGiftFromCurrentGame()) return;
  notReceivedYet = !gifts->GiftWasReceived(this);
  if (!notReceivedYet) return Scale(true);  // the game ended before it got here
  if (auto* draggable = Get<Draggable>()) draggable->Rest();
  transform->SetLocalScale({});
}

void DailyGiftScalableDraggbale::Scale(bool up) {
  Tween* growth = Tweens::Scale(transform, up, 1);
  auto* draggable = Get<Draggable>();
  if (up && draggable) growth->onComplete += {draggable, &Draggable::RefreshColliders};
}

void DailyGiftScalableDraggbale::GiveGift() {
  Scale(true);
  SoundManager::Play(audioClip);
  DailyGiftDraggable::GiveGift();
}
