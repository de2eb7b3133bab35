#pragma once

#include "town/characters/Outfit.h"

class Socket;

// Clothes that only babies can wear, one at a time.
class BabyOutfit : public Outfit {
 public:
  bool disableBabyPantsArea = false;  // below a fish tail

  void Equip(CharacterBase* characterBase, Socket* socket) override;
  bool IsForBabies() const override { return true; }

  // The pants area is the second child of what shows on the torso. Hidden, it stays so until the clothes are
  // taken off.
  void DisableBabyPantsAreaClone();
  void EnableBabyPantsAreaClone();
  void SetDisableBabyPantsArea(bool isHidden);  // also when it is put on later

 private:
  void OnEnable() override;
  Transform* TorsoParent() const { return character ? character->outfitData.torso.Get() : nullptr; }
};
