#pragma once

#include "sights/creatures/ElectricBase.h"

// Lets the hair of whoever touches it stand on end, until she is dragged off.
class ElectricHair : public ElectricBase {
 public:
  Ref<SceneObject> staticHairNew;      // a CharacterHair
  Vector2 staticHairOffset{0, 0.56f};  // from where her own hair hangs
  Vector2 babyStaticHairOffset{0, 0.45f};
  MAYBE Ref<DataHolderBool> isOnDHB;  // hair stays as it is while it is true

  // For designers.
  void TurnOn();
  void ForceTurnOn();  // also while it is off
  void TurnOff();

  void MakeHairStaticNew(CharacterController* character);
  void MakeHairNormalNew(CharacterController* character);

 private:
  void OnContactBegin(const ContactReport& contact) override;
  void OnContactEnd(const ContactReport& contact) override;
  void ComeBack() override { TurnOn(); }
  void Undo() override { TurnOff(); }
  void Dragged();
  CharacterController* Touching(const ContactReport& contact) const;

  std::vector<Ref<CharacterController>> _raised;
};
