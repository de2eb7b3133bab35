#include "town/characters/ConditionModule.h"

#include "framework/interaction/Socket.h"
#include "town/characters/CharacterBase.h"

bool ConditionModule::Check(const Component* target) const {
  if (!target) return false;
  if (checkTags) {
    const auto* socket = target->Get<Socket>();
    if (!socket || !socket->HasTag(socketTags)) return false;
  }
  return !character || character->Check(target->object->GetAbove<CharacterBase>(Inactive::Include));
}

bool ConditionModule::CheckCharacterModule::Check(const CharacterBase* who) const {
  return who && (!checkAge || std::ranges::count(age, who->Age()) > 0) &&
         (!checkGender || std::ranges::count(gender, who->Gender()) > 0) &&
         (!checkBodyState || std::ranges::count(bodyState, who->state) > 0) &&
         (!checkRightHand || who->handRightFull == rightHandFUll) &&
         (!checkLeftHand || who->handLeftFull == leftHandFUll);
}
