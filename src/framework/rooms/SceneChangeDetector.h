#pragma once

#include "framework/events/FrameworkEvent.h"
#include "framework/rooms/RoomManager.h"

// Tells designers when one particular room has loaded, or any other.
class SceneChangeDetector : public Component {
 public:
  Ref<Room> triggerRoom;
  FrameworkEvent LoadedDesiredRoom;
  FrameworkEvent LoadedDifferentRoom;

 private:
  void OnStart() override {
    if (auto* rooms = Find<RoomManager>()) {
      rooms->OnRoomLoaded += {this, &SceneChangeDetector::NoticeRoom};
    }
  }
  void NoticeRoom(Room* room) { (triggerRoom == room ? LoadedDesiredRoom : LoadedDifferentRoom).Invoke(); }
};
