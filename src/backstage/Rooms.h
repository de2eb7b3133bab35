#pragma once

#include <string>

class Room;

// Begins the game in one of its rooms, with the files that the app has.
void OpenRoom(const std::string& name);

// In which the child can play now. nullptr while it is on its way.
Room* PlayedRoom();

// As if a finger had pulled the room along, within a frame.
void SlideTo(float x);
