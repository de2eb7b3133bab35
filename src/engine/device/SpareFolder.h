#pragma once

#include <filesystem>

// For a game that can write nowhere else. It ends with the game, and so does all that the child has earned.
namespace SpareFolder {

std::filesystem::path Take();
bool IsTaken();

}  // namespace SpareFolder
