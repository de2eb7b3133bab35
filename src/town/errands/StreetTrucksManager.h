#pragma once

#include "framework/rooms/RoomManager.h"
#include "town/errands/BoughtSkinsTruck.h"
#include "town/errands/DraggablesTruck.h"
#include "town/errands/SkinTruck.h"

class ManagerRunner;

// Sends a truck with what is due when the child comes into the street: ordered things first, then looks of
// another game, then those that were got in the town. One comes at most, and none while something else
// drives.
class StreetTrucksManager : public ManagerBase {
 public:
  MAYBE NOT_STORED Ref<DraggablesTruck> draggablesTruckTemplate;
  MAYBE NOT_STORED Ref<SkinTruck> skinTruckTemplate;
  MAYBE NOT_STORED Ref<BoughtSkinsTruck> boughtSkinsTruckTemplate;
  NOT_STORED float skinTruckDelay = 3;  // seconds, of each truck

  int Order() const override { return ManagerOrder::STREET_TRUCKS_MANAGER; }
  void HandleAwake(ManagerRunner* runner) override;

 private:
  void SendTruck(Room* room);
  std::vector<Ref<SceneObject>> OrderedThings() const;
  std::vector<SkinData> GiftSkins() const;
  std::vector<SkinData> BoughtSkins() const;
  template <class Truck>
  Truck* Send(const Truck* truck) const;
};
