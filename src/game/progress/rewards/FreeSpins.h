#pragma once

#include <string>

// Spins of the wheels "Pass", "Sticker" and "Robo" that cost nothing. They are settings of the player.
namespace FreeSpins {

void GiveFirstSpins();  // one for each wheel that the player does not know yet
bool HasFreeSpin(const std::string& wheel);
void UseFreeSpin(const std::string& wheel);
void AddFreeSpin(const std::string& wheel);
void AddFreeSpin();  // for each of them

bool CanBuySpin();                           // for 100 Hearts
void BuyFreeSpin(const std::string& wheel);  // if it can be paid, as the next one
void BuyFreeSpin();                          // for each of them

}  // namespace FreeSpins
