#pragma once

// Saves hold the numbers.
enum class CharacterAge { Adult = 0, Teen = 1, Child = 2, Baby = 3 };
