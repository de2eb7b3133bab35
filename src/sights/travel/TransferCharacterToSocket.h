#pragma once

#include "town/characters/CharacterController.h"

class Socket;

// Calls somebody to an empty place: anybody in the room of the kinds that belong there, or a baby who waits
// in the menu.
class TransferCharacterToSocket : public Component {
 public:
  // They add up. Files store the numbers: four for each age, men first.
  enum CharacterType : int {
    adultMale = 1,
    adultFemale = 2,
    teenMale = 4,
    teenFemale = 8,
    kidMale = 16,
    kidFemale = 32,
    babyMale = 64,
    babyFemale = 128,
  };

  Ref<Socket> socket;
  CharacterType selectedCharacterType{};

  static int GetFlagFromAgeAndGender(CharacterAge age, CharacterGender gender) {
    return (int(gender) + 1) << (2 * int(age));
  }
  bool GetRandomCharacterAndAddItToSocket();  // whether somebody has come

 private:
  void OnStart() override;
  bool IsWanted(const CharacterController* character) const;
  bool AddToSocket(CharacterController* character);
};
