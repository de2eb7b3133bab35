#pragma once

#include "game/albums/books/AlbumController.h"
#include "game/progress/rewards/AlbumManagerBase.h"
#include "game/progress/rewards/MenuRightUpperCornerButtons.h"
#include "game/progress/widgets/ScrollSnapController.h"
#include "game/progress/widgets/UIGainRewards.h"

// All albums, in the order in which they open. How far the player is with them, NewFeaturesManager knows.
class AlbumManager : public AlbumManagerBase {
 public:
  std::vector<Ref<AlbumController>> albums;
  Ref<UIGainRewards> uIGainRewards;  // shows the Fuel that a sticker brings
  Ref<AlbumDataHolder> albumDataHolder;
  Ref<ScrollSnapController> scrollSnapController;
  Ref<UIScreenController> screenController;
  Ref<CardHolder> _cardHolder;
  NOT_STORED Ref<StickerBookButton> packsButton;

  Event<> OnAlbumsShown;  // the child sees which of them are open

  void FillReferences();  // the albums below, side by side, one page after the other
  void CheckContent() const;

  // Has to come before albums are shown or packs opened, since both ask which cards there are. The second
  // call does nothing.
  void SetUp();
  void Show();  // called by the screen of the albums, each time that it opens

  const AlbumDataHolder* GetDataHolder() const override { return albumDataHolder; }
  Task<> ActivateCorectAlbum(const CardElementData* card) override;
  StickerPlace* GetStickerPlace(const CardElementData* card) const;
  bool IsStickerInHand() const { return _cardInHand; }
  bool IsInHand(const CardElementData* card) const { return _cardInHand == card; }

  // Prizes are given at once and shown later, where the albums are: as cards, then on a screen that leads to
  // where they can be tried. Those that are claimed meanwhile wait until the child comes back from there.
  void Claim(const std::vector<Ref<OrvelPassRewardData>>& rewards, const char* source);
  void ShowPrizes();
  void GoOn();  // shows prizes that wait, or else opens the next album

 private:
  void StickIn(CardElementData* card);
  void OpenPageOfSticker(CardElementData* card);
  void PutStickerBack(CardElementData* card);
  void ActivateNextAlbum() const;
  void ShowOpenAlbums();
  void ShowRewardScreen();

  bool _isSetUp = false;
  Ref<CardElementData> _cardInHand;
  std::vector<Ref<OrvelPassRewardData>> _claimed, _shown;  // to be shown, and on cards at present
  AnalyticsEventPipe _analytics;

 public:
  // Kept for files.
  KEPT_BEFORE(packsButton) MAYBE Ref<AlbumIdentifier> currentAlbumOpened;
};
