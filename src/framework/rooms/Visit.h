#pragma once

#include <functional>

#include "framework/rooms/Room.h"

// Takes the child into that room, to where it begins. Over when it can play there.
Routine GoTo(Component* host, Ref<Room> room);

// Does something in that room: at once, or as soon as the child is there, which is taken there.
RoutineHandle Visit(Room* room, std::function<void()> there);
