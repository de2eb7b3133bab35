/*
 * Collects bought items in a list and writes them to the SaveManager in SaveItems, at once if
 * autosave is set. The questions about an item go to the SaveManager alone, so one that still
 * waits in the list does not count as unlocked through it.
 */
#include "framework/rooms/BuyHandlers.h"

#include "engine/device/Device.h"

namespace {

// These components live in rooms, where there is always one.
SaveManager& Saves() { return *Find<SaveManager>(); }

}  // namespace

void DraggableBuyHandler::UnlockItem(KeyTag* item, std::string, bool autosave) {
  _keyTagsToUnlock.push_back(item);
  // Writes the whole list, also what earlier calls without autosave have left there.
  if (autosave) SaveItems();
}
void DraggableBuyHandler::SaveItems() {
  for (const Ref<KeyTag>& tag : _keyTagsToUnlock) Saves().UnlockDraggable(tag->name);
  _keyTagsToUnlock.clear();
}
void DraggableBuyHandler::ResetItems() {
  // Emptied too, or the next SaveItems would unlock the waiting items again.
  _keyTagsToUnlock.clear();
  Saves().ResetUnlockedDraggables();
}
bool DraggableBuyHandler::IsItemUnlocked(KeyTag* item) { return Saves().IsDraggableBought(item->name); }
bool DraggableBuyHandler::IsItemDelivered(KeyTag* item) { return Saves().IsDraggableDelivered(item->name); }

void SkinBuyHandler::UnlockItem(SkinTag* item, std::string goToRoomName, bool autosave) {
  _skinInfos.push_back({item->name, std::move(goToRoomName), Device::Get().app});
  if (autosave) SaveItems();
}
void SkinBuyHandler::SaveItems() {
  for (const SkinBoughtInfo& info : _skinInfos) Saves().BuySkin(info);
  _skinInfos.clear();
}
void SkinBuyHandler::ResetItems() {
  _skinInfos.clear();
  Saves().ResetBoughtSkins();
}
bool SkinBuyHandler::IsItemUnlocked(SkinTag* item) { return Saves().IsSkinBought(item->name); }
bool SkinBuyHandler::IsItemDelivered(SkinTag* item) { return Saves().IsSkinDelivered(item->name); }
