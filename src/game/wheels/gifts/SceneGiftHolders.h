#pragma once

#include "engine/objects/SceneObject.h"
#include "framework/events/FrameworkEvent.h"
#include "game/progress/cards/AlbumData.h"
#include "game/progress/cards/OrvelPassRewardData.h"

class Scrollable;
class Socket;

// What pages, albums and bags have given stands in its room from then on.
class SceneGiftHolder : public Component {
 protected:
  virtual void LookForGifts() = 0;  // the room has opened

 private:
  void OnCreate() override;
};

// Things that come with a full page of an album.
class ScenePageGiftHolder : public SceneGiftHolder {
 public:
  int rewardIndex = 0;  // the page, among those of all albums
  std::vector<Ref<Socket>> giftSocket;

 private:
  void LookForGifts() override;
};

// Things from a bag of the gift store.
class SceneGiftShopHolder : public SceneGiftHolder {
 public:
  Ref<OrvelPassRewardData> reward;
  MAYBE std::vector<Ref<Socket>> giftSocket;

 private:
  void LookForGifts() override;
  bool IsRewardUnlocked() const;
};

// Mannequins, which join a row: the last one that comes stands first.
class ScenePageGiftMannequinHolder : public SceneGiftHolder {
 public:
  FrameworkEvent BeforeGiftsReceived, AfterGiftsReceived;
  std::vector<int> rewardIndexes;  // of each: a page, or -k for the album at place k of the list
  std::vector<Ref<Transform>> mannequins;
  Ref<Scrollable> scrollable;
  std::vector<bool> giftsAlreadyReceived;
  Ref<AlbumDataHolder> _albumDataHolder;

 private:
  void LookForGifts() override;
  bool IsEarned(int rewardIndex) const;
};
