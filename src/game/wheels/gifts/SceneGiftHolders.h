#pragma once

#include "engine/objects/SceneObject.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/interaction/Socket.h"
#include "game/progress/cards/AlbumData.h"
#include "game/progress/cards/OrvelPassRewardData.h"

class Scrollable;

// What pages, albums and bags give turns up at home: each of these looks for it when its room opens.

// Things that come with a full page of an album.
class ScenePageGiftHolder : public Component {
 public:
  int rewardIndex = 0;  // the page, among those of all albums
  std::vector<Ref<Socket>> giftSocket;

 private:
  void OnCreate() override;
  void LookForGifts();
};

// Things from a bag of the gift store.
class SceneGiftShopHolder : public Component {
 public:
  Ref<OrvelPassRewardData> reward;
  std::vector<Ref<Socket>> giftSocket;

 private:
  void OnCreate() override;
  void LookForGifts();
  bool IsRewardUnlocked() const;
};

// Mannequins, which join a row: the last one that comes stands first.
class ScenePageGiftMannequinHolder : public Component {
 public:
  FrameworkEvent BeforeGiftsReceived, AfterGiftsReceived;
  std::vector<int> rewardIndexes;  // of each: a page, or -k for the album at place k of the list
  std::vector<Ref<Transform>> mannequins;
  Ref<Scrollable> scrollable;
  std::vector<bool> giftsAlreadyReceived;
  Ref<AlbumDataHolder> _albumDataHolder;

 private:
  void OnCreate() override;
  void LookForGifts();
  bool IsEarned(int rewardIndex) const;
};
