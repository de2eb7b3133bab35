#pragma once

#include <functional>

#include "framework/rooms/Room.h"

// Does something in that room: at once, or as soon as the child is there, which is taken there.
RoutineHandle Visit(Room* room, std::function<void()> there);
