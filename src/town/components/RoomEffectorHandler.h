#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"

class Room;

// Keeps two things at the ends of the room, however long that is.
class RoomEffectorHandler : public Component {
 public:
  MAYBE Ref<Transform> leftEffector;
  MAYBE Ref<Transform> rightEffector;

 private:
  void OnCreate() override;
  void StandAtTheEnds(Room* room);
};
