#pragma once

#include <functional>
#include <string>

// Takes the child to a room of this game, or of another one of the family that is on this device. The
// camera's start is in widths of that room. False when she stays: then nothing has left, and whatever brought
// her here goes home.
//
// `beforeLeaving` sends what comes along. For a room of this game it runs just before the present one is
// written; another game waits for our save, so there it runs as soon as that game has been opened.
bool GoOut(int gameId, const std::string& roomName, float startLocation,
           const std::function<void()>& beforeLeaving = {});
