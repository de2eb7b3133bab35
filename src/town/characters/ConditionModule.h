#pragma once

#include <optional>

#include "framework/interaction/SocketTag.h"
#include "town/characters/CharacterData.h"

class CharacterBase;

// What designers ask about a place, or about whoever is there: all that they tick has to hold.
class STORED ConditionModule {
 public:
  struct CheckCharacterModule {
    bool checkAge = false;
    std::vector<CharacterAge> age;  // one of these
    bool checkGender = false;
    std::vector<CharacterGender> gender;
    bool checkBodyState = false;
    std::vector<CharacterState> bodyState;
    bool checkRightHand = false;
    bool rightHandFUll = false;
    bool checkLeftHand = false;
    bool leftHandFUll = false;

    bool Check(const CharacterBase* character) const;
  };

  bool checkTags = false;
  MAYBE std::vector<Ref<SocketTag>> socketTags;   // the target is a place of one of these kinds
  std::optional<CheckCharacterModule> character;  // who is there, or above it

  bool Check(const Component* target) const;
};
