#pragma once

#include "backstage/Wardrobe.h"
#include "town/characters/CharacterController.h"

// Dresses copies of the people of a room with copies of what lies about there, to see whether all of it fits.
class TeoriticalManualTest : public Component {
 public:
  enum class Accessory { Hat, Glasses, Necklace, Shoe, Glove };

  // The next one with the step 1, the one before with -1.
  void ShowCharacter(int step);
  void PutOn(Accessory kind, int step);
  void PutOnOutfit(int category);  // 0 to 3 are the ways to combine clothes, 4 is for babies
  void ChangeCharacterState();

 private:
  void OnCreate() override;
  void OnDisable() override { HideCharacter(); }

  void CloneCharacters();  // of the present room, until it is saved
  void CloneCharacter(const CharacterController* character);
  void EndClones();
  void HideCharacter();
  Routine ShowInUnderwear();
  void PutIntoView();

  std::vector<Ref<CharacterController>> _characterClones;
  Ref<CharacterController> _currentCharacter;
  int _currentCharacterIndex = -1;
  Wardrobe _wardrobe;
};
