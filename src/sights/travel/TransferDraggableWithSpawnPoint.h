#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"

class Draggable;

// Sends things to another room of this game, where they come out at the door that leads here.
class TransferDraggableWithSpawnPoint : public Component {
 public:
  std::vector<Ref<Draggable>> draggables;
  std::string goToRoom;

  void TransferDraggablesInRoom();  // all of them, once
  void GoToRoom();

 protected:
  bool LeadsSomewhere() const;
  void TransferDraggableInRoom(Draggable* draggable);  // ends it here
};
