#pragma once

#include <string>

// Shows a room: its scenery, and the scene with all that a child can change.
void OpenRoom(const std::string& name);
