/*
 * Applies a list of effects to the character who gets this thing, and takes them back afterwards.
 * OnStart turns the handler's socket events into PutOn and TakeOff, which run the list through
 * Apply. Nothing is applied without a remembered character, so PutOn sets it before and TakeOff
 * clears it after. Before an effect ends, other things on the same wearer are asked whether they
 * still want it.
 */
#include "town/characters/DraggableCharacterEffects.h"

#include "engine/maths/Lists.h"
#include "framework/interaction/DraggableEventData.h"
#include "framework/interaction/Socket.h"
#include "framework/utility/Debug.h"
#include "town/characters/CharacterHair.h"

namespace {

void Discard(Socket* hand) {
  if (!hand->IsEnabled()) {
    return Debug::LogWarning(
        "You are trying to discard something from a disabled socket. First try discarding, then disabling");
  }
  hand->TryToRemoveAll(true, false);
}

}  // namespace

void DraggableCharacterEffects::OnStart() {
  auto* handler = Get<DraggableSocketHandler>();
  if (!handler) {
    return Debug::LogErrorCat(
        "DraggableCharacterEffects needs to be put next to a DraggableSocketHandler to function on ", Name(),
        "!");
  }
  handler->onOverSocketEnter += {this, [this](Socket* socket) { PutOn(TriggerType::OnEnter, socket); }};
  // With OnEnter the effects end when the thing leaves the place; with the other two they last
  // until it is removed from the socket.
  handler->onOverSocketExit += {this, [this](Socket* socket) {
                                  if (triggerType == TriggerType::OnEnter) TakeOff(socket);
                                }};
  handler->onReceivingBySocket += {this, [this](Socket* socket) { PutOn(TriggerType::OnReceiving, socket); }};
  handler->onReceivedBySocket += {this, [this](Socket* socket) { PutOn(TriggerType::OnReceived, socket); }};
  handler->onRemovedFromSocket += {this, [this](Socket* socket) {
                                     if (triggerType != TriggerType::OnEnter) TakeOff(socket);
                                   }};

  // The thing may already sit in a socket when it starts, and the events above tell only of later
  // changes. Just the effects marked for enabling are applied then.
  const Socket* socket = handler->CurrentSocket;
  if (!socket || !socket->HasTag(triggeringTags)) return;
  character = socket->object->GetAbove<CharacterController>(Inactive::Include);
  Apply(true, true);
}

void DraggableCharacterEffects::PutOn(TriggerType trigger, const Socket* socket) {
  if (trigger != triggerType || !socket->HasTag(triggeringTags)) return;
  character = socket->object->GetAbove<CharacterController>(Inactive::Include);
  Apply(true, false);
}

void DraggableCharacterEffects::TakeOff(const Socket* socket) {
  // Leaving a socket without a triggering tag must not end what another one began.
  if (!socket->HasTag(triggeringTags)) return;
  Apply(false, false);
  character = nullptr;
}

void DraggableCharacterEffects::Apply(bool isOn, bool onlyThoseOnEnable) {
  for (const EffectModule& module : effectModules) {
    if (!character || (onlyThoseOnEnable && !module.triggerAlsoOnEnable)) continue;
    // The list runs in order, so an effect that discards has to stand before one that disables the
    // same hand: Discard refuses a disabled socket.
    if (isOn || !IsKeptByAnother(module.effectType)) Apply(module.effectType, isOn, *character);
  }
}

// Hair stays flat below a hat when the wig between them is taken away.
bool DraggableCharacterEffects::IsKeptByAnother(EffectType effect) const {
  return character->object->VisitBelow<DraggableCharacterEffects>([&](const DraggableCharacterEffects* one) {
    // A disabled one does not count, nor one that remembers another wearer.
    return one != this && one->IsEnabled() && one->character == character &&
           Contains(one->effectModules, effect, &EffectModule::effectType);
  });
}

void DraggableCharacterEffects::Apply(EffectType effect, bool isOn, CharacterController& who) {
  Socket *left = who.socketData.handLeft, *right = who.socketData.handRight;
  switch (effect) {
    case EffectType::SetSafeHair:
      if (auto* hair = who.object->GetBelow<CharacterHair>()) hair->SetSafeHair(isOn);
      return;
    case EffectType::DeactivateEmotionMenu:
      return who.SetMenuActive(!isOn);
    case EffectType::FreezeLimbs:
      return isOn ? who.FreezeLimbs() : who.UnfreezeLimbs();
    case EffectType::RaiseLeftHand:
      // A hand that still holds something is not lowered: with Count() at 1, ending the effect
      // changes nothing.
      if (isOn || left->Count() == 0) who.ChangeLeftHandState(isOn);
      return;
    case EffectType::RaiseRightHand:
      if (isOn || right->Count() == 0) who.ChangeRightHandState(isOn);
      return;
    case EffectType::DisableLeftHand:
      return left->SetEnabled(!isOn);
    case EffectType::DisableRightHand:
      return right->SetEnabled(!isOn);
    case EffectType::DiscardLeftHand:
      if (isOn) Discard(left);
      return;
    case EffectType::DiscardRightHand:
      if (isOn) Discard(right);
      return;
  }
}
