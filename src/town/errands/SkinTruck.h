#pragma once

#include "framework/rooms/Room.h"
#include "town/errands/SkinTruckBox.h"
#include "town/errands/StreetTruck.h"
#include "town/gifts/SkinsManagerData.h"

// Brings looks that another game of the family sends.
class SkinTruck : public StreetTruck {
 public:
  struct Load {
    std::string gameId;  // the identifier of that game
    MAYBE Ref<SkinTruckBox> box;
    std::vector<Ref<Sprite>> icons;  // what is seen when it is unpacked
    MAYBE Ref<Room> room;            // and where
  };
  NOT_STORED std::vector<Load> load;

  RUNTIME std::vector<SkinData> ids;  // the looks that are due

 private:
  void LoadBoxes() override;
};
