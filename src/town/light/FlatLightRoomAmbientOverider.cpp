/*
 * Once a room has loaded, reads the other room's saved darkness through RoomAmbientReader, looks
 * it up in the indoor gradient and writes that colour straight into the sprites.
 */
#include "town/light/FlatLightRoomAmbientOverider.h"

#include "framework/rooms/RoomManager.h"
#include "town/light/FlatLightManagerBase.h"

void FlatLightRoomAmbientOverider::OnCreate() {
  RoomAmbientReader::OnCreate();
  // The base class has already warned about this case; without a subscription the sprites keep
  // their colours.
  if (!room && roomName.empty()) return;
  if (renderersToChange.empty()) renderersToChange = {Get<SpriteRenderer>()};
  if (auto* rooms = Find<RoomManager>()) {
    rooms->OnRoomLoaded += {this, &FlatLightRoomAmbientOverider::OnRoomLoaded};
  }
}

void FlatLightRoomAmbientOverider::OverrideSpriteRendererColor(float value) {
  const auto* environment = Find<FlatLightManagerBase>();
  const FlatLightController* light = environment ? environment->flatLightManager.get() : nullptr;
  // Without a controller or its data there is no gradient, so neither colours nor events follow.
  if (!light || !light->data) return;
  const Color color = light->data->inside.Evaluate(value);
  for (SpriteRenderer* renderer : Existing(renderersToChange)) {
    renderer->color = color;
    DispatchOverideEvents();
  }
}

void FlatLightRoomAmbientOverider::DispatchOverideEvents() { Tell(OnAmbientOveride, AmbientOveride); }

void FlatLightRoomAmbientOverider::DispatchRefreshEvents() { Tell(OnFlatLightRefresh, FlatLightRefresh); }
