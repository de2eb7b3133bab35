#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "framework/events/FrameworkEvent.h"
#include "town/light/RoomAmbientReader.h"

// Shows another room as bright as the child left it, such as the one behind a window. It colours the sprites
// itself: no FlatLightReceiver may have them.
class FlatLightRoomAmbientOverider : public RoomAmbientReader {
 public:
  Event<> OnAmbientOveride;  // for each sprite
  Event<> OnFlatLightRefresh;
  FrameworkEvent AmbientOveride;
  FrameworkEvent FlatLightRefresh;
  MAYBE std::vector<Ref<SpriteRenderer>> renderersToChange;  // none: the one on its own object

  void OverrideSpriteRendererColor(float value);
  void DispatchOverideEvents();
  void DispatchRefreshEvents();

 private:
  void OnCreate() override;
  void OnRoomLoaded() { OverrideSpriteRendererColor(GetAmbientValue()); }
};
