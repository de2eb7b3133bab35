/*
 * Puts the pop-up sprites of the game into the first empty images below each listed pop-up, once,
 * at the start.
 */
#include "framework/screens/UITextureSetter.h"

#include "engine/controls/Image.h"
#include "framework/shell/GameInformations.h"
#include "framework/utility/Debug.h"

void UITextureSetter::OnStart() {
  if (Popups.empty()) return;
  const GameInformations* game = GameInformations::Instance();
  if (!game || !game->UITextures) return Debug::LogError("Game informations are null, please set them");
  const UIPopupTextureSelector& textures = game->UITextures->PopupTextures;
  const Ref<Sprite> sprites[] = {textures.Background.Sprite, textures.ButtonOk.Sprite,
                                 textures.ButtonCancel.Sprite};
  for (const UIPopup* popup : Existing(Popups)) {
    std::vector<Image*> images;
    popup->object->VisitBelow<Image>([&](Image* image) {
      // The image on the pop-up's own object does not count. False lets the visit go on to the
      // next one.
      if (image->object != popup->object && !image->sprite) images.push_back(image);
      return false;
    });
    // Two empty images get background and yes only; of four, the last stays empty.
    for (std::size_t i = 0; i < std::min(images.size(), std::size(sprites)); ++i) {
      images[i]->sprite = sprites[i];
      images[i]->color = Color::kWhite;
      images[i]->SetNativeSize();
    }
  }
}
