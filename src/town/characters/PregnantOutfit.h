#pragma once

#include "town/characters/Outfit.h"

// Clothes with a round belly. Only grown-up women show it.
class PregnantOutfit : public Outfit {
 public:
  MAYBE Ref<Transform> pregnantTransform;  // the belly, among the layers of the torso
  bool shouldHidePregnantState = false;

  void ShowPregnantState();
  void HidePregnantState();
  bool IsPregnantStateActive() const;
  Transform* GetPregnantCloneTransform() const;  // on the wearer

  void Unequip() override;

 private:
  void UpdateVisualClones() override;
};
