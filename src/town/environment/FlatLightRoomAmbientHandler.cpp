/*
 * After each room load, gives its receivers the light that was saved for the room called roomName.
 * The saved value is an ambient amount that is 0 by day and selfLight runs the other way, so 0.25
 * becomes 0.75.
 */
#include "town/environment/FlatLightRoomAmbientHandler.h"

#include "framework/rooms/RoomManager.h"
#include "framework/rooms/SaveManager.h"

namespace Framework::Core {

void FlatLightRoomAmbientHandler::OnCreate() {
  const auto* runner = Managers::ManagerRunner::FindManagerRunner();
  if (auto* rooms = runner ? runner->GetManager<Managers::RoomManager>() : nullptr) {
    rooms->OnRoomLoaded += {this, &FlatLightRoomAmbientHandler::OnRoomLoaded};
  }
}

void FlatLightRoomAmbientHandler::OnRoomLoaded() {
  const auto* saves = Managers::ManagerRunner::FindManagerRunner()->GetManager<Managers::SaveManager>();
  for (FlatLightReceiver* receiver : flatLightReceivers) {
    if (!receiver) continue;
    receiver->selfLight = 1 - saves->GetJsonRoomAmbient(roomName);
    receiver->Refresh();
  }
}

}  // namespace Framework::Core
