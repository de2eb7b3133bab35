/*
 * Packs the looks into a single box. The first look among the first maxBoxes that gets a box
 * decides its id and room, and the loop ends there.
 */
#include "town/errands/BoughtSkinsTruck.h"

#include "framework/rooms/RoomManager.h"
#include "framework/utility/ListExtensions.h"

// nullptr unless its room is there.
SkinTruckBox* BoughtSkinsTruck::BoxFor(const SkinData& look) const {
  if (!Find<RoomManager>()->FindRoom(look.originalRoomName)) return nullptr;
  const Load* found = First(load, &Load::gameId, look.gameBundleID);
  return found ? found->box.Get() : nullptr;
}

void BoughtSkinsTruck::LoadBoxes() {
  std::vector<Ref<Sprite>> icons;
  // Collected from all looks beforehand, so the box also shows those past maxBoxes.
  for (const SkinData& look : ids) icons.push_back(look.previewIcon);
  for (std::size_t i = 0; i < std::min(ids.size(), maxBoxes); ++i) {
    SkinTruckBox* box = AddBox(BoxFor(ids[i]));
    if (!box) continue;
    box->id = ids[i].gameBundleID;
    box->room = ids[i].originalRoomName;
    box->icons = icons;
    box->type = LoadType::Bought;
    return;
  }
}
