#pragma once

#include <map>

#include "backstage/ManualTest.h"

// Checks that nothing is lost: sends all that lies loose in a room through a door, removes it, and looks
// whether it comes back.
class DraggablesTest : public Component {
 public:
  NOT_STORED Ref<ManualTest> panel;
  NOT_STORED Ref<Transform> doorButtonsParent;
  NOT_STORED Ref<Button> destroyTransferedButton;  // means the last transfer

  void ShowDoors();
  void DestroyTransferred();
  void DestroyAll();
  void DebugRespawnClicked();
  void ForceRespawnCLicked();

 private:
  struct DraggableIdentifier {
    std::string name;
    int id;  // in saves
  };
  using Identifiers = std::vector<DraggableIdentifier>;

  void OnStart() override;
  void ShowWhatCame(Room* room);
  void TransferEveryDraggableAndGoToRoom(Room* room);
  Identifiers TakeAlong(Room* from, const std::string& toRoomName);

  Ref<Room> _previousRoom;  // that the things have just left
  Ref<Room> _origin;        // ... with the last transfer
  Identifiers _transferred;
  std::map<Ref<Room>, Identifiers> _destroyed;  // elsewhere, by the rooms that they come from
};
