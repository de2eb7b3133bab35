#pragma once

#include "engine/controls/Image.h"
#include "engine/controls/Pointer.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/services/AnalyticsEventPipe.h"
#include "game/progress/cards/CardElementData.h"

class AlbumPage;

// Where a sticker belongs. A tap on an empty place offers to buy the sticker, or to stick it in.
class StickerPlace : public Component, public IPointerClick {
 public:
  Ref<CardElementData> cardElementData;
  Ref<Image> stickerImage, highlightImage;
  bool hasSticker = false;
  FrameworkEvent stickerPlaced;

  void FillReferences();       // its shadow has the shape of its sticker
  void Init(AlbumPage* page);  // called by the page, before all other methods
  AlbumPage* Page() const { return _page; }

  bool TryToPlaceSticker(const CardElementData* card);  // false when it does not belong here
  void ActivateSticker();                               // shines up and then shows the sticker
  void ActivateBoughtSticker();                         // shows the sticker at once

  void ShowHighlight();
  void HideHighlight();

  void OnPointerClick(const PointerEvent& event) override;

 private:
  void ShowSticker();

  Ref<AlbumPage> _page;
  AnalyticsEventPipe _analytics;
};
