#pragma once

#include "framework/rooms/RoomManager.h"

// Who is asked first about a thing that has come into a room from elsewhere.
struct RoomSpawningPriorities {
  static constexpr int NAVIGATION_PRIORITY = 0;
  static constexpr int TRASFER_PRIORITY = 1;
  static constexpr int RESPAWN_PRIORITY = 2;
  static constexpr int CLONES_PRIORITY = 3;
};

// Knows the place of things that come into a room from elsewhere. It stands in the main scene, behind the
// managers.
class RoomUnlinkedHandler : public Component {
 protected:
  void OnCreate() override;

  virtual int Priority() const = 0;
  virtual bool IsFor(const Room*) const { return true; }
  // True when it has put the thing down, or will. Home is where the thing stood in the beginning.
  virtual bool HandleUnlinked(SceneObject* item, int identifier, bool isHome) = 0;
  virtual void HandleLoadedRoom(Room*) {}

  // For things with a marker that names their place, until they are there.
  template <class Marker>
  bool PutDown(SceneObject* item, bool (*tryToSpawn)(Marker*)) const {
    auto* marker = item->Get<Marker>();
    if (!marker) return false;
    LetFall(item);
    const bool isThere = tryToSpawn(marker);
    isThere ? DestroyNow(marker) : Complain(item);
    return isThere;
  }
  // Things that found another place may still have theirs.
  template <class Marker>
  static void RemoveMarkers(const Room* room) {
    if (!room->IsLoaded()) return;
    for (Marker* marker : room->SaveScene()->All<Marker>(Inactive::Include)) DestroyNow(marker);
  }

  Ref<RoomManager> roomManager;

 private:
  void ListenToRooms();
  static void LetFall(const SceneObject* item);
  void Complain(const SceneObject* item) const;
};
