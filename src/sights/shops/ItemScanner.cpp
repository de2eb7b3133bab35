/*
 * Leads a bag on its tray through three places, with socketPosition as the state that the buttons
 * act on. The right button takes the tray in and later out behind, the left one brings it back by
 * one place. A scan in between asks FindFault and leaves one of these two buttons switched on.
 * When the bag leaves, ResetAll puts tray, buttons, screen and alarm back to the beginning.
 */
#include "sights/shops/ItemScanner.h"

#include "engine/maths/Lists.h"
#include "engine/tween/Tweens.h"
#include "framework/actions/ActionBaseAnimator.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/rooms/BeforeSave.h"

namespace {

constexpr float kTrayMoves = 1;  // seconds

void HoldFast(const SocketHandlerBase* bag, bool isHeld) {
  for (Draggable* thing : bag->object->AllBelow<Draggable>(Inactive::Include)) thing->HoldFast(isHeld);
}

}  // namespace

void ItemScanner::OnStart() {
  // The tray is the socket's parent. ResetAll and MoveTray use it unchecked, so without one no
  // handler is connected.
  if (!bagSocket->transform->Parent()) return;
  leftButton->onPointerTap += {this, &ItemScanner::MoveTrayBack};
  rightButton->onPointerTap += {this, &ItemScanner::MoveTrayOn};
  scanButton->onPointerTap += {this, &ItemScanner::CheckBag};
  bagSocket->onReceivedHandlerBase += {this, &ItemScanner::ReceiveBag};
  bagSocket->onRemovedHandlerBase += {this, &ItemScanner::LoseBag};
  BeforeSave({this, &ItemScanner::StopAlarm});
  // A scanner that starts with a bag keeps its socketPosition, and the line below holds the bag's
  // things again if that is ToScan.
  if (!HasBag()) ResetAll();
  HoldBag(socketPosition == SocketPosition::ToScan);
  SetScreenSprite(defaultScreenSprite);
}

void ItemScanner::ResetAll() {
  leftButton->SetEnabled(true);
  rightButton->SetEnabled(true);
  StopAlarm();
  SetScreenSprite(defaultScreenSprite);
  socketPosition = SocketPosition::Initial;
  // A move still under way would carry the tray off again from the place that it gets below.
  _move->Kill();
  Transform* tray = bagSocket->transform->Parent();
  tray->SetLocalPosition({initialPositionX, tray->LocalPosition().y, 0});
  ResetProperties.Invoke();
}

// --- the bag ---

bool ItemScanner::HasBag() const { return !GuestsOf(*bagSocket).empty(); }

void ItemScanner::HoldBag(bool isHeld) const {
  for (const SocketHandlerBase* bag : GuestsOf(*bagSocket)) HoldFast(bag, isHeld);
}

void ItemScanner::ReceiveBag(SocketHandlerBase*) {
  ItemAddedToSocket.Invoke();
  rightButton->SetEnabled(true);
}

void ItemScanner::LoseBag(SocketHandlerBase* bag) {
  HoldFast(bag, false);  // another bag may have pushed it out
  ItemRemovedFromSocket.Invoke();
  ResetAll();
}

// --- the tray ---

void ItemScanner::MoveTray(SocketPosition position, float x) {
  // The new place counts from the start of the move, so a tap while the tray still slides already
  // acts on it. The old tween is killed because two of them would pull at the same x.
  socketPosition = position;
  _move->Kill();
  _move = Tweens::MoveLocalX(bagSocket->transform->Parent(), x, kTrayMoves);
}

void ItemScanner::MoveTrayOn() {
  if (!HasBag()) return;
  if (socketPosition == SocketPosition::Initial) {
    MoveTray(SocketPosition::ToScan, 0);
    // The things in the bag stay held from here until the tray moves on or back, or the bag is
    // taken out.
    HoldBag(true);
    SetScreenSprite(defaultScreenSprite);
  } else if (socketPosition == SocketPosition::ToScan) {
    MoveTray(SocketPosition::Scaned, scanedPositionX);
    HoldBag(false);
    leftButton->SetEnabled(true);  // the scan has switched it off, and nothing would lead back
    SetScreenSprite(approvedScreenSprite);
  }
  // Off after both steps: inside, a scan without a fault switches it on again, and behind, the way
  // back does.
  rightButton->SetEnabled(false);
  RightButtonPressed.Invoke();
}

void ItemScanner::MoveTrayBack() {
  if (!HasBag()) return;
  if (socketPosition == SocketPosition::ToScan) {
    MoveTray(SocketPosition::Initial, initialPositionX);
  } else if (socketPosition == SocketPosition::Scaned) {
    MoveTray(SocketPosition::ToScan, 0);
  }
  rightButton->SetEnabled(true);
  HoldBag(false);
  StopAlarm();
  SetScreenSprite(defaultScreenSprite);
  LeftButtonPressed.Invoke();
}

// --- the scan ---

void ItemScanner::CheckBag() {
  // Without a bag the tap just resets, and CheckButtonPressed isn't sent. With one it is sent even
  // where the tray isn't inside and nothing gets scanned.
  if (!HasBag()) return ResetAll();
  if (socketPosition == SocketPosition::ToScan) Scan();
  CheckButtonPressed.Invoke();
}

void ItemScanner::Scan() {
  Sprite* fault = FindFault();
  SetScreenSprite(fault ? fault : approvedScreenSprite.Get());
  fault ? StartAlarm() : StopAlarm();
  rightButton->SetEnabled(!fault);
  // The opposite of the right button: with a fault the bag can go back but not on, without one on
  // but not back.
  leftButton->SetEnabled(fault);
}

// Forbidden things count before those of metal. What is in a bag is inactive.
Sprite* ItemScanner::FindFault() const {
  const auto things = bagSocket->object->AllBelow<Draggable>(Inactive::Include);
  // The first thing with a forbidden tag decides the picture, even if a later thing has a tag that
  // stands earlier in the list. Null means that nothing was found, so prohibitedScreenSprite must
  // be set for a find to count.
  for (const Draggable* thing : things) {
    for (const IconAndKeytag& forbidden : prohibitedKeytags) {
      if (!thing->IsOfKind(forbidden.keyTag)) continue;
      return forbidden.sprite ? forbidden.sprite : prohibitedScreenSprite;
    }
  }
  const bool hasMetal = std::ranges::any_of(
      things, [this](const Draggable* thing) { return Contains(prohibitedDropSounds, thing->dropSound); });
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

void ItemScanner::SetScreenSprite(Sprite* sprite) { screenSpriteRenderer->sprite = sprite; }
