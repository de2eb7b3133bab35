#pragma once

#include "engine/animation/Animator.h"
#include "engine/controls/Button.h"
#include "framework/services/AnalyticsEventPipe.h"
#include "game/albums/books/StickerPlace.h"
#include "game/albums/books/StickerResizer.h"
#include "game/progress/widgets/BackgroundFader.h"

class AlbumController;

// Offers the sticker of an empty place: for nothing if the player has it already, else for Stars.
class CardPurchase : public Component {
 public:
  Ref<Animator> animator;  // with the triggers "Flip" and "Hide"
  Ref<Image> cardStar, cardBack, cardBackground, sticker;
  Ref<Button> buyButton, closeButton;
  Ref<Button> placeCardButton;
  Ref<SceneObject> Holder, glow;  // all that is seen of it, and what shines around the rarest
  Ref<BackgroundFader> backgroundFader;
  Ref<StickerResizer> stickerResizer;

  Task<> Show(Ref<StickerPlace> place);
  Task<> Hide();

 private:
  void OnCreate() override;
  void BuyCard();
  void PlaceCard();
  void ShowButtons(const CardElementData* card) const;

  Ref<StickerPlace> _place;  // none while it is hidden
  AnalyticsEventPipe _analytics;

 public:
  // Kept for files.
  KEPT_BEFORE(placeCardButton) MAYBE Ref<SceneObject> cardPanel;
  KEPT_BEFORE(backgroundFader) MAYBE Ref<AlbumController> albumManager;  // places know their album
};
