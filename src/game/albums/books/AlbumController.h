#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/controls/book/PageCurlAutoFlip.h"
#include "engine/maths/Lists.h"
#include "game/albums/books/AlbumPage.h"
#include "game/progress/cards/AlbumData.h"
#include "game/progress/widgets/ProgressBar.h"

class AlbumManager;
class CardHolder;
class CardPurchase;
class UIRewardScreen;
class UIScreenController;

// An album: a closed book with a cover, and an open one with pages for stickers.
class AlbumController : public Component {
 public:
  Ref<AlbumIdentifier> albumIdentifier;
  std::vector<Ref<AlbumPage>> pages;
  Ref<Image> transitionScreen;  // lights up while the book closes
  Ref<SceneObject> openBook, closeBook;
  Ref<Button> AlbumClosedButton, previousPageButton, nextPageButton;
  Ref<CardPurchase> cardPurchase;
  Ref<UIScreenController> screenController;
  Ref<UIRewardScreen> rewardScreen;
  float scrollPosition = 0;  // where the row of albums stands when this one is in its middle
  Ref<CardElementsHolder> cardElementsHolder;
  Ref<AlbumManager> _albumManager;
  Ref<ProgressBar> progressBar;
  Ref<PageCurlAutoFlip> autoFlip;
  std::vector<Ref<OrvelPassRewardData>> rewards;
  FrameworkEvent OnBeforeShowAlbumReward;
  Color whiteHighlight = Color::kWhite;  // of a place whose sticker is held
  Ref<AudioClip> placeStickerSound, takeStickerSound, showCardPurchaseSound;
  int albumPageOffset = 0;  // how many pages the albums before it have

  // Finds the manager, the screens and the parts of the open book, so that content need not name them.
  void FillReferences();
  void CheckContent() const;
  void Init();  // called by the AlbumManager, before the child sees any album
  void UpdateAlbumInteractibility() const;

  AlbumData::AlbumStates State() const;
  void SetState(AlbumData::AlbumStates state);
  void Complete();  // marks a full album, if it is open to the player
  void Pay();       // gives the prizes of full pages and of the full album, each once

  bool IsOpen() const { return openBook->IsActive(); }
  Task<> TransitionOpenBook();
  Task<> TransitionCloseBook();
  void CloseBook();

  StickerPlace* PlaceOf(const CardElementData* card) const;
  Task<> OpenPageWithSticker(Ref<StickerPlace> place);  // the place glows as long as its sticker is held

 private:
  Button* BookButton(const char* name) const;
  void OpenBook();
  void EndClosing();
  void ClaimAlbumReward();

  void PreviousPage() { ChangePage(-1); }
  void NextPage() { ChangePage(1); }
  bool ChangePage(int direction);
  void ActivatePageFlipButtons() { SetFlipButtonsTouchable(true); }
  void SetFlipButtonsTouchable(bool areTouchable) const;
  void UpdateButtons() const;
  Routine FlipPageTo(int spread);
  int Spread() const { return autoFlip->ControledBook->currentPaper; }  // 1 has the first two pages
  int LastSpread() const { return (Count(pages) + 1) / 2; }

  void AddPlaces();
  float Percent() const;

  std::vector<Ref<StickerPlace>> _places;
  RoutineHandle _flipping;
  AnalyticsEventPipe _analytics;

 public:
  // Kept for files.
  KEPT_BEFORE(OnBeforeShowAlbumReward) MAYBE Ref<CardHolder> cardHolder;
};
