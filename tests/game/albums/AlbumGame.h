#pragma once

#include <gmock/gmock.h>

#include "framework/rooms/CurrencyManager.h"
#include "framework/rooms/SaveManager.h"
#include "game/progress/rewards/NewFeaturesManager.h"
#include "tests/Visits.h"

// The albums of the sample town. Stickers by their identifiers: 1 car, 2 tree, 3 sun, 4 house, 5 cat and 6
// bell belong into the first one, whose first page has the car and the tree. There may be more.
class AlbumGame : public VisitTest {
 protected:
  AlbumGame() : VisitTest("Town") {}

  static NewFeaturesManager* Features() { return Find<NewFeaturesManager>(); }
  static CurrencyManager* Money() { return Find<CurrencyManager>(); }
  static SaveManager::FreemiumFeatureData& Record() { return Find<SaveManager>()->freemiumFeatureJsonData; }

  static std::vector<int> AllOfTheFirst() {
    std::vector<int> all;
    for (const CardElementData* card :
         Resources::Load<CardElementsHolder>("TownStickers")->cardElementDatas) {
      all.push_back(card->identifier);
    }
    return all;
  }

  void OpenAlbums() {
    Features()->LoadStickerBookRoom();
    Arrive(game, "AlbumRoomAsset");
    game.Wait(1.5f);
  }
  void OpenPacks() {
    Features()->LoadOpenPack();
    Arrive(game, "AlbumRoomAsset");
    game.Wait(1.5f);
  }
  bool IsSeen(const char* name) const { return game.FindIfAny(name); }
};
