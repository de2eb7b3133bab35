#pragma once

// The setting that counts the cards of a player's first pack that are still to be dealt. They are fixed.
inline constexpr const char* kFixedCardsLeft = "CardToReceiveFromTutorial";
inline constexpr int kAllFixedCards = -1;
