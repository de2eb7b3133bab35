/*
 * Leads the row of albums: passes sticker events on to the right album, opens albums one after the
 * other and shows prizes. SetUp subscribes to the events and prepares the albums before anything
 * else works. A prize goes from Claim into _claimed, from there through ShowPrizes into _shown
 * while its card is up, and leaves with ShowRewardScreen. The next album opens when no prize waits
 * any more.
 */
#include "game/albums/books/AlbumManager.h"

#include "engine/maths/Lists.h"
#include "framework/shell/InputManager.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/Debug.h"
#include "game/albums/books/CardHolder.h"
#include "game/progress/rewards/NotificationPopupController.h"
#include "game/progress/rewards/OrvelPassRewards.h"
#include "game/progress/screens/UIRewardScreen.h"
#include "game/progress/screens/UIScreenController.h"

namespace {

using States = AlbumData::AlbumStates;

constexpr int kStickerFuel = 30;
// The number of icons is for show; StickIn adds the whole amount at once.
constexpr int kFuelIcons = 3;
// Seconds.
constexpr float kBetweenIcons = 0.2f, kIconFlight = 1;
constexpr float kClaimRewardDelay = 3;

}  // namespace

void AlbumManager::FillReferences() {
  if (!albums.empty()) return;
  std::ranges::copy(object->AllBelow<AlbumController>(Inactive::Include), std::back_inserter(albums));
  int pages = 0;
  for (std::size_t i = 0; i < albums.size(); ++i) {
    AlbumController* album = albums[i];
    // Comes before the pages are counted, since it fills them. Albums with 10 and 8 pages give the
    // offsets 0, 10 and 18, and four albums stand at 0, 0.25, 0.5 and 0.75.
    album->FillReferences();
    album->scrollPosition = float(i) / float(albums.size());
    album->albumPageOffset = pages;
    pages += Count(album->pages);
    if (scrollSnapController) scrollSnapController->elements.push_back(album->transform);
  }
}

// One that stands in another place than it has in the list would never open.
void AlbumManager::CheckContent() const {
  if (!albumDataHolder) return;
  // Goes to the end of the longer list, so that an extra album on either side is found.
  for (int i = 0; i < std::max(Count(albums), Count(albumDataHolder->albumDatas)); ++i) {
    const auto* album = At(albums, i);
    const auto* listed = At(albumDataHolder->albumDatas, i);
    if (album && listed && *listed && (*album)->albumIdentifier == (*listed)->albumIdentifier) continue;
    throw std::invalid_argument((album ? (*album)->object->name : (*listed)->name) + " is number " +
                                std::to_string(i + 1) + (album ? " here, but not in " : " only in ") +
                                albumDataHolder->name);
  }
}

void AlbumManager::SetUp() {
  // A second pass would subscribe again, and one sticker would then bring Fuel twice.
  if (std::exchange(_isSetUp, true)) return;
  auto* features = Find<NewFeaturesManager>();
  features->cards.OnStickerPlaced += {this, &AlbumManager::StickIn};
  features->cards.OnStickerDragStart += {this, &AlbumManager::OpenPageOfSticker};
  features->cards.OnStickerDragStop += {this, &AlbumManager::PutStickerBack};
  uIGainRewards->Settings(kFuelIcons, kBetweenIcons, kIconFlight);
  for (AlbumController* album : albums) album->Init();
  ActivateNextAlbum();
}

void AlbumManager::Show() {
  SetUp();
  _cardHolder->ShowUnUsedCards();
  packsButton->ShowPackWarning();
  for (AlbumController* album : albums) {
    // An open book is left out because EndClosing pays when it closes.
    if (!album->IsOpen()) album->Pay();
  }
  GoOn();
}

void AlbumManager::GoOn() {
  if (_claimed.empty()) return ShowOpenAlbums();
  Invoke(&AlbumManager::ShowPrizes, kClaimRewardDelay);
}

void AlbumManager::ActivateNextAlbum() const {
  for (std::size_t i = 1; i < albums.size(); ++i) {
    // An album opens once the one before is CLAIMED. One opened in this loop is ACVTIVE, so it
    // does not open its neighbour in turn.
    if (albums[i]->State() != States::INACTIVE || albums[i - 1]->State() != States::CLAIMED) continue;
    albums[i]->SetState(States::ACVTIVE);
    albums[i]->UpdateAlbumInteractibility();
  }
}

void AlbumManager::ShowOpenAlbums() {
  // Comes before the event, since AlbumFirstAnimation reads the state there and would otherwise
  // leave the lock in place.
  ActivateNextAlbum();
  OnAlbumsShown();
}

// --- stickers ---

StickerPlace* AlbumManager::GetStickerPlace(const CardElementData* card) const {
  for (const AlbumController* album : albums) {
    if (StickerPlace* place = album->PlaceOf(card)) return place;
  }
  return nullptr;
}

void AlbumManager::StickIn(CardElementData* card) {
  StickerPlace* place = GetStickerPlace(card);
  if (!place) return Debug::LogWarningCat("No sticker place found for ", card->identifier);
  // Complete and ClaimReward below go by the stickers in their places, so this one has to be in
  // first.
  place->ActivateSticker();
  _cardHolder->ShowUnUsedCards();
  Find<CurrencyManager>()->AddFuel(kStickerFuel);
  ReportEarned(_analytics, Currency::Fuel, kStickerFuel, "sticker_bought");
  uIGainRewards->SetStartGatherPosition(place->transform->Position());
  uIGainRewards->StartFlying();

  AlbumPage* page = place->Page();
  if (auto* input = Find<InputManager>()) input->DropAllInputs();
  SoundManager::Play(page->Book()->placeStickerSound, {.is3D = false});
  // Marks a full album without paying for it; its prize comes with Pay, when the book closes or
  // the screen opens again.
  page->Book()->Complete();
  if (page->ClaimReward()) page->WonReward();
}

void AlbumManager::OpenPageOfSticker(CardElementData* card) {
  // Set before the page opens, because OpenPageWithSticker asks at its end whether the card is
  // still held.
  _cardInHand = card;
  if (StickerPlace* place = GetStickerPlace(card)) place->Page()->Book()->OpenPageWithSticker(place);
}

void AlbumManager::PutStickerBack(CardElementData* card) {
  _cardInHand = nullptr;
  StickerPlace* place = GetStickerPlace(card);
  if (place && !place->hasSticker) place->HideHighlight();
}

Task<> AlbumManager::ActivateCorectAlbum(const CardElementData* card) {
  const StickerPlace* place = GetStickerPlace(card);
  if (!place) {
    Debug::LogError("Coresponding albums were not found for some reason, GL");
    co_return;
  }
  const AlbumController* wanted = place->Page()->Book();
  if (wanted->IsOpen()) co_return;
  scrollSnapController->scrollPosition = wanted->scrollPosition;
  // Books that are closed already ignore this.
  for (AlbumController* album : albums) album->CloseBook();
}

// --- prizes ---

void AlbumManager::Claim(const std::vector<Ref<OrvelPassRewardData>>& rewards, const char* source) {
  auto& announced = Find<NewFeaturesManager>()->RewardIcons;
  // Drops older entries, so that what is collected below comes from these rewards. It is added to
  // _claimed, where earlier prizes may still wait.
  announced.clear();
  for (OrvelPassRewardData* reward : rewards) {
    reward->Claim();
    ReportCurrencies(_analytics, reward, source);
  }
  for (const auto& prize : std::exchange(announced, {})) _claimed.push_back(prize);
}

void AlbumManager::ShowPrizes() {
  // Cards are still up; what was claimed meanwhile stays in _claimed for a later call.
  if (!_shown.empty()) return;
  const bool isHere =
      screenController->currentLoadedPage == int(NewFeaturesManager::ScreenIndex::StickerBook);
  // On another screen nothing is moved, so the prizes wait until Show calls GoOn again.
  if (isHere) _shown = std::exchange(_claimed, {});
  auto* popups = NotificationPopupController::Instance();
  if (_shown.empty()) {
    popups->bgFader->Fade(false);  // AlbumPage::WonReward has dimmed the screen
    if (isHere) ShowOpenAlbums();
    return;
  }
  popups->ClearSprites();
  for (const OrvelPassRewardData* prize : _shown) popups->AddToList(prize->Icon);
  popups->StartShowPrizes({this, &AlbumManager::ShowRewardScreen});
}

void AlbumManager::ShowRewardScreen() {
  UIRewardScreen* screen = albums.front()->rewardScreen;
  // Emptying _shown lets ShowPrizes work again.
  for (const OrvelPassRewardData* prize : std::exchange(_shown, {})) screen->SetRewards(prize);
  screen->ForceSetSizeNotificationPopupButton();
  screenController->ShowRewardScreen();
}
