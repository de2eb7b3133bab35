#pragma once

class Room;

// Tells designers in the log what is wrong with a room as a whole, once it is open. What is wrong with a
// single object its class refuses, see CheckContent.
void TellMistakes(const Room& room);
