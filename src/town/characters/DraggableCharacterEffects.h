#pragma once

#include "framework/interaction/DraggableSocketHandler.h"
#include "town/characters/CharacterController.h"

class Socket;

// A thing that does something to whoever wears or holds it: a hat flattens the hair, a cast keeps an arm
// still. All of that ends when it is taken off.
class DraggableCharacterEffects : public Component {
 public:
  enum class TriggerType {
    OnEnter = 0,      // it is held over its place
    OnReceiving = 1,  // it has been let go there
    OnReceived = 2,   // it has come to its place
  };
  enum class EffectType {
    SetSafeHair = 0,
    DeactivateEmotionMenu = 1,
    FreezeLimbs = 2,
    RaiseLeftHand = 3,
    RaiseRightHand = 4,
    DisableLeftHand = 5,
    DisableRightHand = 6,
    DiscardLeftHand = 7,  // these two drop what it holds, and nothing gives it back
    DiscardRightHand = 8,
  };
  struct EffectModule {
    EffectType effectType = EffectType::SetSafeHair;
    bool triggerAlsoOnEnable = false;  // as long as the component is enabled, and after each load
  };

  TriggerType triggerType = TriggerType::OnEnter;
  std::vector<Ref<SocketTag>> triggeringTags;  // the places that count
  std::vector<EffectModule> effectModules;
  MAYBE Ref<CharacterController> character;  // who has it on

 private:
  void OnStart() override;
  void OnEnable() override { Apply(true, true); }
  void OnDisable() override { Apply(false, true); }

  void PutOn(TriggerType trigger, const Socket* socket);
  void TakeOff(const Socket* socket);
  void Apply(bool isOn, bool onlyThoseOnEnable);
  bool IsKeptByAnother(EffectType effect) const;
  static void Apply(EffectType effect, bool isOn, CharacterController& who);
};
