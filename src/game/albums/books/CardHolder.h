#pragma once

#include "engine/controls/TextComponent.h"
#include "framework/events/FrameworkEvent.h"
#include "game/albums/books/StickerDrag.h"
#include "game/albums/books/StickerResizer.h"

// The stickers that wait for their place, the newest one first. The last one that is seen can be taken, and
// the others are pale.
class CardHolder : public Component {
 public:
  struct CardPlace {
    Ref<Image> margin, background;
    Ref<StickerDrag> sticker;
  };

  std::vector<CardPlace> cardPlaces;
  Ref<TextComponent> cardCount;
  FrameworkEvent OnCardAddedToHolder;
  Ref<StickerResizer> stickerResizer;

  void ShowUnUsedCards();

 private:
  void Show(const CardPlace& place, CardElementData* card, bool isNext) const;
};
