/*
 * Turns at most the first maxBoxes due looks into boxes; a look without a usable load entry still
 * takes up its turn.
 */
#include "town/errands/SkinTruck.h"

void SkinTruck::LoadBoxes() {
  for (std::size_t i = 0; i < std::min(ids.size(), maxBoxes); ++i) {
    for (const Load& one : load) {
      if (one.gameId != ids[i].gameBundleID || !one.room) continue;
      SkinTruckBox* box = AddBox(one.box.Get());
      if (!box) continue;
      box->id = one.gameId;
      box->room = one.room->name;
      box->icons = one.icons;
    }
  }
}
