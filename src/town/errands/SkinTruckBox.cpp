#include "town/errands/SkinTruckBox.h"

#include "engine/drawing/SpriteRenderer.h"
#include "framework/rooms/SaveManager.h"
#include "town/gifts/SkinsManager.h"

using namespace Framework::Core;

void SkinTruckBox::OnStart() {
  StreetTruckBox::OnStart();
  draggable->onPointerTap += {this, &SkinTruckBox::OnTapped};
}

void SkinTruckBox::OnTapped() {
  auto* skins = Find<SkinsManager>();
  if (!skins) return;
  const auto* look = object->GetBelow<SpriteRenderer>();
  Find<Managers::SaveManager>()->AddRoomNameForReceivedSkins(room);
  skins->GoToRoomAndCollectSkins({id, room, look ? look->sprite : nullptr, icons, type});
  InvokeOpenEvent();
  Destroy(object);
}
