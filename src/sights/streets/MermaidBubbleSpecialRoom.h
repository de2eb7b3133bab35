#pragma once

#include "framework/rooms/Room.h"

// The room from which bubbles lead to all games of the family.
class MermaidBubbleSpecialRoom : public Room {
 public:
  struct Start {
    std::string game;    // its identifier
    float location = 0;  // of the camera, in widths of the room
  };

  bool hasSpecialBook = true;
  NOT_STORED std::vector<Start> starts;  // of the games that do not begin in its middle
};
