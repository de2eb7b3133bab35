#pragma once

#include <string>
#include <vector>

#include "engine/objects/Component.h"
#include "framework/identity/KeyTag.h"
#include "framework/rooms/SaveManager.h"

// What has been paid for in the game, for all games of the family to know. Somebody brings it later.
template <class T>
class IItemUnlocker {
 public:
  virtual ~IItemUnlocker() = default;

  // Without `autosave` it waits for SaveItems.
  virtual void UnlockItem(T item, std::string goToRoomName, bool autosave) = 0;
  virtual void SaveItems() = 0;
  virtual void ResetItems() = 0;  // forgets all that was ever bought of this kind
  virtual bool IsItemUnlocked(T item) = 0;
  virtual bool IsItemDelivered(T item) = 0;
};

// Things, by their key tags.
class DraggableBuyHandler : public Component, public IItemUnlocker<KeyTag*> {
 public:
  void UnlockItem(KeyTag* item, std::string goToRoomName, bool autosave) override;
  void SaveItems() override;
  void ResetItems() override;
  bool IsItemUnlocked(KeyTag* item) override;
  bool IsItemDelivered(KeyTag* item) override;

 private:
  std::vector<Ref<KeyTag>> _keyTagsToUnlock;
};

// Looks.
class SkinBuyHandler : public Component, public IItemUnlocker<SkinTag*> {
 public:
  void UnlockItem(SkinTag* item, std::string goToRoomName, bool autosave) override;
  void SaveItems() override;
  void ResetItems() override;
  bool IsItemUnlocked(SkinTag* item) override;
  bool IsItemDelivered(SkinTag* item) override;

 private:
  RUNTIME std::vector<SkinBoughtInfo> _skinInfos;
};
