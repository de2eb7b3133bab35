#pragma once

#include "engine/time/PerGame.h"
#include "framework/interaction/Clickable.h"
#include "framework/interaction/Zone.h"
#include "framework/navigation/NavigatorBase.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/InputManager.h"

struct DraggableEventData;
struct ZoneEventData;

// A door into another room. It opens when its Clickable is tapped, or when something is left in its Zone, and
// whatever the child holds at that moment comes along.
class RoomNavigator : public NavigatorBase {
 public:
  Ref<Room> goToRoom;
  bool overrideRoomStartLocation = true;  // or the room's own
  float startLocation = 0;                // of the camera there, in widths of the room

  // Whether the player has gone through a door, the way out of the main menu left aside. Who counts doors
  // clears it.
  static inline PerGame<bool> NavigationHasBeenMade;

  void LoadRoom();  // in a moment, as after a tap
  void LoadRoom(float customDelay);
  void CancelLoadRoom();
  void GoToRoom();  // now

  // What comes along although nobody holds it.
  void AddToTransferList(IInput* input) { savedInputs.push_back(input); }
  void RemoveFromTransferList(IInput* input);
  void ClearItemsTransferList() { savedInputs.clear(); }
  // For whoever has just begun to leave the room. The other one may be one of another game.
  static void TransferItems(Room* from, const std::string& toRoomName,
                            const std::vector<Ref<IInput>>& inputs);

 protected:
  void OnCreate() override;
  void OnStart() override;
  void Navigate() override;
  virtual void OpenByFinger();
  virtual Routine PrepareRoomChange();
  void TakeHeldItems();  // into the transfer list

  Ref<RoomManager> roomManager;
  Ref<InputManager> inputManager;
  std::vector<Ref<IInput>> savedInputs;

 private:
  void TakeFinger(const DownInputData& press);
  void BeginToOpen(ZoneEventData* zoneData, DraggableEventData* item);
  void StopOpening();
  void ForgetTap();

  Ref<Zone> zone;
  Ref<Clickable> clickable;
};
