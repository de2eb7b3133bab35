/*
 * Shows one page of cheats at a time under a common holder. Its base buttons are told apart by
 * their position in the list: a tap first removes the page that is there, then builds the page of
 * cards or of packs, or gives Stars at once and leaves the holder empty. The pages do their own
 * giving; currencies and VIP go from here straight to their managers.
 */
#include "backstage/CheatMenuController.h"

#include "engine/controls/Image.h"
#include "engine/maths/Lists.h"
#include "engine/objects/NamedCopy.h"
#include "engine/scenes/Library.h"
#include "framework/rooms/CurrencyManager.h"
#include "game/progress/rewards/NewFeaturesManager.h"

namespace {

constexpr int kStars = 10000, kDiamonds = 100, kHearts = 100, kFuel = 1000;

void AddCurrency(CurrencyManager::CurrenyType type, int amount) {
  Find<CurrencyManager>()->AddCurrency(type, amount);
}

}  // namespace

void CheatMenuController::OnCreate() {
  object->SetActive(false);
  toggleButton->onClick += {this, [this] { SetOpen(!CheatMenuTr->object->IsActive()); }};
  // A button beyond the third would only clear the page, as GiveOrShow knows the indices 0 to 2.
  for (int i = 0; i < Count(baseButtons); ++i) {
    baseButtons[i].button->onClick += {this, [this, i] { GiveOrShow(i); }};
  }
}

void CheatMenuController::SetOpen(bool isOpen) {
  toggleButton->Get<Image>()->color = isOpen ? Color::kRed : Color::kGreen;
  CheatMenuTr->object->SetActive(isOpen);
}

// --- pages ---

void CheatMenuController::GiveOrShow(int index) {
  ClearButtonHolders();
  if (_packs) DestroyNow(_packs->object);
  if (index == 0) ShowButtonHolder();
  if (index == 1) _packs = NamedCopy(packButtonHolderTemplate.Get(), ButtonHolderHolder.Get());
  if (index == 2) AddStars();
}

// Adds to the holders that are there, so GiveOrShow clears them first. A second call without that
// would show each rarity twice.
void CheatMenuController::ShowButtonHolder() {
  using enum AlbumElement::RarityType;
  std::vector<CardElementData*> cards;  // of all albums
  for (Object* card : Library::Get().LoadAssets(ClassOf<CardElementData>::info)) {
    cards.push_back(As<CardElementData>(card));
  }
  // Sorted once for all three holders. Each of them picks its rarity from the same list and keeps
  // the order.
  std::ranges::sort(cards, {}, &CardElementData::identifier);
  for (const auto rarity : {COMMON, RARE, ULTRA_RARE}) {
    _holders.push_back(NamedCopy(buttonHolderTemplate.Get(), ButtonHolderHolder.Get()));
    _holders.back()->Show(rarity, cards);
  }
}

void CheatMenuController::ClearButtonHolders() {
  // The list is emptied before the first holder is destroyed, so it never refers to one that is
  // gone, and a second call finds nothing to do.
  for (CheatCardButtonHolder* holder : std::exchange(_holders, {})) holder->DestroyMe();
}

// --- what it gives ---

void CheatMenuController::AddStars() { AddCurrency(CurrencyManager::CurrenyType::Star, kStars); }
void CheatMenuController::AddDiamonds() { AddCurrency(CurrencyManager::CurrenyType::Diamond, kDiamonds); }
void CheatMenuController::AddHearts() { AddCurrency(CurrencyManager::CurrenyType::Heart, kHearts); }
void CheatMenuController::AddFuel() { AddCurrency(CurrencyManager::CurrenyType::Fuel, kFuel); }
void CheatMenuController::BuyVIP() { Find<NewFeaturesManager>()->StartVipNow(); }
