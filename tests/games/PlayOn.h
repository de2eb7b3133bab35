#pragma once

#include "tests/games/Scripts.h"

// A child comes back to a game in which anything has happened: it gets into the town, the menu bar and the
// strip of people open, and something can be lifted.
void TryToPlayOn(TestGame& game, Faults& faults);
