/*
 * Opens when it is tapped or when its shaking ends, hands its looks to the skins manager, and then
 * goes.
 */
#include "town/errands/SkinTruckBox.h"

#include "engine/drawing/SpriteRenderer.h"
#include "framework/interaction/Draggable.h"
#include "framework/rooms/SaveManager.h"
#include "town/gifts/SkinsManager.h"

void SkinTruckBox::OnStart() {
  StreetTruckBox::OnStart();
  draggable->onPointerTap += {this, &SkinTruckBox::Unpack};
}

void SkinTruckBox::Unpack() {
  auto* skins = Find<SkinsManager>();
  // Without a SkinsManager the box stays where it is, unopened.
  if (!skins) return;
  const auto* look = object->GetBelow<SpriteRenderer>();
  Find<SaveManager>()->AddRoomNameForReceivedSkins(room);
  skins->GoToRoomAndCollectSkins({id, room, look ? look->sprite : nullptr, icons, type});
  InvokeOpenEvent();
  Destroy(object);
}
