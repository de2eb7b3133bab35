#pragma once

#include "town/errands/StreetTruckBox.h"
#include "town/gifts/SkinTruckBoxInfo.h"

// With looks in it, which are unpacked in the room where they go.
class SkinTruckBox : public StreetTruckBox {
 public:
  std::string id;                  // of the game that sends them
  std::string room;                // where they go
  std::vector<Ref<Sprite>> icons;  // what is seen when they are unpacked
  RUNTIME LoadType type = LoadType::Gifts;

 private:
  void OnStart() override;
  void ShakeComplete() override { Unpack(); }
  void Unpack();
};
