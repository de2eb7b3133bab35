/*
 * Gives each species its own type; only the snake changes behaviour, through CallsByItself.
 */
#pragma once

#include "town/pets/DefaultPet.h"

class PetDog : public DefaultPet {};
class PetCat : public DefaultPet {};
class PetBird : public DefaultPet {};

class PetSnake : public DefaultPet {
 protected:
  bool CallsByItself() const override { return false; }
};
