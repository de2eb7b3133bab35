#pragma once

#include "framework/actions/ActionAudioControl.h"
#include "sights/creatures/ElectricBase.h"

class Socket;

// Who falls onto it gets a shock: in her place lies a figure with its hair on end, until somebody takes that
// up. Then it is her again, at the same finger.
class ElectricCharacter : public ElectricBase {
 public:
  MAYBE Ref<DataHolderBool> isOnDHB;  // nobody gets a shock while it is true
  // For each age a woman and a man, the oldest first.
  MAYBE std::vector<Ref<SceneObject>> electricCharacters;
  Ref<KeyTag> kTag;  // of the figures
  MAYBE Ref<ActionAudioControl> zapSound;

  // For designers.
  void TurnOnFeature();
  void TurnOffFeature(bool hasToSwitchInput);

  void ChangeToElectricCharacter(CharacterController* character);
  void ChangeBackToNormalCharacter(SceneObject* electricCharacter, bool hasToSwitchInput);
  static int GetCharacterType(const CharacterController* character);

 private:
  struct Shocked {
    Ref<SceneObject> figure;
    Ref<CharacterController> character;
    Vector3 place;  // where she stood
  };

  void OnContactBegin(const ContactReport& contact) override;
  void OnContactEnd(const ContactReport& contact) override;
  void ComeBack() override { TurnOnFeature(); }
  void Undo() override { TurnOffFeature(false); }

  Routine DelayElectrocution(Ref<CharacterController> character);
  void TurnBackPressed();
  bool IsShocked(const CharacterController* character) const;

  std::vector<Shocked> _shocked;

 public:
  // Kept for files.
  KEPT_BEFORE(kTag) MAYBE Ref<Socket> socketToMoveCharactersTo;
};
