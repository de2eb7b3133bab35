/*
 * Runs one album, from its cover to its prizes: finds its parts, checks its content, turns its
 * pages and pays out. Init comes before play, since PlaceOf and Percent work on the list of places
 * that it fills. NewFeaturesManager keeps how far the album is, under the album's index. Closing
 * leads to the prizes: CloseBook fades, and EndClosing brings back the cover, calls Pay and lets
 * the AlbumManager go on.
 */
#include "game/albums/books/AlbumController.h"

#include "engine/scenes/Library.h"
#include "engine/tween/Tweens.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"
#include "game/albums/books/AlbumManager.h"
#include "game/albums/books/CardPurchase.h"
#include "game/progress/screens/UIRewardScreen.h"
#include "game/progress/screens/UIScreenController.h"

namespace {

using States = AlbumData::AlbumStates;

// Seconds.
constexpr float kClosing = 0.5f, kLanding = 0.5f;
// FlipPageTo needs 0.1 + 0.5 = 0.6 s for a page, less than the 0.75 s for which ChangePage blocks
// the buttons, so they stay blocked during a run over several pages.
constexpr float kPageFlip = 0.5f, kBeforeFlip = 0.1f, kBetweenFlips = 0.75f;
constexpr float kLandingSize = 1.2f;

// Whether there is a place for the toys of a page in a part of a room's file. Templates take longer.
bool HasPlace(const Json& json, int page, bool withTemplates) {
  const Json* type = json.Find("class");
  if (type && type->text == "ScenePageGiftHolder") {
    // A holder whose file leaves out rewardIndex counts as 0 and so serves page 0.
    const Json* own = json.Find("rewardIndex");
    return (own ? own->integer : 0) == page;
  }
  if (type && type->text == "ScenePageGiftMannequinHolder") {
    const Json* own = json.Find("rewardIndexes");
    return own && Contains(own->items, page, &Json::integer);
  }
  const Json* name = withTemplates && !type ? json.Find("template") : nullptr;
  const std::string* path = name ? Library::Get().Find("templates", name->text) : nullptr;
  if (path && HasPlace(Library::Get().Template(*path).Root(), page, true)) return true;
  return std::ranges::any_of(json.items,
                             [&](const Json& item) { return HasPlace(item, page, withTemplates); });
}

bool HasPlace(const Room& room, int page) {
  // The first pass searches both files of the room without opening templates; a place found there
  // saves the slower second pass.
  for (const bool withTemplates : {false, true}) {
    for (const auto* scene : {&room.SaveHierarchy, &room.StaticHierarchy}) {
      const std::string* path = Library::Get().Find("scenes", scene->GetScenePath());
      if (path && HasPlace(Library::Get().Template(*path).Root(), page, withTemplates)) return true;
    }
  }
  return false;
}

}  // namespace

// Fills what is still empty, so references that content has set stay. The screen controller comes
// first, since the purchase and the reward screen are looked for below it.
void AlbumController::FillReferences() {
  if (!_albumManager) _albumManager = object->GetAbove<AlbumManager>(Inactive::Include);
  if (!screenController) screenController = object->GetAbove<UIScreenController>(Inactive::Include);
  if (screenController) {
    const SceneObject* screens = screenController->object;
    if (!cardPurchase) cardPurchase = screens->GetBelow<CardPurchase>(Inactive::Include);
    if (!rewardScreen) rewardScreen = screens->GetBelow<UIRewardScreen>(Inactive::Include);
  }
  if (!openBook) return;
  if (!autoFlip) autoFlip = openBook->GetBelow<PageCurlAutoFlip>(Inactive::Include);
  if (pages.empty()) {
    // Pages that are switched off get no number and do not count for the offsets of later albums.
    std::ranges::copy_if(openBook->AllBelow<AlbumPage>(Inactive::Include), std::back_inserter(pages),
                         [](const AlbumPage* page) { return page->object->IsActive(); });
  }
  if (!previousPageButton) previousPageButton = BookButton("previousPage");
  if (!nextPageButton) nextPageButton = BookButton("nextPage");
}

// A sticker without a place would stay in the child's hand, and one that no pack has would leave a gap. A
// prize only says that there is a new toy, which has to wait in its room.
void AlbumController::CheckContent() const {
  if (!cardElementsHolder) return;
  std::vector<const CardElementData*> placed;
  for (const AlbumPage* page : pages) {
    for (const StickerPlace* place : page->stickerPlaces) placed.push_back(place->cardElementData);
  }
  // Empty entries pass, which is why the condition on albumIdentifier tests the card before it
  // reads from it.
  const auto expect = [](bool isRight, const CardElementData* card, const std::string& mistake) {
    if (card && !isRight) throw std::invalid_argument(card->name + mistake);
  };
  for (const CardElementData* card : placed) {
    expect(cardElementsHolder->CheckIfListContainsCard(card), card,
           " is missing in " + cardElementsHolder->name);
  }
  for (const CardElementData* card : cardElementsHolder->cardElementDatas) {
    expect(Contains(placed, card), card, " has no place in " + object->name);
    expect(card && card->albumIdentifier == albumIdentifier, card, " has another albumIdentifier");
  }
  for (int i = 0; i < Count(pages); ++i) {
    // Holders in rooms count pages through all albums: with 10 pages in the albums before, the
    // third page here, i = 2, is number 12.
    const int page = albumPageOffset + i;
    for (const OrvelPassRewardData* prize : pages[i]->rewards) {
      const Room* room = prize && prize->IsToy() ? prize->WhereToTry() : nullptr;
      if (!room || HasPlace(*room, page)) continue;
      throw std::invalid_argument(prize->name + " would never arrive: " + room->name +
                                  " has no ScenePageGiftHolder with the rewardIndex " + std::to_string(page));
    }
  }
}

Button* AlbumController::BookButton(const char* name) const {
  const Transform* child = openBook->transform->FindChild(name);
  return child ? child->object->Get<Button>() : nullptr;
}

void AlbumController::Init() {
  auto* features = Find<NewFeaturesManager>();
  features->cards.SortCards(cardElementsHolder, albumIdentifier);
  // PlaceOf finds nothing before this. The placed cards then have to be stuck in before the check
  // marks and the progress bar, which go by hasSticker.
  AddPlaces();
  for (const CardElementData* card : features->cards.GetPlacedCards(cardElementsHolder)) {
    if (StickerPlace* place = PlaceOf(card)) {
      place->ActivateBoughtSticker();
    } else {
      Debug::LogWarningCat("Dictionary doesn't contain card ", card->name, " or from other album");
    }
  }
  for (const AlbumPage* page : pages) page->ShowCheckMark();
  previousPageButton->onClick += {this, &AlbumController::PreviousPage};
  nextPageButton->onClick += {this, &AlbumController::NextPage};
  if (Button* close = BookButton("closeBook"))
    close->onClick += {this, &AlbumController::TransitionCloseBook};
  progressBar->SetProgressBar(Percent());
  UpdateAlbumInteractibility();
}

void AlbumController::AddPlaces() {
  for (int i = 0; i < Count(pages); ++i) {
    AlbumPage* page = pages[i];
    page->Init(this, i);
    for (StickerPlace* place : page->stickerPlaces) {
      // If a card has two places, the first in the order of the pages keeps it, and PlaceOf does
      // not return the second.
      if (const StickerPlace* other = PlaceOf(place->cardElementData)) {
        Debug::LogErrorCat(place->cardElementData->name, " sticker is already in ", other->object->name,
                           " place");
      } else {
        _places.push_back(place);
      }
    }
  }
}

StickerPlace* AlbumController::PlaceOf(const CardElementData* card) const {
  return First(_places, &StickerPlace::cardElementData, card);
}

// --- how far the player is ---

States AlbumController::State() const {
  return Find<NewFeaturesManager>()->cards.AlbumState(_albumManager->albumDataHolder, albumIdentifier->index);
}
void AlbumController::SetState(States state) {
  Find<NewFeaturesManager>()->cards.SetAlbumState(_albumManager->albumDataHolder, albumIdentifier->index,
                                                  state);
}

// From 0 to 100: 7 of 20 places filled give 700 / 20 = 35. An album without places gives 0, so
// Complete does not mark it.
float AlbumController::Percent() const {
  if (_places.empty()) return 0;
  if (State() >= States::COMPLETED) return 100;
  return 100 * float(std::ranges::count_if(_places, &StickerPlace::hasSticker)) / float(_places.size());
}

void AlbumController::UpdateAlbumInteractibility() const {
  const bool isOpen = State() != States::INACTIVE;
  AlbumClosedButton->interactable = isOpen;
  // An open album never looks locked, also while something else keeps its button from being tapped.
  if (isOpen) AlbumClosedButton->spriteState.disabled = AlbumClosedButton->spriteState.highlighted;
}

void AlbumController::Complete() {
  // Comparing with == works here, since a full album gives 100 * n / n, such as 1200 / 12, which
  // is exactly 100.
  if (State() == States::ACVTIVE && Percent() == 100) SetState(States::COMPLETED);
}

// A second call pays nothing twice: ClaimReward refuses a claimed page, and ClaimAlbumReward moves
// the state on from COMPLETED to CLAIMED. Complete stands in between so that an album that is full
// by now is paid in the same call.
void AlbumController::Pay() {
  for (AlbumPage* page : pages) page->ClaimReward();
  Complete();
  if (State() == States::COMPLETED) ClaimAlbumReward();
}

void AlbumController::ClaimAlbumReward() {
  SetState(States::CLAIMED);
  _analytics.InvokeCustomEvent("album_completed", "album_index", std::to_string(albumIdentifier->index));
  _albumManager->Claim(rewards, "albumReward");
  OnBeforeShowAlbumReward.Invoke();
}

// --- the book ---

Task<> AlbumController::TransitionOpenBook() {
  if (!IsOpen()) co_await screenController->DoCustomTransition({this, &AlbumController::OpenBook});
}
Task<> AlbumController::TransitionCloseBook() {
  if (IsOpen()) co_await screenController->DoCustomTransition({this, &AlbumController::CloseBook});
}

void AlbumController::OpenBook() {
  Tweens::Kill(transitionScreen, true);  // ends what CloseBook may have begun
  openBook->SetActive(true);
  closeBook->SetActive(false);
  SetFlipButtonsTouchable(true);
  UpdateButtons();
}

void AlbumController::CloseBook() {
  // AlbumManager::ActivateCorectAlbum calls this for all albums; without the check the closed ones
  // would fade and pay too.
  if (!IsOpen()) return;
  _flipping.Stop();
  openBook->SetActive(false);
  Tweens::Fade(transitionScreen.Get(), 1, kClosing)->SetLoops(2, LoopMode::ThereAndBack)->onComplete +=
      {this, &AlbumController::EndClosing};
}

void AlbumController::EndClosing() {
  closeBook->SetActive(true);
  closeBook->transform->SetLocalScale({kLandingSize, kLandingSize, 1});
  Tweens::Scale(closeBook->transform, 1, kLanding);
  progressBar->UpdateProgressBar(Percent());
  // Has to come before GoOn, which would otherwise find no prize waiting and go straight on to
  // opening albums.
  Pay();
  _albumManager->GoOn();
}

// --- its pages ---

bool AlbumController::ChangePage(int direction) {
  // The timer starts anew with each call; without CancelInvoke that of an earlier flip would
  // release the buttons too soon. A step past the first or last spread returns false but blocks
  // them all the same.
  SetFlipButtonsTouchable(false);
  CancelInvoke(&AlbumController::ActivatePageFlipButtons);
  Invoke(&AlbumController::ActivatePageFlipButtons, kBetweenFlips);
  const int spread = Spread() + direction;
  if (spread < 1 || spread > LastSpread()) return false;
  autoFlip->PageFlipTime = kPageFlip;
  const bool hasTurned = direction > 0 ? autoFlip->FlipRightPage() : autoFlip->FlipLeftPage();
  UpdateButtons();
  return hasTurned;
}

void AlbumController::SetFlipButtonsTouchable(bool areTouchable) const {
  for (const Button* button : {previousPageButton.Get(), nextPageButton.Get()}) {
    button->Get<Image>()->isTouchable = areTouchable;
  }
}

void AlbumController::UpdateButtons() const {
  previousPageButton->object->SetActive(Spread() > 1);
  // With 5 pages LastSpread is (5 + 1) / 2 = 3, so this button shows on spreads 1 and 2.
  nextPageButton->object->SetActive(Spread() < LastSpread());
}

// Turns one page after the other, until the wanted ones are open or the book refuses.
Routine AlbumController::FlipPageTo(int spread) {
  while (spread != Spread()) {
    co_await Seconds(kBeforeFlip);
    // Without this way out a book that refuses to turn would keep the loop running.
    if (!ChangePage(spread > Spread() ? 1 : -1)) co_return;
    co_await Seconds(kPageFlip);
  }
}

Task<> AlbumController::OpenPageWithSticker(Ref<StickerPlace> place) {
  SoundManager::Play(takeStickerSound, {.is3D = false});
  co_await TransitionOpenBook();
  // A run begun for an earlier sticker would pull towards another page.
  _flipping.Stop();
  // Two pages share a spread, and spreads start at 1: the indexes 0 and 1 give 1, and 5 gives 5 /
  // 2 + 1 = 3.
  _flipping = Start(FlipPageTo(place->Page()->localPageIndex / 2 + 1));
  // The sticker may have been let go during the transition. PutStickerBack has then come and gone,
  // and a highlight lit now would stay.
  if (_albumManager->IsInHand(place->cardElementData)) place->ShowHighlight();
}
