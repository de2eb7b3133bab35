#include "sights/shops/ItemScanner.h"

#include "engine/tween/Tweens.h"
#include "framework/actions/ActionBaseAnimator.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/rooms/BeforeSave.h"

namespace {

constexpr float kTrayMoves = 1;  // seconds

void Enable(Clickable* button, bool isEnabled) {
  if (button) button->SetEnabled(isEnabled);
}

void HoldFast(const SocketHandlerBase* bag, bool isHeld) {
  for (Draggable* thing : bag->object->AllBelow<Draggable>(Inactive::Include)) thing->HoldFast(isHeld);
}

}  // namespace

void ItemScanner::OnStart() {
  if (!bagSocket || !bagSocket->transform->Parent()) return;
  if (leftButton) leftButton->onPointerTap += {this, &ItemScanner::MoveTrayBack};
  if (rightButton) rightButton->onPointerTap += {this, &ItemScanner::MoveTrayOn};
  if (scanButton) scanButton->onPointerTap += {this, &ItemScanner::CheckBag};
  bagSocket->onReceivedHandlerBase += {this, &ItemScanner::ReceiveBag};
  bagSocket->onRemovedHandlerBase += {this, &ItemScanner::LoseBag};
  BeforeSave({this, &ItemScanner::StopAlarm});
  if (!HasBag()) ResetAll();
  HoldBag(socketPosition == SocketPosition::ToScan);
  SetScreenSprite(defaultScreenSprite);
}

void ItemScanner::ResetAll() {
  Enable(leftButton, true);
  Enable(rightButton, true);
  StopAlarm();
  SetScreenSprite(defaultScreenSprite);
  socketPosition = SocketPosition::Initial;
  _move->Kill();
  Transform* tray = bagSocket->transform->Parent();
  tray->SetLocalPosition({initialPositionX, tray->LocalPosition().y, 0});
  Tell(OnResetProperties, ResetProperties);
}

// --- the bag ---

bool ItemScanner::HasBag() const { return !GuestsOf(*bagSocket).empty(); }

void ItemScanner::HoldBag(bool isHeld) const {
  for (const SocketHandlerBase* bag : GuestsOf(*bagSocket)) HoldFast(bag, isHeld);
}

void ItemScanner::ReceiveBag(SocketHandlerBase*) {
  Tell(OnItemAddedToSocket, ItemAddedToSocket);
  Enable(rightButton, true);
}

void ItemScanner::LoseBag(SocketHandlerBase* bag) {
  HoldFast(bag, false);  // the next one may have pushed it out
  Tell(OnItemRemovedFromSocket, ItemRemovedFromSocket);
  ResetAll();
}

// --- the tray ---

void ItemScanner::MoveTray(SocketPosition position, float x) {
  socketPosition = position;
  _move->Kill();
  _move = Tweens::MoveLocalX(bagSocket->transform->Parent(), x, kTrayMoves);
}

void ItemScanner::MoveTrayOn() {
  if (!HasBag()) return;
  if (socketPosition == SocketPosition::Initial) {
    MoveTray(SocketPosition::ToScan, 0);
    HoldBag(true);
    SetScreenSprite(defaultScreenSprite);
  } else if (socketPosition == SocketPosition::ToScan) {
    MoveTray(SocketPosition::Scaned, scanedPositionX);
    HoldBag(false);
    Enable(leftButton, true);  // the scan has switched it off, and nothing would lead back
    SetScreenSprite(approvedScreenSprite);
  }
  Enable(rightButton, false);
  Tell(OnRightButtonPressed, RightButtonPressed);
}

void ItemScanner::MoveTrayBack() {
  if (!HasBag()) return;
  if (socketPosition == SocketPosition::ToScan) {
    MoveTray(SocketPosition::Initial, initialPositionX);
  } else if (socketPosition == SocketPosition::Scaned) {
    MoveTray(SocketPosition::ToScan, 0);
  }
  Enable(rightButton, true);
  HoldBag(false);
  StopAlarm();
  SetScreenSprite(defaultScreenSprite);
  Tell(OnLeftButtonPressed, LeftButtonPressed);
}

// --- the scan ---

void ItemScanner::CheckBag() {
  if (!HasBag()) return ResetAll();
  if (socketPosition == SocketPosition::ToScan) Scan();
  Tell(OnCheckButtonPressed, CheckButtonPressed);
}

void ItemScanner::Scan() {
  Sprite* fault = FindFault();
  SetScreenSprite(fault ? fault : approvedScreenSprite.Get());
  fault ? StartAlarm() : StopAlarm();
  Enable(rightButton, !fault);
  Enable(leftButton, fault);
}

// What is forbidden counts before what is of metal. Things in a bag are asleep.
Sprite* ItemScanner::FindFault() const {
  const auto things = bagSocket->object->AllBelow<Draggable>(Inactive::Include);
  for (const Draggable* thing : things) {
    for (const IconAndKeytag& forbidden : prohibitedKeytags) {
      if (!thing->IsOfKind(forbidden.keyTag)) continue;
      return forbidden.sprite ? forbidden.sprite : prohibitedScreenSprite;
    }
  }
  const bool hasMetal = std::ranges::any_of(things, [this](const Draggable* thing) {
    return std::ranges::count(prohibitedDropSounds, thing->dropSound) > 0;
  });
  return hasMetal ? prohibitedScreenSprite.Get() : nullptr;
}

void ItemScanner::StartAlarm() {
  _siren.Play(alarmSound, this);
  if (auto* lights = alarmLights ? alarmLights->Get<ActionBaseAnimator>() : nullptr) lights->Execute();
}

void ItemScanner::StopAlarm() {
  _siren.Stop();
  auto* lights = alarmLights ? alarmLights->Get<ActionBaseAnimator>() : nullptr;
  if (!lights) return;
  lights->Pause();
  lights->ResetAnimation(true);
}

void ItemScanner::SetScreenSprite(Sprite* sprite) {
  if (screenSpriteRenderer) screenSpriteRenderer->sprite = sprite;
}
