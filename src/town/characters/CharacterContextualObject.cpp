#include "town/characters/CharacterContextualObject.h"

#include "framework/interaction/DraggableEventData.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/ZoneEventData.h"
#include "framework/utility/Debug.h"

void CharacterContextualObject::OnStart() {
  auto* handler = object->GetAbove<SocketHandlerBase>(Inactive::Include);
  if (!handler) {
    Debug::LogErrorCat("CharacterContextualObject ", Name(),
                       " didn't find a SocketHandlerBase next to it or in parent.");
    return SetEnabled(false);
  }
  handler->onOverSocketEnter +=
      {this, [this](Socket* socket) { Tell(&Module::OnEnter, &Module::SocketEnter, socket); }};
  handler->onOverSocketExit +=
      {this, [this](Socket* socket) { Tell(&Module::OnExit, &Module::SocketExit, socket); }};
  handler->onReceivingBySocket +=
      {this, [this](Socket* socket) { Tell(&Module::OnReceiving, &Module::SocketReceiving, socket); }};
  handler->onReceivedBySocket += {this, [this](Socket* socket) {
                                    Follow(object->GetAbove<CharacterBase>(Inactive::Include));
                                    Tell(&Module::OnReceived, &Module::SocketReceived, socket);
                                  }};
  handler->onRemovedFromSocket += {this, [this](Socket* socket) {
                                     Follow(nullptr);
                                     Tell(&Module::OnRemoved, &Module::SocketRemoved, socket);
                                   }};
  if (handler->InSocket()) Follow(object->GetAbove<CharacterBase>(Inactive::Include));
}

void CharacterContextualObject::Follow(CharacterBase* character) {
  if (_character) {
    _character->onBodyStateChanged -= {this, &CharacterContextualObject::BodyStateChanged};
    _character->onHandsStateChanged -= {this, &CharacterContextualObject::HandsStateChanged};
    Unsubscribed.Invoke(_character->transform);
  }
  _character = character;
  if (!character) return;
  character->onBodyStateChanged += {this, &CharacterContextualObject::BodyStateChanged};
  character->onHandsStateChanged += {this, &CharacterContextualObject::HandsStateChanged};
  handLeft = character->handLeftFull;
  handRight = character->handRightFull;
  Subscribed.Invoke(character->transform);
  BodyStateChanged(character, character->state);
}

// --- what she does ---

void CharacterContextualObject::BodyStateChanged(CharacterBase* character, CharacterState state) {
  const auto tell = [character](Wired& wired, Event<>& event) {
    wired.Invoke(character->transform);
    event();
  };
  if (state == CharacterState::Standing) tell(BodyStateStanding, OnBodyStateStanding);
  if (state == CharacterState::Sitting) tell(BodyStateSitting, OnBodyStateSitting);
  if (state == CharacterState::Sleeping) tell(BodyStateSleeping, OnBodyStateSleeping);
}

void CharacterContextualObject::HandsStateChanged(CharacterBase* character, bool right, bool left) {
  Transform* who = character->transform;
  const auto tellLeft = [who](Event<>& event, Event<>& any, Wired& wired, Wired& wiredAny) {
    event();
    any();
    wired.Invoke(who);
    wiredAny.Invoke(who);
  };
  const auto tell = [who](Event<>& event, Wired& wired) {
    event();
    wired.Invoke(who);
  };
  const bool isLeftNew = left != std::exchange(handLeft, left);
  const bool isRightNew = right != std::exchange(handRight, right);
  if (isLeftNew) {
    if (left) {
      tellLeft(OnHandLeftRise, OnHandAnyRise, HandLeftRise, HandAnyRise);
    } else {
      tellLeft(OnHandLeftLower, OnHandAnyLower, HandLeftLower, HandAnyLower);
    }
    tellLeft(OnHandLeftChange, OnHandAnyChange, HandLeftChange, HandAnyChange);
  }
  if (!isRightNew) return;
  if (right) {
    tell(OnHandRightRise, HandRightRise);
    if (!isLeftNew) tell(OnHandAnyRise, HandAnyRise);
  } else {
    tell(OnHandRightLower, HandRightLower);
    if (!isLeftNew) tell(OnHandAnyLower, HandAnyLower);
  }
  tell(OnHandRightChange, HandRightChange);
  if (!isLeftNew) tell(OnHandAnyChange, HandAnyChange);
}

// --- what happens to the thing ---

bool CharacterContextualObject::Module::Fits(CharacterBase& who) const {
  return (!useAge || age == who.Age()) && (!useGender || gender == who.Gender()) &&
         conditions.Check(nullptr, who.object);
}

void CharacterContextualObject::Tell(Event<Socket*> Module::*event, FrameworkEvent Module::*wired,
                                     Socket* socket) {
  Module* module = GetFirstEligibleModule(socket);
  if (!module) return;
  (module->*event)(socket);
  (module->*wired).Invoke();
}

CharacterContextualObject::Module* CharacterContextualObject::GetFirstEligibleModule(const Socket* socket) {
  if (!IsActiveAndEnabled() || !socket) return nullptr;
  auto* who = socket->object->GetAbove<CharacterBase>(Inactive::Include);
  if (!who) return nullptr;
  const auto module = std::ranges::find_if(modules, [who](const Module& one) { return one.Fits(*who); });
  if (module == modules.end()) return nullptr;
  module->sendTargetTransform.Invoke(who->transform);
  module->sendTargetCharacter.Invoke(who);
  return &*module;
}
