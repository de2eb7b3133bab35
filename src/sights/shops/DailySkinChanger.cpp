/*
 * Shows the goods of the day and sells them against a signed cheque. The day of the year picks the
 * set, while the save and the presence of the game pick the sign on each price tag. Buying takes
 * two steps that share _buyingItem: a tap on a buy button notes the item and opens the cheque, and
 * the end of the signature hands that number to the overload that unlocks the goods. Afterwards
 * the item is looked up again, so its sign follows the save.
 */
#include "sights/shops/DailySkinChanger.h"

#include "engine/controls/Canvas.h"
#include "engine/device/Device.h"
#include "engine/device/Settings.h"
#include "engine/time/Date.h"
#include "framework/actions/DataHolders.h"
#include "framework/interaction/Draggable.h"
#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"
#include "framework/utility/TextExtensions.h"
#include "sights/shops/CheckSignature.h"
#include "sights/shops/StallSets.h"

namespace {

constexpr const char* kPriceTag = "pricetag";
constexpr const char* kIcon = "icon";
constexpr const char* kDelivered = "Skin_delivered";
constexpr const char* kBought = "Skin_bought";

// The visitor stores an object only if its name has the word, so without a match the result is
// null. Hidden objects count, since signs and cheque may be switched off.
template <class T>
T* FindNamed(const SceneObject* top, std::string_view word) {
  T* found = nullptr;
  top->VisitBelow<T>([&](T* one) { return HasText(one->Name(), word) && (found = one); }, Inactive::Include);
  return found;
}

// Shows one of the three signs of a thing.
void ShowSign(const Transform* signs, int shown) {
  // Children after the third are left as they are, and a shorter row is no problem.
  for (int i = 0; i < std::min(signs->ChildCount(), 3); ++i) signs->Child(i)->object->SetActive(i == shown);
}

}  // namespace

void DailySkinChanger::OnStart() {
  SetupCanvasAndSignatureChecker();
  currentSetIndex = SetOfToday();
  const bool isInstalled = IsAppInstalled();
  Debug::LogInfo(std::string(isInstalled ? "True" : "False") + "IS APP INSTALLED ?");
  for (DailySkinSet& set : skins) SetUpItem(set, isInstalled);
  DisplayTodaySkins();
}

void DailySkinChanger::OnFocus(bool isPlayed) {
  const int today = SetOfToday();
  // Notices a change of day that came while the game was away. On losing focus the exchange is
  // skipped, so the old number stays to be compared on return.
  if (isPlayed && std::exchange(currentSetIndex, today) != today) DisplayTodaySkins();
}

int DailySkinChanger::SetOfToday() const {
  // With 7 sets, day 200 shows set 200 % 7 = 4. An empty list divides by 1 instead of 0.
  return Date::Local().ToParts().dayOfYear % std::max(Count(sets), 1);
}

bool DailySkinChanger::IsAppInstalled() const { return Device::Get().IsInstalled(androidBundle); }

void DailySkinChanger::SetStoredSettings(int yearTime, int dayOfYear) {
  Settings::SetInt("Skindata_year", yearTime);
  Settings::SetInt("Skindata_days", dayOfYear);
}

// --- what it has today ---

void DailySkinChanger::DisplayTodaySkins() {
  // With 5 sets an override of 9 becomes 4. With no sets it becomes -1, which means no override.
  if (overideSet >= 0) overideSet = std::min(overideSet, Count(sets) - 1);
  ShowSet(sets, overideSet >= 0 ? overideSet : currentSetIndex, nodropKeytag);
}

// The set must be an element of skins itself, not a copy, because its number comes from its
// address. A thing that is missing, or whose first stored value is true, keeps its sign untouched.
void DailySkinChanger::SetUpItem(DailySkinSet& set, bool isGameInstalled) {
  const auto* hidden = set.item ? set.item->Get<DataHolderBool>() : nullptr;
  if (set.isDraggable && (!set.item || (hidden && !hidden->values.empty() && hidden->values.front()))) return;
  if (!set.buybutton) {
    const std::string number = std::to_string(&set - skins.data());
    return Debug::LogWarning(std::string(Class().name) + "Item " + number + "] has no buy button set!");
  }
  const auto* tag = FindNamed<Clickable>(set.buybutton->object, kPriceTag);
  if (!tag) return Debug::LogWarningCat(Class().name, " no price tag below ", set.buybutton.Get());
  LookUp(set);
  const Transform* signs = tag->transform->Parent();
  // Without the game everything looks gone, whatever the save says. Gone also wins over bought, so
  // a delivered item does not stay on its way.
  const bool isGone = !isGameInstalled || set.isDelivered;
  ShowSign(signs, isGone ? 2 : set.isBought ? 1 : 0);
}

void DailySkinChanger::LookUp(DailySkinSet& set) {
  if (set.isDraggable) {
    const auto* saves = Find<SaveManager>();
    // Without a tag or a save manager the two flags keep their values.
    if (!set.keyTag || !saves) return;
    set.isBought = saves->IsDraggableBought(set.keyTag->name);
    set.isDelivered = saves->IsDraggableDelivered(set.keyTag->name);
  } else if (set.skintag) {
    set.isBought = IsItemUnlocked(set.skintag);
    set.isDelivered = IsItemDelivered(set.skintag);
  }
  // A thing that belongs to a look counts as gone as long as that look is locked.
  if (!set.isDraggable || !set.isBought || set.isDelivered || !set.skintag || IsItemUnlocked(set.skintag))
    return;
  set.isDelivered = true;
  // The item's place in skins is part of the key: the fourth is "Skin_delivered3". Reordering the
  // list would give old entries to other goods.
  Settings::SetInt(kDelivered + std::to_string(&set - skins.data()), 1);
}

// --- buying ---

void DailySkinChanger::SetupCanvasAndSignatureChecker() {
  const SceneObject* cheque = chequeObject ? chequeObject->crossSceneReference.SceneObject() : nullptr;
  _checkCanvas = cheque ? cheque->GetBelow<Canvas>(Inactive::Include) : nullptr;
  if (!_checkCanvas) return;
  iconImage = FindNamed<Image>(_checkCanvas->object, kIcon);
  priceText = _checkCanvas->object->GetBelow<Text>(Inactive::Include);
  _pad = _checkCanvas->object->GetBelow<CheckSignature>(Inactive::Include);
  if (_pad) _pad->OnFinished += {this, &DailySkinChanger::AcceptCheque};
  ShowCheque(false);
}

void DailySkinChanger::ShowCheque(bool isShown) {
  if (_checkCanvas) _checkCanvas->object->SetActive(isShown);
}

void DailySkinChanger::BuyItem(Transform* buyButton) {
  const auto found = std::ranges::find_if(skins, [buyButton](const DailySkinSet& set) {
    return set.buybutton && set.buybutton->transform == buyButton;
  });
  if (found == skins.end() || found->isBought || found->isDelivered || !IsAppInstalled()) return;
  _buyingItem = int(found - skins.begin());
  if (!_checkCanvas) return Debug::LogInfo(std::string(Class().name) + " No canvas for ", buyButton);
  ShowCheque(true);
  // Besides wiping the paper, this marks the pad as opened, so that its first start does not hide
  // it. The pad's wait also ends a cheque that nobody signs, and that buys the item too.
  if (_pad) _pad->CleanBoard(true);
  if (priceText) priceText->text = std::to_string(found->price);
  if (iconImage) iconImage->sprite = found->icon;
}

void DailySkinChanger::AcceptCheque() {
  ShowCheque(false);
  // The number is cleared before buying, so a second end of the same signature buys nothing.
  if (_buyingItem >= 0) BuyItem(std::exchange(_buyingItem, -1));
}

void DailySkinChanger::BuyItem(int index) {
  ShowCheque(false);
  DailySkinSet* set = At(skins, index);
  if (!set) return;
  // A thing is saved under its tag, while a look needs both its tag and the room it goes to.
  // Nothing is written before this check.
  if (set->isDraggable ? !set->keyTag : (set->roomname.empty() || !set->skintag)) {
    const char* what = set->isDraggable ? "draggable" : "normal";
    return Debug::LogInfo(std::string(Class().name) + " Error when buying " + what +
                          " skin, missing skintag or roomname ");
  }
  Settings::SetInt(kBought + std::to_string(index), 1);
  if (!set->isDraggable) {
    UnlockItem(set->skintag, set->roomname, true);
  } else if (auto* things = Get<DraggableBuyHandler>()) {
    const auto* item = set->item ? set->item->Get<Draggable>() : nullptr;
    // The tag on the thing itself goes before the one in the list.
    things->UnlockItem(item && item->keyTag ? item->keyTag : set->keyTag, set->roomname, true);
  }
  // Comes after unlocking, because it reads the save again to choose the sign. The game counts as
  // present here without another check.
  SetUpItem(*set, true);
}
