/*
 * Finds the face of the person nearest to this object, measured sideways only, for designer events
 * to use.
 */
#include "town/characters/PersonBefore.h"

#include <cmath>

#include "framework/rooms/Shareable.h"
#include "town/characters/CharacterController.h"
#include "town/characters/CharacterFace.h"

Value PersonBefore::GetObject() {
  CharacterFace* nearest = nullptr;
  float least = 0;
  for (const CharacterController* person : Scenes::All<CharacterController>()) {
    const float distance = std::abs(person->transform->Position().x - transform->Position().x);
    const bool isNamed =
        characterTag && ShareableTag::AreEqual(characterTag, Shareable::TagOf(person->object));
    // With reach 3, a named person 10 away counts, but anybody 2 away wins. Equal distances keep
    // the first found.
    if ((distance > reach && !isNamed) || !person->Face() || (nearest && distance >= least)) continue;
    nearest = person->Face();
    least = distance;
  }
  return nearest;
}

const ValueType* PersonBefore::GetObjectType() const { return &valueType<CharacterFace*>; }
