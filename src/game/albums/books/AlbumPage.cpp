/*
 * Looks after one page: its places, its check mark and its prize. Init has to come first, since
 * claiming and reporting go through the book that it stores. When a sticker fills the page,
 * AlbumManager calls ClaimReward, which hands over the prizes, and then WonReward, which
 * celebrates and has them shown.
 */
#include "game/albums/books/AlbumPage.h"

#include "framework/shell/sound/SoundManager.h"
#include "game/albums/books/AlbumController.h"
#include "game/albums/books/AlbumManager.h"
#include "game/progress/rewards/NotificationPopupController.h"

namespace {

constexpr float kBeforeRising = 0.5f, kShining = 3;  // seconds

}  // namespace

void AlbumPage::FillReferences() {
  if (!stickerPlaces.empty()) return;
  std::ranges::copy(object->AllBelow<StickerPlace>(Inactive::Include), std::back_inserter(stickerPlaces));
}

void AlbumPage::Init(AlbumController* book, int index) {
  _book = book;
  localPageIndex = index;
  // With 10 pages in earlier albums, index 2 becomes 12 here, while the label below reads 3 for
  // it. Claims are looked up by this number.
  globalPageIndex = index + book->albumPageOffset;
  pageNumberText->text = std::to_string(index + 1) + "/" + std::to_string(book->pages.size());
  ShowPageNotification->onClick += {this, &AlbumPage::ShowRewards};
  for (StickerPlace* place : stickerPlaces) place->Init(this);
}

bool AlbumPage::IsPageFinished() const {
  const auto isFree = [](const StickerPlace* place) { return !place->hasSticker; };
  // none_of is true for an empty list, so a page without places needs the first test to stay
  // unfinished.
  return !stickerPlaces.empty() && std::ranges::none_of(stickerPlaces, isFree);
}

void AlbumPage::ShowCheckMark() const { checkMark->SetActive(IsPageFinished()); }

void AlbumPage::ShowRewards() {
  auto* popups = NotificationPopupController::Instance();
  if (popups && !IsPageFinished()) popups->ShowPagePopup(rewards);
}

bool AlbumPage::ClaimReward() {
  // This makes repeated calls from Pay harmless: a claimed page gives false and no second prize.
  if (!IsPageFinished() || Find<NewFeaturesManager>()->cards.IsPageClaimed(globalPageIndex)) return false;
  Report(_analytics, "page_completed");
  _book->_albumManager->Claim(rewards, "pageReward");
  return true;
}

Task<> AlbumPage::WonReward() {
  const Ref<NotificationPopupController> popups = NotificationPopupController::Instance();
  Image* cover = popups ? popups->bgFader->fadeImage.Get() : nullptr;
  if (cover) cover->isTouchable = true;  // no finger reaches the way out meanwhile
  SoundManager::Play(Find<NewFeaturesManager>()->wonRewardSound, {.is3D = false});
  PageCompleted.Invoke();
  Glow->object->SetActive(true);
  co_await Delay(kBeforeRising);
  if (popups) {
    co_await popups->bgFader->Fade(true);
    popups->PopUI(transform);
    co_await shineMove->StartMove();
    co_await Delay(kShining);
    popups->UnpopUI(transform);
  }
  ShowCheckMark();
  Glow->object->SetActive(false);
  // Comes last, so that the prize cards do not cover the shining page.
  _book->_albumManager->ShowPrizes();
}

void AlbumPage::Report(AnalyticsEventPipe& analytics, const char* event) const {
  analytics.InvokeCustomEvent(
      event, {{"album_index", _book->albumIdentifier->index}, {"page_index", localPageIndex}});
}
