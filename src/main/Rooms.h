#pragma once

#include <string>

// Begins the game in one of its rooms, with the files that the app has.
void OpenRoom(const std::string& name);
