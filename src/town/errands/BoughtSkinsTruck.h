#pragma once

#include "town/errands/SkinTruckBox.h"
#include "town/errands/StreetTruck.h"
#include "town/gifts/SkinsManagerData.h"

// Brings looks that children have got in the town: all of them in one box, to the room where they go.
class BoughtSkinsTruck : public StreetTruck {
 public:
  struct Load {
    std::string gameId;  // the identifier of the game that they are from
    MAYBE Ref<SkinTruckBox> box;
  };
  NOT_STORED std::vector<Load> load;

  RUNTIME std::vector<SkinData> ids;  // the looks

 private:
  void LoadBoxes() override;
  SkinTruckBox* BoxFor(const SkinData& look) const;
};
