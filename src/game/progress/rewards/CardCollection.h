#pragma once

#include <map>

#include "engine/objects/Event.h"
#include "engine/objects/Task.h"
#include "framework/services/AnalyticsEventPipe.h"
#include "game/progress/cards/AlbumData.h"

class AlbumManagerBase;

// The cards that a player has, and the albums and pages that they fill. SortCards makes the cards of an album
// known, for as long as the game runs.
class RUNTIME CardCollection {
 public:
  Event<CardElementData*> OnStickerDragStart;  // its album is in view
  Event<CardElementData*> OnStickerDragStop, OnStickerPlaced;

  // --- drawing cards ---
  struct RUNTIME DrawnCard {
    Ref<CardElementData> card;  // none when there is none to draw
    bool isDuplicate;           // the player has it already, and gets Stars for it
  };
  void SortCards(const CardElementsHolder* cards, const AlbumIdentifier* album);
  // From the album that is open. The first card begins a new pack, in which none comes twice if there are
  // others.
  DrawnCard GetRandomCardByRarity(AlbumElement::RarityType rarity, bool firstCard);
  DrawnCard GetExactCard(CardElementData* card, bool firstCard);

  // --- what becomes of them ---
  std::vector<CardElementData*> GetUnUsedCards() const;  // that wait for their place, the oldest first
  std::vector<CardElementData*> GetPlacedCards(const CardElementsHolder* cards) const;
  void CardUsed(CardElementData* card);    // a waiting one got its place
  void CardBought(CardElementData* card);  // a missing one; its price is up to the caller
  void AddDuplicateToCurrency(const CardElementData* card);
  Task<> StickerStartedDragging(Ref<CardElementData> card);
  void StickerStoppedDragging(CardElementData* card) { OnStickerDragStop(card); }

  // --- albums and pages, by their place in their list ---
  AlbumData::AlbumStates AlbumState(const AlbumDataHolder* albums, int album) const;
  void SetAlbumState(const AlbumDataHolder* albums, int album, AlbumData::AlbumStates state);
  bool IsPageClaimed(int page);  // and notes that it is from now on
  bool AreRewardsUnlocked(int page) const;

 private:
  AlbumManagerBase* Albums();
  const AlbumIdentifier* ActiveAlbum();
  DrawnCard Draw(CardElementData* card);
  bool IsPlaced(const CardElementData* card) const;
  void Place(CardElementData* card);

  std::map<int, Ref<CardElementData>> _cards;             // by their identifiers
  std::vector<Ref<CardElementData>> _currentCardsInPack;  // drawn for the present one
  Ref<AlbumManagerBase> _albumManager;
  AnalyticsEventPipe _analytics;
};
