/*
 * Finds the save manager at creation and later asks it for the darkness of the room, or of the
 * name if no room is set.
 */
#include "town/light/RoomAmbientReader.h"

#include "framework/utility/Debug.h"

void RoomAmbientReader::OnCreate() {
  if (!room && roomName.empty()) {
    // Returning here leaves _saveManager empty, so GetAmbientValue answers 0, bright.
    return Debug::LogWarningFormat(
        this, "{0} no room or room name reference. Flatlight receivers will not be overiden for {1}",
        Class().SimpleName(), object->name);
  }
  _saveManager = Find<SaveManager>();
}

float RoomAmbientReader::GetAmbientValue() const {
  return _saveManager ? _saveManager->GetJsonRoomAmbient(room ? room->name : roomName) : 0;
}
