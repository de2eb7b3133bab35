#pragma once

#include "framework/interaction/RawConditions.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "town/characters/CharacterBase.h"

class Socket;

// Tells designers what happens to whoever wears or holds a thing: she sits down, falls asleep, raises a hand.
// And, when it is held over a place of hers or put there, what is wired for people like her.
class CharacterContextualObject : public Component {
 public:
  using Wired = FrameworkEventTransform;  // with her transform
  class FrameworkEventCharacter : public FrameworkEventOf<CharacterBase*> {};

  // What happens to the thing at somebody's place. The first one that fits her is told.
  class Module {
   public:
    bool useAge = false;
    CharacterAge age = CharacterAge::Adult;
    bool useGender = false;
    CharacterGender gender = CharacterGender::Male;
    RawConditions::Block conditions;  // about her, as the target
    FrameworkEvent SocketEnter, SocketExit, SocketReceiving, SocketReceived, SocketRemoved;
    Wired sendTargetTransform;  // each time this one is chosen
    FrameworkEventCharacter sendTargetCharacter;

    Event<Socket*> OnEnter, OnExit, OnReceiving, OnReceived, OnRemoved;

    void CheckContent() const { conditions.CheckWithoutSource(); }
    bool Fits(CharacterBase& who) const;
  };

  // The present state is told as soon as she has it. Lying and sitting on a potty are neither of these.
  Event<> OnBodyStateStanding, OnBodyStateSitting, OnBodyStateSleeping;
  // "Any" comes once when both hands change at the same time.
  Event<> OnHandLeftRise, OnHandLeftLower, OnHandLeftChange;
  Event<> OnHandRightRise, OnHandRightLower, OnHandRightChange;
  Event<> OnHandAnyRise, OnHandAnyLower, OnHandAnyChange;

  Wired Subscribed, Unsubscribed;  // she has it, and has it no longer
  Wired BodyStateStanding, BodyStateSitting, BodyStateSleeping;
  Wired HandLeftRise, HandLeftLower, HandLeftChange;
  Wired HandRightRise, HandRightLower, HandRightChange;
  Wired HandAnyRise, HandAnyLower, HandAnyChange;
  std::vector<Module> modules;
  bool handLeft = false;  // as they were last seen: true is up
  bool handRight = false;

 private:
  void OnStart() override;
  void OnDestroy() override { Follow(nullptr); }

  void Follow(CharacterBase* character);
  void BodyStateChanged(CharacterBase* character, CharacterState state);
  void HandsStateChanged(CharacterBase* character, bool right, bool left);
  void Tell(Event<Socket*> Module::*event, FrameworkEvent Module::*wired, Socket* socket);
  Module* GetFirstEligibleModule(const Socket* socket);

  Ref<CharacterBase> _character;  // who has it
};
