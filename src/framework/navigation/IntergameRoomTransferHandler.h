#pragma once

#include "framework/identity/ShareableTag.h"
#include "framework/rooms/RoomManager.h"

// The place of a thing that comes along, such as a wagon: in whichever room or game of the family the child
// used it last, it stands here with all that is in it. Its first child is what stands here until then.
class IntergameRoomTransferHandler : public Component {
 public:
  Ref<ShareableRoomTag> shareable;  // which thing it is

  Event<SceneObject*> OnShareableFound;  // for each visit, with what stands here

 private:
  void OnCreate() override;
  void LookForArrival(Room* room);
};
