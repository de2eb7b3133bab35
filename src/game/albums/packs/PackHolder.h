#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/TextComponent.h"
#include "game/albums/packs/MainStickerAlbumController.h"

// The packs that wait, the next one first, and what to do: open it, or win one.
class PackHolder : public Component {
 public:
  Ref<MainStickerAlbumController> mainStickerAlbumController;
  Ref<TextComponent> cardCount;              // packs, whatever the name says
  std::vector<Ref<Image>> packPlaceHolders;  // one for each pack that can be seen
  Ref<Button> GoToWheelButton, GoToOpenButton;

  void ShowPacks();
};
