/*
 * Colours sprites as the inside of another room would look at a given ambient value, and tells
 * listeners about it. OnCreate settles which sprites these are and subscribes to room loads; the
 * colour comes from the controller's data at the time of the call.
 */
#include "town/environment/FlatLightRoomAmbientOverider.h"

#include "town/environment/EnvironmentManager.h"

namespace Framework::Core {

void FlatLightRoomAmbientOverider::OnCreate() {
  RoomAmbientReader::OnCreate();
  // With neither a room nor a name there is nothing to read, so it does not subscribe.
  if (!room && roomName.empty()) return;
  // This may put a null into the list, which the colouring loop skips.
  if (renderersToChange.empty()) renderersToChange = {Get<SpriteRenderer>()};
  const auto* runner = Managers::ManagerRunner::FindManagerRunner();
  if (auto* rooms = runner ? runner->GetManager<Managers::RoomManager>() : nullptr) {
    rooms->OnRoomLoaded += {this, &FlatLightRoomAmbientOverider::OnRoomLoaded};
  }
}

void FlatLightRoomAmbientOverider::OverrideSpriteRendererColor(float value) {
  const auto* runner = Managers::ManagerRunner::FindManagerRunner();
  const auto* environment = runner ? runner->GetManager<Managers::EnvironmentManager>() : nullptr;
  const FlatLightController* light = environment ? environment->flatLightManager.get() : nullptr;
  // Without light data the sprites keep the colours they have.
  if (!light || !light->data) return;
  const Color color = light->data->inside.Evaluate(value);
  for (SpriteRenderer* renderer : renderersToChange) {
    if (!renderer) continue;
    renderer->color = color;
    DispatchOverideEvents();
  }
}

void FlatLightRoomAmbientOverider::DispatchOverideEvents() {
  OnAmbientOveride();
  AmbientOveride.Invoke();
}

void FlatLightRoomAmbientOverider::DispatchRefreshEvents() {
  OnFlatLightRefresh();
  FlatLightRefresh.Invoke();
}

}  // namespace Framework::Core
