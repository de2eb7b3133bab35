/*
 * Whenever a room is loaded, puts the shareable that its RoomSaver() finds in the place of the
 * handler's first child. OnShareableFound() gets the one that stays, or null if there is neither.
 */
#include "framework/navigation/IntergameRoomTransferHandler.h"

#include "framework/navigation/LostWires.h"
#include "framework/rooms/ClonesHandler.h"
#include "framework/rooms/RoomSaver.h"
#include "framework/utility/Debug.h"

void IntergameRoomTransferHandler::OnCreate() {
  // Without a shareable it never listens for rooms.
  if (!shareable) {
    return Debug::LogWarningCat(Class().name, " No shareable set! Can not transfer items on ", this);
  }
  if (auto* rooms = Find<RoomManager>()) {
    rooms->OnRoomLoaded += {this, &IntergameRoomTransferHandler::LookForArrival};
  }
  if (auto* own = object->GetBelow<Shareable>()) own->shareableTag = shareable.Get();
}

void IntergameRoomTransferHandler::LookForArrival(Room* room) {
  SceneObject* own = transform->ChildCount() > 0 ? transform->Child(0)->object : nullptr;
  SceneObject* arrived = room->RoomSaver().LoadShareable(shareable);
  if (arrived && arrived->transform->ChildCount() == 0) {  // nothing to see: its file stays
    DestroyNow(arrived);
    arrived = nullptr;
  }
  if (!arrived) return OnShareableFound(own);
  // Gone before the arrival is attached, so that an only child is followed by the arrival as
  // Child(0) at the next load.
  if (own) DestroyNow(own);
  arrived->transform->SetParent(transform);
  arrived->transform->SetLocalPosition({});
  OnShareableFound(arrived);
  ClonesHandler::HandleClones();  // somebody may sit in it
  LostWires::Mend();
}
