/*
 * Tests a component against the ticked conditions and fails at the first that does not hold. Tags
 * are asked of the socket on the target's own object, the rest of the character found from there
 * upwards.
 */
#include "town/characters/ConditionModule.h"

#include "engine/maths/Lists.h"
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

// A ticked list that is empty matches nobody, and without a character even a module with no ticks
// fails.
bool ConditionModule::CheckCharacterModule::Check(const CharacterBase* who) const {
  return who && (!checkAge || Contains(age, who->Age())) &&
         (!checkGender || Contains(gender, who->Gender())) &&
         (!checkBodyState || Contains(bodyState, who->state)) &&
         (!checkRightHand || who->handRightFull == rightHandFUll) &&
         (!checkLeftHand || who->handLeftFull == leftHandFUll);
}
