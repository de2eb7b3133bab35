#pragma once

#include <gmock/gmock.h>

#include "engine/scenes/Resources.h"
#include "tests/framework/interaction/Nursery.h"
#include "town/characters/CharacterController.h"
#include "town/characters/CharacterFace.h"

// An empty room for people and things of the sample town.
class People : public testing::Test {
 protected:
  CharacterController* AddPerson(const std::string& name, Vector2 place) {
    auto* person = room.Put(name, place)->Get<CharacterController>();
    room.Wait(1);
    return person;
  }
  // Below the person, and shown.
  static bool Shows(const CharacterController* who, std::string_view part) {
    return who->object->VisitBelow<SpriteRenderer>(
        [&](const SpriteRenderer* one) { return one->Name() == part; });
  }
  static std::string Eyes(const CharacterController* who) {
    return who->Face()->visualData.eyes->sprite->name;
  }

  Nursery room;
};
