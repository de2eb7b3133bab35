#pragma once

#include "engine/maths/Lists.h"
#include "game/progress/cards/CardElementData.h"

// How an album begins. How far the player has got with it, CardCollection::AlbumState tells.
class AlbumData : public DataAsset {
 public:
  // Saves have the numbers.
  enum class AlbumStates { INACTIVE = 0, ACVTIVE = 1, COMPLETED = 2, CLAIMED = 3 };

  AlbumStates albumStates = AlbumStates::INACTIVE;
  Ref<AlbumIdentifier> albumIdentifier;
};

// All albums, in the order in which they open.
class AlbumDataHolder : public DataAsset {
 public:
  std::vector<Ref<AlbumData>> albumDatas;

 private:
  void OnCreate() override {
    for (int i = 0; i < Count(albumDatas); ++i) {
      const AlbumData* album = albumDatas[i];
      if (album && album->albumIdentifier) album->albumIdentifier->index = i;
    }
  }
};
